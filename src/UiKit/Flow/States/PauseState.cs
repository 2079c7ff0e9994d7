namespace Modules.UiKit.FlowKit;

/// <summary>Resuming leads back to the state before; going back leaves by the transitions.</summary>
public sealed class PauseState : SequencerState
{
    IPopupPauseSettings? settings;

    protected override IScreenSettings? ModifySettings(IScreenSettings? screenSettings)
    {
        screenSettings ??= new PopupPauseSettings { OnResumeClicked = OnResumeClicked, OnBackClicked = OnBackClicked };
        if (screenSettings is IPopupPauseSettings pause) settings = pause;
        return screenSettings;
    }

    void OnResumeClicked() => CurrentExitType = StateExitType.Rollback;

    void OnBackClicked() => CurrentExitType = StateExitType.Exit;
}

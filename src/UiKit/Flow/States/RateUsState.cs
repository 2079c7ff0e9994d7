namespace Modules.UiKit.FlowKit;

/// <summary>Shows the rating popup and closes with it; closes at once if the popup is not shown.</summary>
public sealed class RateUsState : SequencerState
{
    public override void OnEnter()
    {
        base.OnEnter();
        RateUsPopup.OnExit += CloseState;
        if (!RateUsPopup.Show()) CloseState();
    }

    public override void OnExit()
    {
        RateUsPopup.OnExit -= CloseState;
        base.OnExit();
    }
}

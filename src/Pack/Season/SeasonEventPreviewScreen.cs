/*
 * Shows the header text and one of two prizes, then waits for either button. OnCreated connects
 * the buttons, while Initialize applies the settings of a particular showing, so initializing
 * again adds no second click handler.
 */
using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

public interface ISeasonEventPreviewSettings : IScreenSettings
{
    string HeaderText { get; }

    /// <summary>The main reward is the pet; otherwise it is gems.</summary>
    bool IsPetRewarded { get; }
}

public sealed class SeasonEventPreviewSettings : ISeasonEventPreviewSettings
{
    public string HeaderText { get; set; } = "";
    public bool IsPetRewarded { get; set; }
}

/// <summary>Announces a season with its main reward. Both of its buttons close it.</summary>
public class SeasonEventPreviewScreen : UiScreen
{
    /// <summary>
    /// Left null here: the fields have to be filled before OnCreated and Initialize use them.
    /// </summary>
    [Authored] public Label header = null!;
    [Authored] public SceneObject[] gemsObjects = [], petObjects = [];
    [Authored] public Button closeButton = null!, nextButton = null!;
    [Authored] public SoundSettings showSound = new();

    public override void Initialize(IScreenSettings? screenSettings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(screenSettings, stateEvents);
        // The settings are required: another type fails at this cast, and null at the next line.
        var settings = (ISeasonEventPreviewSettings)screenSettings!;
        header.Text = settings.HeaderText;
        // Both groups are set each time, so nothing remains from an earlier showing with the other
        // prize.
        SetObjectsActive(petObjects, settings.IsPetRewarded);
        SetObjectsActive(gemsObjects, !settings.IsPetRewarded);
        showSound.Play();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        closeButton.Clicked += CloseButton_OnClick;
        nextButton.Clicked += CloseButton_OnClick;
    }

    protected virtual void SetObjectsActive(SceneObject[] objects, bool isActive)
    {
        foreach (var part in objects) part.SetActive(isActive);
    }

    protected virtual void CloseButton_OnClick() => CloseItself();
}

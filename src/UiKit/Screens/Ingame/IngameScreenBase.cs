using Engine;
using Engine.Interface;

namespace Modules.UiKit;

/// <summary>Base of a screen that is shown during a level. Subclasses say what its buttons do, and drive its bar and keys.</summary>
public class IngameScreenBase : UiScreen
{
    [Authored] public ProgressBar progressBar = null!;
    [Authored] public Button settingsButton = null!;
    [Authored] public Button? homeButton;

    /// <summary>One object for each key that the player can hold.</summary>
    [Authored] public List<SceneObject> keyComponents = [];

    protected override void OnCreated()
    {
        base.OnCreated();
        settingsButton.Clicked += SettingsButton_OnClick;
        if (homeButton != null) homeButton.Clicked += HomeButton_OnClick;
    }

    protected virtual void SettingsButton_OnClick() { }

    protected virtual void HomeButton_OnClick() { }
}

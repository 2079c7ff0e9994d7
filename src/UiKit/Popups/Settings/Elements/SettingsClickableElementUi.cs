using Engine;
using Engine.Interface;

namespace Modules.UiKit.ElementUi;

/// <summary>A settings element with a button.</summary>
public abstract class SettingsClickableElementUi : BaseSettingsElementUi
{
    [Authored] public Button clickButton = null!;

    public override void Initialize(IScreenSettings? screenSettings)
    {
        base.Initialize(screenSettings);
        // A screen that is shown anew before it was hidden initialises its elements twice.
        clickButton.Clicked -= ClickButton_OnClicked;
        clickButton.Clicked += ClickButton_OnClicked;
    }

    public override void Deinitialize() => clickButton.Clicked -= ClickButton_OnClicked;

    protected virtual void ClickButton_OnClicked() { }
}

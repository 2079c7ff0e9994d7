using Engine;
using Engine.Interface;

namespace Modules.UiKit.ElementUi;

/// <summary>One element of a <see cref="SettingsScreen"/>. It is told when that begins to show and to hide.</summary>
public abstract class BaseSettingsElementUi : Component, IDeinitializable
{
    protected IScreenSettings? ScreenSettings { get; private set; }

    public virtual void Initialize(IScreenSettings? screenSettings) => ScreenSettings = screenSettings;

    public virtual void Deinitialize() { }
}

/// <summary>One that can be pressed.</summary>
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

/// <summary>One that only shows if the screen's settings offer it.</summary>
public abstract class SettingsOptionalSettingsElementUi<T> : SettingsClickableElementUi
{
    protected ISettingsScreenElementAvailability<T>? ElementSettings { get; private set; }

    protected abstract SceneObject RootObject { get; }

    protected bool IsElementAvailable => ElementSettings?.IsEnabled ?? false;

    public override void Initialize(IScreenSettings? screenSettings)
    {
        base.Initialize(screenSettings);
        ElementSettings = screenSettings as ISettingsScreenElementAvailability<T>;
        RootObject.SetActive(IsElementAvailable);
    }
}

public sealed class SettingsPrivacyButtonElementUi : SettingsOptionalSettingsElementUi<ISettingsScreenPrivacyAvailability>
{
    protected override SceneObject RootObject => SceneObject;

    protected override void ClickButton_OnClicked() => PrivacyPage.Open(UiManager.Instance.PopupManager);
}

using Engine;
using Engine.Interface;

namespace Modules.UiKit.ElementUi;

/// <summary>An element of a <see cref="SettingsScreen"/>, initialised with each show and deinitialised with each hide.</summary>
public abstract class BaseSettingsElementUi : Component, IDeinitializable
{
    protected IScreenSettings? ScreenSettings { get; private set; }

    public virtual void Initialize(IScreenSettings? screenSettings) => ScreenSettings = screenSettings;

    public virtual void Deinitialize() { }
}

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

/// <summary>A settings element that is active only if the screen's settings offer it.</summary>
public abstract class SettingsOptionalSettingsElementUi<T> : SettingsClickableElementUi
{
    protected ISettingsScreenElementAvailability<T>? ElementSettings { get; private set; }

    protected abstract SceneObject RootObject { get; }

    protected virtual bool IsElementAvailable => ElementSettings?.IsEnabled ?? false;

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

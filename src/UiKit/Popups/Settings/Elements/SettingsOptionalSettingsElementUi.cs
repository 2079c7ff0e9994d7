/*
 * Adds to a clickable element the choice of being shown, made anew at each Initialize from the
 * settings that the screen passes on.
 */
using Engine;

namespace Modules.UiKit.ElementUi;

/// <summary>A settings element that is active only if the screen's settings offer it.</summary>
public abstract class SettingsOptionalSettingsElementUi<T> : SettingsClickableElementUi
{
    protected ISettingsScreenElementAvailability<T>? ElementSettings { get; private set; }

    protected abstract SceneObject RootObject { get; }

    protected virtual bool IsElementAvailable => ElementSettings?.IsEnabled ?? false;

    public override void Initialize(IScreenSettings? screenSettings)
    {
        base.Initialize(screenSettings);
        // Must come before SetActive, which reads it through IsElementAvailable. Settings that are
        // null or lack this interface give null, which hides the element.
        ElementSettings = screenSettings as ISettingsScreenElementAvailability<T>;
        RootObject.SetActive(IsElementAvailable);
    }
}

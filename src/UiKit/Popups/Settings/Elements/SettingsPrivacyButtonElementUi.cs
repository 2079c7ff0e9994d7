/*
 * Shows its own object only where the settings offer privacy, and opens the policy on a click.
 */
using Engine;

namespace Modules.UiKit.ElementUi;

public sealed class SettingsPrivacyButtonElementUi : SettingsOptionalSettingsElementUi<ISettingsScreenPrivacyAvailability>
{
    protected override SceneObject RootObject => SceneObject;

    protected override void ClickButton_OnClicked() => PrivacyPage.Open(UiManager.Instance.PopupManager);
}

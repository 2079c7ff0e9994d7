using Engine;
using Modules.UiKit;

/// <summary>The game's settings popup.</summary>
public sealed class CustomSettingsPopup : SettingsPopupBase
{
    [Authored] public SceneObject? loader;
}

sealed class SettingsContent : ContentModule
{
    public override void Register() =>
        Assets.Register(UiItemTemplate.Popups + UiPopupType.Settings, SettingsTemplate.Make<CustomSettingsPopup>);
}

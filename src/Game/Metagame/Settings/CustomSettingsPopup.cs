using Engine;
using Modules.UiKit;

/// <summary>The game's settings popup.</summary>
public sealed class CustomSettingsPopup : SettingsPopupBase
{
    [Authored] public SceneObject? loader;
}

using Engine;
using Modules.UiKit;

namespace Metagame;

/// <summary>The template of the game's settings popup.</summary>
sealed class SettingsContent : ContentModule
{
    public override void Register() => SettingsTemplate.Register<CustomSettingsPopup>();
}

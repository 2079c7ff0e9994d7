using Engine;
using Showcases.Robots;

namespace Showcases.Rooms;

/// <summary>The lobby, as a returning player finds it.</summary>
public sealed class LobbyShowcase : Showcase
{
    public override void Build() => ScriptedGame.StartInLobby();
}

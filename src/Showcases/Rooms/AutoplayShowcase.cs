using Engine;
using Showcases.Robots;

namespace Showcases.Rooms;

/// <summary>The whole game, played by robots: level, result, lobby, and the next level.</summary>
public sealed class AutoplayShowcase : Showcase
{
    public override void Build() => ScriptedGame.StartWithRobots();
}

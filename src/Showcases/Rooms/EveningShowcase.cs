using Engine;
using Showcases.Robots;
using StartUp;

namespace Showcases.Rooms;

/// <summary>The whole game, played by robots: level, result, lobby, and the next level.</summary>
public sealed class EveningShowcase : Showcase
{
    public override void Build()
    {
        MainScene.Start();
        LevelPlayer.Make();
        HomePlayer.Make(startsLevels: true);
    }
}

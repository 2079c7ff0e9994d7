using Engine;
using Gameplay.Construction;

namespace Showcases.Rooms;

/// <summary>The HUD of a boss level, at the second of its three gaps.</summary>
public sealed class HudShowcase : Showcase
{
    const string LevelName = "harbour_chain_lvl_05";

    public override void Build()
    {
        LevelBench.StartGame();
        LevelBench.EnterRoom(LevelName, sublevel: 1);
    }
}

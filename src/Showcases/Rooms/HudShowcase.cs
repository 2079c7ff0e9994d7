using Engine;
using Gameplay.Construction;

namespace Showcases.Rooms;

/// <summary>The display over a level with everything on it: the second of three gaps, and more kinds of blocks than fit.</summary>
public sealed class HudShowcase : Showcase
{
    const string LevelName = "harbour_chain_lvl_05";

    public override void Build()
    {
        LevelBench.StartGame();
        LevelBench.EnterRoom(LevelName, sublevel: 1);
    }
}

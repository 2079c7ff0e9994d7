using Engine;
using Modules.General;
using StartUp;

namespace Showcases.Rooms;

/// <summary>The game at a level with many kinds of blocks to build with.</summary>
public sealed class WorkshopShowcase : Showcase
{
    public override void Build()
    {
        new StatisticsManager().CurrentLevelNumber = 9;
        MainScene.Start();
    }
}

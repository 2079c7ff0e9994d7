using Engine;
using StartUp;

namespace Bench;

/// <summary>Leaving a room and entering the next, main scene and all, where the room itself has nothing to build.</summary>
sealed class Switch : Benchmark
{
    public override IEnumerable<Figure> Run()
    {
        using var world = new World();
        MainScene.Start();
        Enter(world);
        Env.Instance.Rooms.CurrentRoom!.OwnConfig.ReloadEveryEntering = true;
        yield return new("switch", Median(50, () => Enter(world)), 18, "ms");
    }

    static void Enter(World world)
    {
        while (Env.Instance?.SDKFlowStates == null || Env.Instance.Rooms.IsSwitching) world.Advance(1 / 60f);
        bool isThere = false;
        Env.Instance.Rooms.SwitchToRoom<EmptyRoom>(() => isThere = true);
        while (!isThere) world.Advance(1 / 60f);
    }
}

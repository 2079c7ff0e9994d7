using Engine;
using Engine.Rendering;
using Showcases.Robots;
using StartUp;

namespace Bench;

/// <summary>Robots play a hundred levels with all their screens, without drawing: the worst early frame, and what memory is kept.</summary>
sealed class LongPlay : Benchmark
{
    const int EarlyLevels = 20, AllLevels = 100;
    const float Frame = 1 / 60f, OfferChance = .5f;

    static bool IsCovered => Env.Instance?.SDKFlowStates == null || Env.Instance.Loader != null || Env.Instance.Rooms.IsSwitching
        || Env.Instance.UI.Overlay.CurrentActiveOverlay != null;

    public override IEnumerable<Figure> Run()
    {
        using var world = new World();
        Detail.IsHigh = false;
        MainScene.Start();
        LevelPlayer.Make();
        HomePlayer.Make(startsLevels: true, OfferChance);

        double longest = 0;
        while (!IsInLobbyAfter(EarlyLevels))
        {
            bool wasCovered = IsCovered;
            double time = TimeOf(() => world.Advance(Frame));
            if (!wasCovered && !IsCovered) longest = Math.Max(longest, time);
        }
        yield return new("hitch", longest, 50, "ms");

        long early = GC.GetTotalMemory(forceFullCollection: true);
        while (!IsInLobbyAfter(AllLevels)) world.Advance(Frame);
        yield return new("growth", (double)GC.GetTotalMemory(forceFullCollection: true) / early, 1.1, "times");
    }

    static bool IsInLobbyAfter(int levels) =>
        !IsCovered && Env.Instance.Rooms.CurrentRoom is MetagameRoom && Env.Instance.Inventory.Level > levels;
}

using Engine;
using Engine.Interface;
using Modules.UiKit.FlowKit.Tessel;
using Showcases.Pack;

namespace Bench;

/// <summary>A first showing of 30 season levels, as its longest frame without the drawing library; and a scrolled frame.</summary>
sealed class SeasonScreen : Benchmark
{
    const int Games = 5, FramesOfAShowing = 30, ScrolledFrames = 120;
    const float Frame = 1 / 60f, ScrollSpeed = 900;

    public override IEnumerable<Figure> Run()
    {
        // Each in a new game, so that the screen is not pooled yet.
        yield return new("season-show", Enumerable.Range(0, Games).Select(_ => FirstShowing()).Order().ElementAt(Games / 2), 45, "ms");

        using var world = new World();
        var game = StartInMenu(world);
        game.Flow.SetState(PackGame.SeasonState);
        world.Run(1);
        var track = TrackOf(game).scrollRect;
        yield return new("season-frame-memory", MedianBytes(ScrolledFrames, () =>
        {
            track.Velocity = new(0, -ScrollSpeed);
            Paint(world, game);
        }), 0, "bytes");
    }

    static double FirstShowing()
    {
        using var world = new World();
        var game = StartInMenu(world);
        double longest = TimeOf(() =>
        {
            game.Flow.SetState(PackGame.SeasonState);
            Paint(world, game);
        });
        for (int i = 0; i < FramesOfAShowing; i++) longest = Math.Max(longest, TimeOf(() => Paint(world, game)));
        return longest;
    }

    /// <summary>With one reward claimed, so that no tutorial holds the track still.</summary>
    static PackGame StartInMenu(World world)
    {
        var game = new PackGame();
        new SeasonEventRewardsController(game.Season.Settings()).OnClaimedReaward(SeasonEventRewardCategory.Simple, 1);
        game.Start();
        world.Run(2);
        foreach (var canvas in world.Scenes.FindAll<Canvas>()) canvas.Refresh();
        return game;
    }

    static UiSeasonEventScreen TrackOf(PackGame game) => game.Host.Ui.ScreenManager.GetActiveScreen<UiSeasonEventScreen>()!;

    static void Paint(World world, PackGame game)
    {
        world.Advance(Frame);
        TrackOf(game).Canvas.Refresh();
    }
}

using Engine;
using Engine.Interface;
using Modules.UiKit;
using Modules.UiKit.FlowKit;
using Showcases.Robots;

namespace Bench;

/// <summary>
/// The slowest first showing of a reward screen, as its longest frame without the drawing library; and a steady frame of the gallery.
/// </summary>
sealed class RewardScreens : Benchmark
{
    const int Games = 5, FramesOfAShowing = 60, SteadyFrames = 120;
    const float Frame = 1 / 60f;

    static readonly string[] states =
        [State.SingleChest, State.NineChest, State.ItemStore, State.PowerMeter, State.Roulette, State.Collection];

    public override IEnumerable<Figure> Run()
    {
        yield return new("reward-show", states.Max(MedianOfFirstShowings), 35, "ms");

        using var world = StartInLobby();
        Env.Instance.SDKFlow.SetState(State.Collection);
        world.Run(3);                                               // until the tiles stand
        yield return new("gallery-frame-memory", MedianBytes(SteadyFrames, () => world.Advance(Frame)), 0, "bytes");
    }

    /// <summary>Each in a new game, so that the screen is not pooled yet.</summary>
    static double MedianOfFirstShowings(string state) =>
        Enumerable.Range(0, Games).Select(_ => FirstShowing(state)).Order().ElementAt(Games / 2);

    static double FirstShowing(string state)
    {
        using var world = StartInLobby();
        double longest = TimeOf(() =>
        {
            Env.Instance.SDKFlow.SetState(state);
            Paint();
        });
        for (int i = 0; i < FramesOfAShowing; i++) longest = Math.Max(longest, TimeOf(Paint));
        return longest;

        void Paint()
        {
            world.Advance(Frame);
            Env.Instance.UIKitScreens.GetActiveScreen<UiScreen>()!.Canvas.Refresh();
        }
    }

    static World StartInLobby()
    {
        var world = new World();
        ScriptedGame.StartInLobby();
        while (!ScriptedGame.IsInLobby) world.Advance(Frame);
        world.Run(2);
        // As in a window, where the lobby has waited for the icon atlas.
        foreach (var canvas in world.Scenes.FindAll<Canvas>()) canvas.Refresh();
        return world;
    }
}

/*
 * Holds the pointer down on the cottage's page and moves it a little each frame, counting the
 * bytes that each frame allocates.
 */
using Engine;
using Engine.Rendering;
using Modules.UiKit.FlowKit.Tessel.Builder;
using Showcases;

namespace Bench;

/// <summary>Allocations in a frame in which a page of the cottage is dragged.</summary>
sealed class PagerFrameMemory : Benchmark
{
    const int Frames = 120;
    const float Frame = 1 / 60f, PixelsPerFrame = 3;

    public override IEnumerable<Figure> Run()
    {
        using var world = new World();
        new CottageShowcase().Build();
        world.Run(seconds: 2);
        var pointer = new Vector2(Screen.Width / 2f, Screen.Height * .8f);
        long bytes = MedianBytes(Frames, () =>
        {
            // Over all frames the pointer travels 120 * 3 = 360 pixels.
            pointer.Y -= PixelsPerFrame;
            Pointers.Report(0, pointer, isDown: true);
            world.Advance(Frame);
        });
        // A page that stayed in place would make the figure meaningless, so the run fails before
        // it reports one.
        if (world.Scenes.FindAll<UiBuilderSwipe>().First().Content.AnchoredPosition.Y >= 0)
            throw new InvalidOperationException("The page didn't move.");
        yield return new("pager-frame-memory", bytes, 0, "bytes");
    }
}

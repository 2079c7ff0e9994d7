using Engine;
using Engine.Rendering;
using Modules.UiKit.Builder;
using Modules.UiKit.FlowKit;
using Showcases;

namespace Bench;

/// <summary>A drag to and fro over the builder's finished world in low detail, as a multiple of a level's frame.</summary>
sealed class BuilderFrame : Benchmark
{
    const int Frames = 160;

    /// <summary>The camera visits the three islands with buildings and returns: this is how far, in screen widths.</summary>
    const float Reach = 2.4f;

    public override IEnumerable<Figure> Run()
    {
        double level = new LowDetail().Run().Single().Measured;
        using var world = new World();
        Detail.IsHigh = false;
        BuilderVisit.Start(State.BuilderFreeLook, BuilderVisit.StoreFinishedWorld);
        while (BuilderService.Service?.Mode != BuilderMode.FreeLook) world.Advance(1 / 60f);
        world.Run(3);                                               // until the guests have cheered
        int frame = 0;
        // Memory first: by the time that frames are timed, every mesh has been drawn once.
        long bytes = MedianBytes(Frames, DrawnFrame);
        yield return new("builder-frame", Median(Frames, DrawnFrame) / level, 1.8, "times");
        yield return new("builder-frame-memory", bytes, 0, "bytes");

        void DrawnFrame()
        {
            float travel = Reach * (1 - MathF.Abs(2f * (frame++ % Frames) / Frames - 1));
            Pointers.Report(0, new(Screen.Width * (.5f - travel), Screen.Height * .6f), true);
            Window.Advance(world, 1 / 60f);
            Window.Draw();
        }
    }
}

using Engine;

namespace Bench;

/// <summary>A full sheet of controls on which nothing changes: what a frame costs on the processor, without the drawing library.</summary>
sealed class InterfaceFrame : Benchmark
{
    const int Frames = 500, Rounds = 9;

    public override IEnumerable<Figure> Run()
    {
        using var world = new World();
        new Showcases.ControlsShowcase().Build();
        var canvas = world.Scenes.Find<Engine.Interface.Canvas>()!;
        double time = Median(Rounds, Play) / Frames;
        yield return new("interface", time, .008, "ms");
        yield return new("interface-memory", (double)BytesOf(Play) / Frames, 0, "bytes");

        void Play()
        {
            for (int i = 0; i < Frames; i++)
            {
                world.Advance(1 / 60f);
                canvas.Refresh();
            }
        }
    }
}

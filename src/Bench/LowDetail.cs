using Engine;

namespace Bench;

/// <summary>A level with a heads-up display in low detail, as a machine without a graphics card shows it.</summary>
sealed class LowDetail : Benchmark
{
    public override IEnumerable<Figure> Run()
    {
        using var world = new World();
        Engine.Rendering.Detail.IsHigh = false;
        new Showcases.Rooms.HudShowcase().Build();
        yield return new("low-detail", Median(120, Frame), 33, "ms");

        void Frame()
        {
            Window.Advance(world, 1 / 60f);
            Window.Draw();
        }
    }
}

using Engine;
using Raylib_cs;

namespace Bench;

/// <summary>Our whole frame of a level against a bare loop that draws the same meshes with the same shaders, in turn.</summary>
sealed class DrawOverhead : Benchmark
{
    const int Frames = 40;

    public override IEnumerable<Figure> Run()
    {
        using var world = new World();
        BridgeScene.Build();
        for (int i = 0; i < 5; i++) Ours();
        var bare = new BareDrawLoop(Window.Renderer.Context);
        var ratios = new List<double>();
        for (int i = 0; i < Frames; i++) ratios.Add(TimeOf(Ours) / TimeOf(Bare));
        ratios.Sort();
        yield return new("draw-overhead", ratios[Frames / 2], 1.15, "times");

        void Ours()
        {
            Window.Advance(world, 1 / 60f);
            Window.Draw();
        }

        void Bare()
        {
            Raylib.BeginDrawing();
            bare.Draw();
            Raylib.EndDrawing();
        }
    }
}

using Engine;
using Engine.Rendering;
using Raylib_cs;
using Material = Engine.Rendering.Material;
using Shader = Engine.Rendering.Shader;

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
        var bare = new BareLoop(Window.Renderer.Context);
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

    /// <summary>Shadows, mirror, picture and ink from a fixed list, with what the renderer told the shaders last.</summary>
    sealed class BareLoop
    {
        static readonly Vector4 ink = new(.17f, .14f, .19f, .3f);

        readonly PassUniforms values;
        readonly Framebuffer shadows = new(2048, 2048, hasColor: false), mirror = new(360, 640), canvas = new(720, 1280);
        readonly Matrix4x4 view = Camera.Main!.ViewProjection, sun;
        readonly Vector4 lens;
        readonly ShaderProgram depth;
        readonly float pixel = Camera.Main!.UnitsPerPixel();
        readonly (MeshShape Mesh, Matrix4x4 At, Material Material, ShaderProgram Fine, ShaderProgram Quick, bool Shadow)[] things;

        public BareLoop(DrawContext context)
        {
            values = context.Uniforms;
            sun = values.Matrix(values.IndexOf("sunView"));
            lens = values.Vector(values.IndexOf("lens"));
            depth = context.ProgramOf(Shader.Find("Depth")!, false);
            things =
            [
                .. Renderable.Active.OfType<MeshRenderer>().OrderBy(one => one.SortingOrder).ThenBy(one => one.Material!.InstanceId)
                    .Select(one => (one.Mesh!, one.Transform.RenderMatrix, one.Material!, context.ProgramOf(one.Material!.Shader, true),
                        context.ProgramOf(one.Material!.Shader, false), one.CastsShadow)),
            ];
        }

        public void Draw()
        {
            Rlgl.EnableDepthTest();
            Look(sun, default);
            Begin(shadows);
            depth.Use(values, null);
            foreach (var thing in things)
            {
                if (!thing.Shadow) continue;
                depth.SetModel(thing.At);
                thing.Mesh.Draw();
            }
            Look(view, lens);
            values.Set("mirrored", 1);
            Begin(mirror);
            Rlgl.SetCullFace(0);
            foreach (var thing in things) Draw(thing.Quick, thing.Mesh, thing.At, thing.Material);
            Rlgl.SetCullFace(1);
            values.Set("mirrored", 0);
            Begin(canvas);
            foreach (var thing in things) Draw(thing.Fine, thing.Mesh, thing.At, thing.Material);
            Rlgl.SetCullFace(0);
            foreach (var thing in things)
            {
                if (thing.Material.Outline <= 0) continue;
                thing.Fine.Use(values, null);
                thing.Fine.SetOutline(thing.Material.Outline * pixel, ink);
                Draw(thing.Fine, thing.Mesh, thing.At, thing.Material);
                thing.Fine.SetOutline(0, default);
            }
            Rlgl.SetCullFace(1);
            Rlgl.DisableDepthTest();
            canvas.CopyToWindow();
        }

        void Look(in Matrix4x4 from, Vector4 through)
        {
            values.Set("viewProjection", from);
            values.Set("lens", through);
        }

        static void Begin(Framebuffer target)
        {
            target.Bind();
            Rlgl.ClearScreenBuffers();
        }

        void Draw(ShaderProgram program, MeshShape mesh, in Matrix4x4 at, Material material)
        {
            program.Use(values, material);
            program.SetModel(at);
            mesh.Draw();
        }
    }
}

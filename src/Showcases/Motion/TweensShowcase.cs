/*
 * Draws thirty easing curves in a grid and, under them, a looping block animation. Build sets up
 * light and camera, then walks ten families by three variants, placing each name on a canvas and
 * each rail in the world. AddRail traces a curve with At and drives its ball through the same At,
 * so the ball stays on the cord. AddDance puts all its blocks on one shared sequence.
 */
using Art;
using Art.Controls;
using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Showcases.Motion;

/// <summary>Every ease as a rail, with a ball that runs along it; below, a sequence.</summary>
public sealed class TweensShowcase : Showcase
{
    const float Width = 1.4f, Height = .62f, Column = 1.75f, Row = 1.07f, Top = 5.3f;

    /// <summary>The centre of the names, and the start of the first rail beside them.</summary>
    const float NamesX = -2.65f, RailsX = -1.65f;

    /// <summary>
    /// Turns world units into design-frame units, so that names on the canvas line up with rails in
    /// the world. It depends on the camera's size and on the camera looking at the origin.
    /// </summary>
    const float PixelsPerUnit = 100;
    const int Points = 60;

    /// <summary>
    /// The order must match the Ease values, which are computed from the row: cubic is row 2, so
    /// its second column is InSine + 7.
    /// </summary>
    static readonly string[] families = ["sine", "quad", "cubic", "quart", "quint", "expo", "circ", "elastic", "back", "bounce"];

    public override void Build()
    {
        new SceneObject("Surroundings").AddComponent<SceneLighting>(light =>
        {
            light.Preset = LightingPresets.Day;
            light.ShadowSize = 18;
        });
        new SceneObject("Camera").AddComponent<Camera>(camera =>
        {
            camera.Transform.Position = new(0, 0, -20);
            camera.Clear = ClearMode.Color;
            camera.Size = 6.4f;
            camera.Background = Palette.Mix(Palette.Sky, Palette.Cream, .45f);
        });
        var canvas = Canvas.Make("Names");
        var sheet = Kit.DesignFrame(canvas.Transform);
        for (int row = 0; row < families.Length; row++)
        {
            float y = Top - row * Row;
            Kit.Text(sheet, families[row], TextStyles.Label, 160).Rect
                .At(Anchors.Center, NamesX * PixelsPerUnit, (y + Height / 2) * PixelsPerUnit);
            // Each family has three eases in a row: in, out, and both.
            for (int column = 0; column < 3; column++) AddRail(Ease.InSine + row * 3 + column, new(RailsX + column * Column, y));
        }
        AddDance(new(0, -5.95f, 0));
    }

    static void AddRail(Ease ease, Vector2 corner)
    {
        var rail = new SceneObject($"{ease}").Transform;
        rail.Position = new(corner, 0);
        // One more than Points, so that both ends, 0 and 1, are on the curve.
        var way = Enumerable.Range(0, Points + 1).Select(i => At(ease, (float)i / Points)).ToList();
        rail.Show("Rail", mesh => mesh.Paint(Palette.Wood).Cord(way, .022f), Materials.Toy(1.4f));
        var ball = rail.Show("Ball", mesh => mesh.Paint(Palette.Coat, .5f).Ball(0, 0, .06f, .085f), Materials.Toy()).Transform;
        // Linear, because At already applies the ease; another one here would bend the motion
        // twice.
        Tween.Value(0, 1, 1.6f, time => ball.LocalPosition = At(ease, time)).Eased(Ease.Linear).Looped(0, LoopKind.Yoyo).WithTarget(ball);
    }

    /// <summary>
    /// In the rail's local space. Elastic and back overshoot, so y can leave the range 0 to Height.
    /// </summary>
    static Vector3 At(Ease ease, float time) => new(time * Width, ease.Evaluate(time) * Height, 0);

    /// <summary>Three blocks that jump, turn and knock one after the other, without end.</summary>
    static void AddDance(Vector3 center)
    {
        var dance = new Sequence().Looped();
        for (int i = 0; i < 3; i++)
        {
            var color = i switch { 0 => Palette.Gold, 1 => Palette.Hat, _ => Palette.Rosy };
            var block = new SceneObject("Block").Transform;
            block.Position = center + new Vector3((i - 1) * 1.2f, 0, 0);
            block.Show("Look", mesh => mesh.Paint(color).Box(.5f, .5f, .5f, .08f), Materials.Toy());
            // The jump's two loops of .28 s last as long as the .56 s spin, and the punch starts
            // on landing. Blocks start .35 s apart, so the last one is done at .7 + .56 + .6 =
            // 1.86 s.
            dance.Insert(i * .35f, block.LocalMoveYTo(center.Y + .35f, .28f).Looped(2, LoopKind.Yoyo))
                .Insert(i * .35f, block.SpinTo(new(0, 0, -180), .56f).Eased(Ease.InOutSine))
                .Insert(i * .35f + .56f, block.PunchScale(new(.25f, -.25f, 0), .6f));
        }
        dance.Wait(.4f);
    }
}

/*
 * Builds the two cartoon boxes in code. Make puts a button and two bars on a canvas, then a set in
 * world units with a camera, the landscape and the hero, and lets FillFirst or FillSecond add the
 * rest. It then gives the set a Skeleton with the clips and a CartoonStage to play them, and hands
 * the button and the skeleton to the box. The clips and their events find actors and props by
 * object name, so a name changed here must change in the clips too.
 */
using Art;
using Art.Controls;
using Art.Events;
using Engine;
using Engine.Animation;
using Engine.Interface;
using Engine.Rendering;

namespace Foundation;

/// <summary>The templates of the cartoons: a landscape with actors and props that their clips move by name.</summary>
static class CartoonTemplate
{
    const float ActorSize = 1.35f, BarHeight = 120, ContinueY = 150;

    /// <summary>In world units from the centre: the bridge's ends, and where the actors stand.</summary>
    const float BankX = 3, ActorX = 3.75f;

    public static SceneObject MakeFirst() => Make<UIMessageBoxFirstCartoon>("FirstCartoon", LightingPresets.Day, FillFirst);

    public static SceneObject MakeSecond() => Make<UIMessageBoxSecondCartoon>("SecondCartoon", LightingPresets.Golden, FillSecond);

    /// <summary>
    /// Doesn't go through BoxTemplate, so the button gets no ButtonSound or ButtonTaptic here and
    /// the game behind isn't dimmed by Kit.Dim.
    /// </summary>
    static SceneObject Make<T>(string clips, LightingPreset lighting, Action<Transform> fill) where T : UIMessageBoxCartoonScreen, new()
    {
        var canvas = Canvas.Make(typeof(T).Name);
        canvas.SceneObject.AddComponent<CanvasGroup>();
        var next = Kit.MainButton(canvas.Transform, "CONTINUE");
        next.Rect.At(Anchors.Bottom, 0, ContinueY);
        AddBar(canvas.Transform, Anchors.Top);
        AddBar(canvas.Transform, Anchors.Bottom);

        // Cancels the canvas's scale, so that the set is in world units.
        var set = new SceneObject("Set", canvas.Transform);
        set.Transform.LocalScale = new(1 / Canvas.WorldScale);
        var camera = AddCamera(set.Transform, lighting);
        AddActor(set.Transform, "Hero", "Traveller", new(-ActorX, 0, Depths.Middle), 16);
        fill(set.Transform);
        // The camera draws only the "Cartoon" layer, so the layer is set after the landscape, the
        // actors and the props are in place. Something added to the set later would need the layer
        // set as well.
        set.SetLayer(Layers.Find("Cartoon"));

        // The box reads the length of this skeleton's clip to time the end of the cartoon, so the
        // stage and the box must share the same one.
        var skeleton = set.AddComponent<Skeleton>(made => made.Clips = Assets.Load<ClipSet>("Animation/" + clips));
        set.AddComponent<CartoonStage>(stage =>
        {
            stage.skeleton = skeleton;
            stage.camera = camera;
        });
        set.AddComponent<WorldCover>();
        canvas.SceneObject.AddComponent<T>(box =>
        {
            box.buttonContinue = next;
            box.cartoonSkeleton = skeleton;
        });
        return canvas.SceneObject;
    }

    /// <summary>Adds a letterbox bar.</summary>
    static void AddBar(Transform canvas, Vector2 edge)
    {
        var bar = Kit.Backdrop(canvas, static paint => paint.Box(paint.Area, 0, Palette.Ink));
        bar.Rect.StretchAlong(edge, BarHeight);
    }

    static Camera AddCamera(Transform set, LightingPreset lighting)
    {
        // One lens serves both the landscape and the camera, so that the land is built for the
        // view that shows it.
        var lens = new Lens();
        set.AddComponent<SceneLighting>(light => light.Preset = lighting);
        Land.Make(set, lens, lighting);
        // The size is left out because CartoonStage sets it on each frame from the screen's
        // aspect: at 0.5 it is the larger of 6.6 and 4.8 / 0.5, which is 9.6.
        return new SceneObject("Camera", set).AddComponent<Camera>(camera =>
        {
            camera.Transform.LocalPosition = new(0, .9f, -40);
            camera.Clear = ClearMode.Sky;
            camera.Lens = lens;
            camera.Near = 1;
            camera.Far = 240;
            // The mask has one bit for each layer, so the layer's index is shifted into place:
            // index 3 would give 8.
            camera.LayerMask = 1 << Layers.Find("Cartoon");
        });
    }

    /// <summary>A bridge that will break, and the princess behind it.</summary>
    static void FillFirst(Transform set)
    {
        for (int i = 1; i <= 6; i++) AddPlank(set, $"Plank{i}", i);
        // Seeds 9 to 11 put New3 to New5 exactly where Plank3 to Plank5 lie, but give Blocks.Plank
        // other seeds than those planks have. The clip can therefore swap a broken plank for a new
        // one in the same gap.
        for (int i = 3; i <= 5; i++) AddPlank(set, $"New{i}", i + 6);
        set.Show("Joints", static mesh =>
        {
            Blocks.Anchor(mesh, new(-BankX, 0), new Lens().Tilt);
            Blocks.Anchor(mesh, new(BankX, 0), new Lens().Tilt);
        }, Materials.Toy(1.8f));
        AddActor(set, "Princess", "Princess", new(ActorX, 0, Depths.Middle), -16);
        AddActor(set, "Goblin", "GoblinThief", new(0, 0, Depths.Middle), 0);
    }

    /// <summary>A letter that comes down on a balloon.</summary>
    static void FillSecond(Transform set)
    {
        var balloon = new SceneObject("Balloon", set).Transform;
        balloon.LocalPosition = new(-3.7f, 2, Depths.Middle);
        balloon.Show("Skin", static mesh => Blocks.Balloon(mesh, new(0, .3f), 1.5f), Materials.Toy());
        var letter = new SceneObject("Letter", set).Transform;
        // Half a unit less depth brings the letter closer to the camera, which stands at -40, so
        // it shows in front of the balloon.
        letter.LocalPosition = new(-3.7f, 2.1f, Depths.Middle - .5f);
        letter.Show("Paper", static mesh =>
        {
            mesh.Paint(Palette.Cream).Box(.52f, .36f, .05f, .015f);
            mesh.Place(0, 0, .05f).Paint(Palette.Coat).Prism(Outlines.RoundHeart(.09f, points: 28), .03f, .008f);
        }, Materials.Toy());
        var heart = new SceneObject("Heart", set).Transform;
        heart.LocalPosition = new(-3.2f, 3.1f, Depths.Middle);
        heart.Show("Shape", static mesh => mesh.Paint(Palette.Coat, .4f).Prism(Outlines.RoundHeart(.62f, points: 28), .3f, .09f),
            Materials.Toy());
    }

    /// <summary>
    /// Places a rig in the set under the name that the clips use. The turn is in degrees and is
    /// negated for the rotation: the hero's 16 becomes -16 and the princess's -16 becomes 16, so
    /// the two mirror each other. The rig must exist under "Rigs/".
    /// </summary>
    static void AddActor(Transform set, string name, string rigName, Vector3 position, float turn)
    {
        var actor = EngineObject.Instantiate(Assets.Load<Rig>("Rigs/" + rigName)!, set);
        actor.Name = name;
        actor.Transform.LocalPosition = position;
        actor.Transform.LocalRotation = Euler.FromAngles(0, -turn, 0);
        actor.Transform.LocalScale = new(ActorSize);
    }

    static void AddPlank(Transform set, string name, int seed)
    {
        var plank = new SceneObject(name, set).Transform;
        // Seeds 1 to 6 give centres from -2.5 to 2.5, one unit apart. As each plank is one unit
        // long, the six fill the bridge from -BankX to BankX without a gap. The remainder makes
        // seed 9 land like seed 3, at 2 - 2.5 = -0.5.
        plank.LocalPosition = new((seed - 1) % 6 - 2.5f, 0, 0);
        plank.Show("Wood", mesh => Blocks.Plank(mesh, new(-.5f, 0), new(.5f, 0), seed), Materials.Toy());
    }
}

using Art.Controls;
using Engine;
using Engine.Interface;
using static Gameplay.Construction.ConstructionTutorial;

namespace Gameplay.Construction;

/// <summary>Builds a stage's hint. The hand shows the gesture as a mouse makes it: the block stays at the fingertip.</summary>
static class HintTemplate
{
    /// <summary>The asset of the ring that spreads from a tap.</summary>
    const string TapRing = "Hints/TapRing";

    /// <summary>Side of a block's square icon in cells, for blocks one and two cells wide. Its centre is the block's grip.</summary>
    const float IconCells = 1.75f, LongIconCells = 2.4f;

    /// <summary>Where a drag begins if the block's card isn't found: offset from the view's centre, in fractions of its height.</summary>
    static readonly Vector2 emptySpot = new(0, -.27f);

    /// <summary>The hand reaches down and to the right, so it takes a weight at that edge and leaves it in sight.</summary>
    static readonly Vector2 weightEdge = new(.16f, -.98f);

    // The hand over seconds: its progress along a drag, and its scale for a drag, a hold and a double tap.
    static readonly Curve progress = new(new(0, 0), new(.7f, 0), new(2, 1), new(3.4f, 1));
    static readonly Curve grasp =
        new(new(0, 0), new(.25f, 1.05f), new(.45f, 1), new(.65f, .86f), new(2.3f, .86f), new(2.5f, 1), new(3, 1), new(3.2f, 0));
    static readonly Curve hold = new(new(0, 1.1f), new(.35f, .86f), new(3, .86f), new(3.3f, 1.1f));
    static readonly Curve twoTaps = new(new(0, 1), new(.3f, 1), new(.4f, .8f), new(.55f, 1), new(.7f, .8f), new(.85f, 1), new(2, 1));

    // A ring spreads from each tap, and then stays with its "x2" for those who have seen only one.
    static readonly Curve twoRings = new(
        new(.39f, 0), new(.4f, .3f), new(.65f, 1), new(.69f, 1), new(.7f, .3f), new(.95f, 1), new(1.7f, 1), new(1.8f, 0));

    // The carried block appears once the hand has closed, and vanishes with it.
    static readonly Curve carried = new(new(.6f, 0), new(.8f, 1), new(3, 1), new(3.2f, 0));

    /// <summary>Registers the images that go with the hand. They are laid out in <see cref="UnitsPerCell"/>.</summary>
    public static void Register()
    {
        Assets.Register(TapRing, static () =>
        {
            const float CountX = -88, CountWidth = 100;
            var root = RectTransform.Make("Tap Ring");
            Kit.Picture(root, "Icon", UnitsPerCell, UnitsPerCell).Icon = "tap";
            Kit.Text(root, "x2", TextStyles.Heading.At(FontSizes.DisplaySmall), CountWidth).Rect.At(Anchors.Center, CountX, 0);
            return root.SceneObject;
        });
        foreach (var kind in BlockKind.All.Where(kind => !kind.IsForDesigners)) Assets.Register(PathOf(kind), () =>
        {
            var root = RectTransform.Make(kind.Id);
            float size = (kind.Cells[^1].X > 1 ? LongIconCells : IconCells) * UnitsPerCell;
            var icon = Kit.Picture(root, "Icon", size, size);
            // On its card, a brace has its cell drawn behind it.
            icon.Icon = kind.Cells[^1] is { X: 1, Y: 1 or -1 } ? $"block-{kind.Id}-carried" : $"block-{kind.Id}";
            icon.Rect.AnchoredPosition = (kind.Grip - GripOf(kind)) * UnitsPerCell;
            return root.SceneObject;
        });
    }

    public static ConstructionTutorial Make(Transform stage, StageFile file)
    {
        var hint = file.Hint!;
        var block = hint.Block?.Blocks[0] ?? default;
        var camera = file.Camera;
        return hint.Kind switch
        {
            TutorialKind.Place => Drag(At(InView(emptySpot)), block, block.Kind.Id),
            TutorialKind.Remove when hint.To is { } to => Drag(At(GripOf(block)), block with { At = to.Cells[0] }),
            TutorialKind.Remove => Still(At(GripOf(block)), twoTaps, Assets.Load<SceneObject>(TapRing)),
            // The HUD keeps this hand above its speed-up sign.
            _ => Still(stage, hold),
        };

        ConstructionTutorial Drag(Transform origin, PlacedBlock target, string? card = null) => new()
        {
            Kind = hint.Kind,
            Origin = origin,
            OriginCard = card,
            Target = At(GripOf(target)),
            PositionCurve = progress,
            ScalingCurve = grasp,
            DraggedObject = Assets.Load<SceneObject>(PathOf(target.Kind)),
            ObjectPositionCurve = progress,
            ObjectScalingCurve = carried,
        };

        ConstructionTutorial Still(Transform place, Curve scaling, SceneObject? ring = null) => new()
        {
            Kind = hint.Kind,
            Origin = place,
            Target = place,
            PositionCurve = Curve.Line(0, 0, scaling.LastTime, 0),
            ScalingCurve = scaling,
            DraggedObject = ring,
            ObjectScalingCurve = twoRings,
        };

        Vector2 InView(Vector2 fraction) => new Vector2(camera.X, camera.Y) + fraction * camera.Height;

        Transform At(Vector2 point)
        {
            var marker = new SceneObject("Hint", stage).Transform;
            marker.LocalPosition = new(point, 0);
            return marker;
        }
    }

    /// <summary>Where the fingertip holds a block, from the block's own cell.</summary>
    static Vector2 GripOf(BlockKind kind) => kind.Type == ConstructionBlock.TypeOfBlock.Weight ? weightEdge : kind.Grip;

    static Vector2 GripOf(PlacedBlock block) => new Vector2(block.At.X, block.At.Y) + GripOf(block.Kind);

    static string PathOf(BlockKind kind) => $"Hints/{kind.Id}";
}

using Engine;
using Engine.Interface;
using static Gameplay.Construction.ConstructionTutorial;

namespace Gameplay.Construction;

/// <summary>Makes the moving hand of a stage's hint. Its places are those of the usual window; others come close enough.</summary>
static class HintTemplate
{
    /// <summary>How far above the finger a block hangs.</summary>
    const float HandHeight = 2;

    /// <summary>The height of view for which the pictures of blocks were made; a cell of it in their measure.</summary>
    const float UsualHeight = 11.5f, CellSize = 4.45f;

    /// <summary>Share of a picture between the joints of a block.</summary>
    const float Span = .76f;

    // Seen from the middle of the view, as shares of its height: the palette, and a place to hold the screen at.
    static readonly Vector2 palette = new(-.08f, -.42f), free = new(0, -.27f);

    // From the palette to the place, once the finger has come down; and two taps.
    static readonly Curve way = new(new(0, 0), new(.7f, 0), new(2, 1), new(3.4f, 1));
    static readonly Curve grasp =
        new(new(0, 0), new(.25f, 1.05f), new(.45f, 1), new(.65f, .86f), new(2.3f, .86f), new(2.5f, 1), new(3, 1), new(3.2f, 0));
    static readonly Curve hold = new(new(0, 1.1f), new(.35f, .86f), new(3, .86f), new(3.3f, 1.1f));
    static readonly Curve twoTaps = new(new(0, 1), new(.3f, 1), new(.4f, .8f), new(.55f, 1), new(.65f, .8f), new(.8f, 1), new(2, 1));

    /// <summary>The pictures that the hand carries.</summary>
    public static void Register()
    {
        foreach (var kind in BlockKind.All.Where(kind => !kind.IsForDesigners)) Assets.Register(PathOf(kind), () =>
        {
            var root = RectTransform.Make(kind.Id);
            var picture = RectTransform.Make("Picture", root);
            picture.SizeDelta = new Vector2(1, .64f) * CellSize / Span;
            picture.AnchoredPosition = new(0, HandHeight * CellSize);
            picture.AddComponent<Image>(image =>
            {
                image.Icon = $"block-{kind.Id}";
                image.PreservesAspect = true;
                image.IsHitTestable = false;
            });
            return root.SceneObject;
        });
    }

    public static ConstructionTutorial Make(Transform stage, StageFile file)
    {
        var hint = file.Hint!;
        var camera = file.Camera;
        return hint.Kind switch
        {
            TutorialKind.Place => new()
            {
                Kind = hint.Kind,
                Origin = At(Seen(palette)),
                Target = At(MiddleOf(hint.Block!.Blocks[0]) - new Vector2(0, HandHeight)),
                PositionCurve = way,
                ScalingCurve = grasp,
                DraggedObject = Assets.Load<SceneObject>(PathOf(hint.Block.Blocks[0].Kind)),
                ObjectPositionCurve = way,
                ObjectScalingCurve = CarriedAt(UsualHeight / camera.Height),
            },
            TutorialKind.Remove => Still(At(MiddleOf(hint.Block!.Blocks[0])), twoTaps),
            _ => Still(At(Seen(free)), hold),
        };

        ConstructionTutorial Still(Transform place, Curve scaling) => new()
        {
            Kind = hint.Kind,
            Origin = place,
            Target = place,
            PositionCurve = Curve.Line(0, 0, scaling.LastTime, 0),
            ScalingCurve = scaling,
        };

        Vector2 Seen(Vector2 share) => new Vector2(camera.X, camera.Y) + share * camera.Height;

        Transform At(Vector2 point)
        {
            var made = new SceneObject("Hint", stage).Transform;
            made.LocalPosition = new(point, 0);
            return made;
        }
    }

    /// <summary>The block comes up from under the finger, and is gone when that lets go.</summary>
    static Curve CarriedAt(float size) => new(new(.7f, 0), new(1.1f, size), new(3, size), new(3.2f, 0));

    static Vector2 MiddleOf(PlacedBlock block) => new Vector2(block.At.X, block.At.Y) + block.Kind.Grip;

    static string PathOf(BlockKind kind) => $"Hints/{kind.Id}";
}

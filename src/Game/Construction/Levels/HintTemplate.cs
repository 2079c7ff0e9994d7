using Engine;
using Engine.Interface;
using static Gameplay.Construction.ConstructionTutorial;

namespace Gameplay.Construction;

/// <summary>Makes the moving hand of a stage's hint. Its places are those of the usual window; others come close enough.</summary>
static class HintTemplate
{
    /// <summary>How far above the finger a block hangs.</summary>
    const float HandHeight = 2;

    // Where the palette is, as shares of what the camera shows in height, seen from its middle.
    const float PaletteX = -.08f, PaletteY = -.42f, HoldY = -.27f;

    /// <summary>The height of view for which the pictures of blocks were made; a cell of it in their measure.</summary>
    const float UsualHeight = 11.5f, CellSize = 4.45f;

    /// <summary>Share of a picture between the joints of a block.</summary>
    const float Span = .76f;

    /// <summary>The pictures that the hand carries.</summary>
    public static void Register()
    {
        foreach (var kind in BlockKind.All.Where(kind => !kind.IsForDesigners)) Assets.Register(PathOf(kind), () =>
        {
            var root = RectTransform.Make(kind.Id);
            var picture = RectTransform.Make("Picture", root);
            picture.SizeDelta = new Vector2(1, .64f) * CellSize / Span;
            picture.AnchoredPosition = new(0, HandHeight * CellSize);
            picture.AddComponent<Image>(image => (image.Icon, image.KeepsShape, image.CatchesTouches) = ($"block-{kind.Id}", true, false));
            return root.SceneObject;
        });
    }

    public static ConstructionTutorial Make(Transform stage, StageFile file)
    {
        var (hint, camera) = (file.Hint!, file.Camera);
        var block = hint.Block?.Blocks[0];
        var place = block is { } shown ? (new Vector2(shown.First.X, shown.First.Y) + new Vector2(shown.Last.X, shown.Last.Y)) / 2 : default;
        switch (hint.Kind)
        {
            case TutorialKind.Place:
                var carried = new CurveKey[] { new(.7f, 0), new(1.1f, UsualHeight / camera.Height), new(3, UsualHeight / camera.Height), new(3.2f, 0) };
                return new()
                {
                    Kind = hint.Kind,
                    Origin = At("Hint Origin", new Vector2(camera.X, camera.Y) + new Vector2(PaletteX, PaletteY) * camera.Height),
                    Target = At("Hint Target", place - new Vector2(0, HandHeight)),
                    PositionCurve = new(new(0, 0), new(.7f, 0), new(2, 1), new(3.4f, 1)),
                    ScalingCurve = new(new(0, 0), new(.25f, 1.05f), new(.45f, 1), new(.65f, .86f), new(2.3f, .86f), new(2.5f, 1), new(3, 1), new(3.2f, 0)),
                    DraggedObject = Assets.Load<SceneObject>(PathOf(block!.Value.Kind)),
                    ObjectPositionCurve = new(new(0, 0), new(.7f, 0), new(2, 1), new(3.4f, 1)),
                    ObjectScalingCurve = new(carried),
                };
            case TutorialKind.Remove:
                // Two taps.
                return Still(place, new(new(0, 1), new(.3f, 1), new(.4f, .8f), new(.55f, 1), new(.65f, .8f), new(.8f, 1), new(2, 1)));
            default:
                return Still(new Vector2(camera.X, camera.Y + HoldY * camera.Height), new(new(0, 1.1f), new(.35f, .86f), new(3, .86f), new(3.3f, 1.1f)));
        }

        ConstructionTutorial Still(Vector2 point, Curve scaling)
        {
            var where = At("Hint", point);
            return new() { Kind = hint.Kind, Origin = where, Target = where, PositionCurve = Curve.Line(0, 0, scaling.LastTime, 0), ScalingCurve = scaling };
        }

        Transform At(string name, Vector2 point)
        {
            var made = new SceneObject(name, stage).Transform;
            made.LocalPosition = new(point, 0);
            return made;
        }
    }

    static string PathOf(BlockKind kind) => $"Hints/{kind.Id}";
}

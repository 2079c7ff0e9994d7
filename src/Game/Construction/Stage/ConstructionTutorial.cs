using Engine;

namespace Gameplay.Construction;

/// <summary>The hint of a stage: a hand that shows a gesture, and may have an image with it, such as the block that it carries.</summary>
[Authored]
public sealed class ConstructionTutorial
{
    public enum TutorialKind { None, Place, Remove, Draw, Hold }

    /// <summary>Canvas units of one grid cell in the layout of a <see cref="DraggedObject"/>.</summary>
    public const float UnitsPerCell = 100;

    public TutorialKind Kind;

    public Transform? Origin, Target;

    /// <summary>The block whose palette card the gesture starts on, wherever the window puts it. Null: it starts at the origin.</summary>
    public string? OriginCard;

    /// <summary>The hand's progress from origin to target, and its scale, over seconds. It loops after the last key.</summary>
    public Curve PositionCurve = Curve.Smooth, ScalingCurve = Curve.Line(0, 1, 1, 1);

    /// <summary>The template of the image that goes with the hand; null for the hand alone.</summary>
    public SceneObject? DraggedObject;
    public Curve ObjectPositionCurve = Curve.Smooth, ObjectScalingCurve = Curve.Line(0, 1, 1, 1);

    /// <summary>The player has done what the hint asks for.</summary>
    public bool IsFinished;

    public Vector3 OriginPoint => Origin!.Position;

    public Vector3 TargetPoint => Target!.Position;
}

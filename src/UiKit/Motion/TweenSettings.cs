using Engine;

namespace Modules.UiKit;

/// <summary>The property that a tween animates. Content stores these numbers.</summary>
public enum TweenType { Move = 0, LocalMove = 1, AnchoredMove = 2, Rotate = 3, LocalRotate = 4, Scale = 5, Fade = 6, Color = 7 }

/// <summary>Whether a tween starts together with the previous one, or after all earlier ones.</summary>
public enum JoinType { Join = 0, Append = 1 }

/// <summary>
/// Describes one tween of one object: from the value given here to the one that the object has when it is set up, or the other
/// way round.
/// </summary>
[Authored]
public sealed class TweenSettings
{
    public SceneObject target = null!;
    public TweenType type;
    public JoinType joinType;
    public float delay;
    public float duration;
    public Ease ease;

    /// <summary>The easing, if <see cref="ease"/> is <see cref="Ease.Custom"/>.</summary>
    public Curve? curve;

    /// <summary>Swaps the ends.</summary>
    public bool inverted;

    /// <summary>The alpha of a fade.</summary>
    public float floatValue;

    /// <summary>The value of a move, a rotation (in degrees) or a scale.</summary>
    public Vector3 vectorValue;
    public Color colorValue;

    public TweenParams GetTweenParams() => new(delay, ease, curve);
}

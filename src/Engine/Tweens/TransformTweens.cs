namespace Engine;

/// <summary>Moves, turns and stretches of objects. "By" means from wherever it is, together with what else moves it.</summary>
public static class TransformTweens
{
    public static Tween MoveTo(this Transform it, Vector3 position, float seconds) =>
        Tween.Value(() => it.Position, value => it.Position = value, position, seconds).WithTarget(it);

    public static Tween MoveXTo(this Transform it, float x, float seconds) =>
        Tween.Value(() => it.Position.X, value => it.Position = it.Position with { X = value }, x, seconds).WithTarget(it);

    public static Tween MoveYTo(this Transform it, float y, float seconds) =>
        Tween.Value(() => it.Position.Y, value => it.Position = it.Position with { Y = value }, y, seconds).WithTarget(it);

    public static Tween LocalMoveTo(this Transform it, Vector3 position, float seconds) =>
        Tween.Value(() => it.LocalPosition, value => it.LocalPosition = value, position, seconds).WithTarget(it);

    public static Tween LocalMoveXTo(this Transform it, float x, float seconds) =>
        Tween.Value(() => it.LocalPosition.X, value => it.LocalPosition = it.LocalPosition with { X = value }, x, seconds).WithTarget(it);

    public static Tween LocalMoveYTo(this Transform it, float y, float seconds) =>
        Tween.Value(() => it.LocalPosition.Y, value => it.LocalPosition = it.LocalPosition with { Y = value }, y, seconds).WithTarget(it);

    /// <summary>Adds a way to the local position, so that other moves of the same object go on.</summary>
    public static Tween MoveBy(this Transform it, Vector3 way, float seconds) =>
        Added(it, way, seconds, static (it, step) => it.LocalPosition += step);

    /// <summary>To angles in degrees, the shortest way.</summary>
    public static Tween RotateTo(this Transform it, Vector3 angles, float seconds) =>
        Tween.Value(() => it.Rotation, value => it.Rotation = value, Euler.FromAngles(angles), seconds).WithTarget(it);

    public static Tween LocalRotateTo(this Transform it, Vector3 angles, float seconds) =>
        Tween.Value(() => it.LocalRotation, value => it.LocalRotation = value, Euler.FromAngles(angles), seconds).WithTarget(it);

    /// <summary>To local angles in degrees as they are counted: 720 makes two whole turns.</summary>
    public static Tween SpinTo(this Transform it, Vector3 angles, float seconds) =>
        Tween.Value(() => it.LocalAngles, value => it.LocalAngles = value, angles, seconds).WithTarget(it);

    public static Tween ScaleTo(this Transform it, Vector3 scale, float seconds) =>
        Tween.Value(() => it.LocalScale, value => it.LocalScale = value, scale, seconds).WithTarget(it);

    public static Tween ScaleTo(this Transform it, float scale, float seconds) => it.ScaleTo(new Vector3(scale), seconds);

    public static Tween ScaleXTo(this Transform it, float x, float seconds) =>
        Tween.Value(() => it.LocalScale.X, value => it.LocalScale = it.LocalScale with { X = value }, x, seconds).WithTarget(it);

    public static Tween ScaleYTo(this Transform it, float y, float seconds) =>
        Tween.Value(() => it.LocalScale.Y, value => it.LocalScale = it.LocalScale with { Y = value }, y, seconds).WithTarget(it);

    /// <summary>A knock: swings out by the strength and back, ever less, and ends where it began.</summary>
    /// <param name="it">What is knocked.</param>
    /// <param name="strength">The way out, added to the place.</param>
    /// <param name="seconds">The whole time.</param>
    /// <param name="vibrato">Swings a second.</param>
    /// <param name="elasticity">How far it swings to the other side, from 0 (not at all) to 1.</param>
    public static Tween PunchPosition(this Transform it, Vector3 strength, float seconds, int vibrato = 10, float elasticity = 1) =>
        Punch(it, strength, seconds, vibrato, elasticity, static (it, step) => it.LocalPosition += step);

    /// <summary>The same for the size.</summary>
    public static Tween PunchScale(this Transform it, Vector3 strength, float seconds, int vibrato = 10, float elasticity = 1) =>
        Punch(it, strength, seconds, vibrato, elasticity, static (it, step) => it.LocalScale += step);

    /// <summary>Shakes the local position about where other moves take it.</summary>
    /// <param name="it">What is shaken.</param>
    /// <param name="strength">How far, for each axis.</param>
    /// <param name="seconds">The whole time.</param>
    /// <param name="vibrato">Jolts a second.</param>
    /// <param name="randomness">How far each jolt may miss the way straight back, in degrees.</param>
    /// <param name="fadeOut">Ever less towards the end.</param>
    /// <param name="snapping">Whole units only.</param>
    public static Tween ShakePosition(this Transform it, Vector3 strength, float seconds, int vibrato = 10, float randomness = 90,
        bool fadeOut = true, bool snapping = false)
    {
        var jolts = new Jolts(strength, seconds, vibrato, randomness, fadeOut, snapping);
        return Offset(it, jolts.At, seconds, static (it, step) => it.LocalPosition += step);
    }

    static Tween Punch(Transform it, Vector3 strength, float seconds, int vibrato, float elasticity, Action<Transform, Vector3> add)
    {
        float swings = MathF.Max(MathF.Round(vibrato * seconds), 1) / 2;
        return Offset(it, share =>
        {
            float swing = MathF.Sin(share * swings * MathF.Tau) * (1 - share);
            return strength * (swing < 0 ? swing * elasticity : swing);
        }, seconds, add);
    }

    static Tween Added(Transform it, Vector3 way, float seconds, Action<Transform, Vector3> add) =>
        Offset(it, share => way * share, seconds, add).Eased(Ease.Default);

    /// <summary>Adds only the difference to the last time, so that several can work on one value.</summary>
    static Tween Offset(Transform it, Func<float, Vector3> offset, float seconds, Action<Transform, Vector3> add)
    {
        var last = Vector3.Zero;
        return Tween.Value(0f, 1f, seconds, share =>
        {
            var now = offset(share);
            add(it, now - last);
            last = now;
        }).Eased(Ease.Linear).WithTarget(it);
    }
}

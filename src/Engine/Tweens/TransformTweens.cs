namespace Engine;

/// <summary>
/// Tweens of position, rotation and scale. Durations are in seconds. "By" tweens are additive, so they combine with other
/// movement.
/// </summary>
public static class TransformTweens
{
    public static Tween MoveTo(this Transform it, Vector3 position, float seconds) =>
        Tween.Value(() => it.Position, value => it.Position = value, position, seconds).WithTarget(it);

    public static Tween LocalMoveTo(this Transform it, Vector3 position, float seconds) =>
        Tween.Value(() => it.LocalPosition, value => it.LocalPosition = value, position, seconds).WithTarget(it);

    public static Tween LocalMoveXTo(this Transform it, float x, float seconds) =>
        Tween.Value(() => it.LocalPosition.X, value => it.LocalPosition = it.LocalPosition with { X = value }, x, seconds).WithTarget(it);

    public static Tween LocalMoveYTo(this Transform it, float y, float seconds) =>
        Tween.Value(() => it.LocalPosition.Y, value => it.LocalPosition = it.LocalPosition with { Y = value }, y, seconds).WithTarget(it);

    /// <summary>Adds an offset to the local position, so that other tweens of the same object continue.</summary>
    public static Tween MoveBy(this Transform it, Vector3 delta, float seconds) =>
        Added(it, delta, seconds, static (it, step) => it.LocalPosition += step);

    /// <summary>Rotates to Euler angles in degrees, along the shortest arc.</summary>
    public static Tween RotateTo(this Transform it, Vector3 angles, float seconds) =>
        Tween.Value(() => it.Rotation, value => it.Rotation = value, Euler.FromAngles(angles), seconds).WithTarget(it);

    public static Tween LocalRotateTo(this Transform it, Vector3 angles, float seconds) =>
        Tween.Value(() => it.LocalRotation, value => it.LocalRotation = value, Euler.FromAngles(angles), seconds).WithTarget(it);

    /// <summary>Rotates to local Euler angles in degrees, without wrapping: 720 makes two full turns.</summary>
    public static Tween SpinTo(this Transform it, Vector3 angles, float seconds) =>
        Tween.Value(() => it.LocalAngles, value => it.LocalAngles = value, angles, seconds).WithTarget(it);

    public static Tween ScaleTo(this Transform it, Vector3 scale, float seconds) =>
        Tween.Value(() => it.LocalScale, value => it.LocalScale = value, scale, seconds).WithTarget(it);

    public static Tween ScaleTo(this Transform it, float scale, float seconds) => it.ScaleTo(new Vector3(scale), seconds);

    public static Tween ScaleXTo(this Transform it, float x, float seconds) =>
        Tween.Value(() => it.LocalScale.X, value => it.LocalScale = it.LocalScale with { X = value }, x, seconds).WithTarget(it);

    public static Tween ScaleYTo(this Transform it, float y, float seconds) =>
        Tween.Value(() => it.LocalScale.Y, value => it.LocalScale = it.LocalScale with { Y = value }, y, seconds).WithTarget(it);

    /// <summary>Punches the local position: a decaying oscillation that ends where it began.</summary>
    /// <param name="it">The transform to move.</param>
    /// <param name="strength">The initial displacement.</param>
    /// <param name="seconds">The duration.</param>
    /// <param name="vibrato">Swings per second.</param>
    /// <param name="elasticity">How far it swings to the other side, from 0 (not at all) to 1.</param>
    public static Tween PunchPosition(this Transform it, Vector3 strength, float seconds, int vibrato = 10, float elasticity = 1) =>
        Punch(it, strength, seconds, vibrato, elasticity, static (it, step) => it.LocalPosition += step);

    /// <summary>Punches the local scale, like <see cref="PunchPosition"/>.</summary>
    public static Tween PunchScale(this Transform it, Vector3 strength, float seconds, int vibrato = 10, float elasticity = 1) =>
        Punch(it, strength, seconds, vibrato, elasticity, static (it, step) => it.LocalScale += step);

    /// <summary>Shakes the local position, additively to other movement.</summary>
    /// <param name="it">The transform to shake.</param>
    /// <param name="strength">The amplitude on each axis.</param>
    /// <param name="seconds">The duration.</param>
    /// <param name="vibrato">Direction changes per second.</param>
    /// <param name="randomness">The random deviation of each direction change, in degrees.</param>
    /// <param name="fadeOut">Whether the amplitude decays towards the end.</param>
    /// <param name="snapping">Whether offsets are rounded to whole units.</param>
    public static Tween ShakePosition(this Transform it, Vector3 strength, float seconds, int vibrato = 10, float randomness = 90,
        bool fadeOut = true, bool snapping = false)
    {
        var jolts = new ShakePath(strength, seconds, vibrato, randomness, fadeOut, snapping);
        return Offset(it, jolts.At, seconds, static (it, step) => it.LocalPosition += step);
    }

    static Tween Punch(Transform it, Vector3 strength, float seconds, int vibrato, float elasticity, Action<Transform, Vector3> add)
    {
        float swings = MathF.Max(MathF.Round(vibrato * seconds), 1) / 2;
        return Offset(it, progress =>
        {
            float swing = MathF.Sin(progress * swings * MathF.Tau) * (1 - progress);
            return strength * (swing < 0 ? swing * elasticity : swing);
        }, seconds, add);
    }

    static Tween Added(Transform it, Vector3 delta, float seconds, Action<Transform, Vector3> add) =>
        Offset(it, progress => delta * progress, seconds, add).Eased(Ease.Default);

    /// <summary>Applies only the change since the last update, so that several tweens can share one value.</summary>
    static Tween Offset(Transform it, Func<float, Vector3> offset, float seconds, Action<Transform, Vector3> add)
    {
        var last = Vector3.Zero;
        return Tween.Value(0f, 1f, seconds, progress =>
        {
            var now = offset(progress);
            add(it, now - last);
            last = now;
        }).Eased(Ease.Linear).WithTarget(it);
    }
}

namespace Engine.Animation;

readonly record struct Key(float Time, Vector3 Value, KeyEase Ease);

/// <summary>The keyframes of one channel, sorted by time.</summary>
sealed class Track(List<Key> keys, float length, bool loops)
{
    /// <summary>A time offset in seconds, for overlapping action.</summary>
    public float Delay { get; init; }

    /// <summary>Whether a move between two ground positions lifts into a small step instead of sliding; for feet.</summary>
    public bool Steps { get; init; }

    /// <summary>A copy of the track with transformed keys.</summary>
    public Track WithKeys(float newLength, Func<Key, Key> change) =>
        new([.. keys.Select(change)], newLength, loops) { Delay = Delay, Steps = Steps };

    public Vector3 Evaluate(float time)
    {
        if (keys.Count == 1) return keys[0].Value;
        time -= Delay;
        if (loops) time -= length * MathF.Floor(time / length);
        int next = 0;
        while (next < keys.Count && keys[next].Time <= time) next++;
        if (!loops && (next == 0 || next == keys.Count)) return keys[next == 0 ? 0 : ^1].Value;
        Key from = KeyAt(next - 1), to = KeyAt(next);
        float span = to.Time - from.Time, t = Math.Clamp((time - from.Time) / span, 0, 1);
        if (to.Ease != KeyEase.Flow) return Lifted(Vector3.Lerp(from.Value, to.Value, to.Ease.At(t)), from.Value, to.Value);

        // A monotone cubic Hermite spline, which never overshoots its keys.
        Vector3 a = Slope(next - 1) * span, b = Slope(next) * span;
        float t2 = t * t, t3 = t2 * t;
        var now = from.Value * (2 * t3 - 3 * t2 + 1) + a * (t3 - 2 * t2 + t) + to.Value * (3 * t2 - 2 * t3) + b * (t3 - t2);
        return Lifted(now, from.Value, to.Value);
    }

    Vector3 Lifted(Vector3 now, Vector3 from, Vector3 to)
    {
        float distance = (to - from).Length();
        if (!Steps || from.Y != 0 || to.Y != 0 || distance < .004f) return now;
        float done = (now - from).Length() / distance;
        return now with { Y = 4 * done * (1 - done) * (.03f + .25f * distance) };
    }

    /// <summary>The key at an index; in a loop the index wraps past both ends.</summary>
    Key KeyAt(int i)
    {
        int loop = (int)MathF.Floor((float)i / keys.Count);
        var key = keys[i - loop * keys.Count];
        return key with { Time = key.Time + loop * length };
    }

    /// <summary>The tangent at a key: zero at extrema and next to keys with their own ease.</summary>
    Vector3 Slope(int i)
    {
        if (!loops && (i <= 0 || i >= keys.Count - 1)) return Vector3.Zero;
        Key before = KeyAt(i - 1), here = KeyAt(i), after = KeyAt(i + 1);
        if (here.Time - before.Time < 1e-4f || after.Time - here.Time < 1e-4f) return Vector3.Zero;
        if (here.Ease != KeyEase.Flow || after.Ease != KeyEase.Flow) return Vector3.Zero;
        var arriving = (here.Value - before.Value) / (here.Time - before.Time);
        var leaving = (after.Value - here.Value) / (after.Time - here.Time);
        return new(Between(arriving.X, leaving.X), Between(arriving.Y, leaving.Y), Between(arriving.Z, leaving.Z));
    }

    static float Between(float a, float b) => a * b <= 0 ? 0 : 2 * a * b / (a + b);
}

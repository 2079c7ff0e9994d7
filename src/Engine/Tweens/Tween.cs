namespace Engine;

/// <summary>The loop modes of a tween. Content files store the numeric values.</summary>
public enum LoopKind
{
    /// <summary>Each loop restarts from the start value.</summary>
    Restart,
    /// <summary>Loops alternate between forwards and backwards.</summary>
    Yoyo,
    /// <summary>Each loop continues from the previous loop's end value.</summary>
    Incremental,
}

/// <summary>
/// A tween: an animation of a value over time. It plays from its creation, applies its start value in that frame, and is
/// discarded when it completes. Settings are chained to its creation:
/// <code>
/// door.MoveTo(open, .5f).Eased(Ease.OutBounce).Delayed(.2f).OnComplete(Enter);
/// Tween.Value(0, 1, .3f, volume => source.Volume = volume).WithId(this).Unscaled();
/// </code>
/// It is killed when its target, or an object that is its id, is destroyed.
/// </summary>
public abstract class Tween
{
    readonly int createdInFrame = Time.Frame;

    internal bool IsNested, IsUnscaled;
    internal int CarriedLoops;                           // loops of an incremental sequence around this tween
    internal Action? Started, Updated, LoopEnded, Completed, Killed;
    internal Ease Ease;
    internal Curve? Curve;

    object? id;
    EngineObject? idObject;
    double elapsed;
    int loopIndex;
    bool hasBegun, isDone;

    protected Tween() => Tweens.Add(this);

    /// <summary>An id of any type by which <see cref="Tweens"/> finds this tween, or null.</summary>
    public object? Id
    {
        get => id;
        internal set
        {
            id = value;
            idObject = value as EngineObject;
        }
    }

    /// <summary>The object that is animated, or null. <see cref="Tweens"/> finds the tween by it too.</summary>
    public EngineObject? Target { get; internal set; }

    /// <summary>The duration of one loop in seconds, without the delay.</summary>
    public float Length { get; private protected set; }

    public float Delay { get; internal set; }

    /// <summary>The number of loops; 0 or less for infinite.</summary>
    public int Loops { get; internal set; } = 1;

    public LoopKind LoopKind { get; internal set; }

    public bool IsPaused { get; set; }

    /// <summary>True until the tween completes or is killed.</summary>
    public bool IsRunning { get; private set; } = true;

    /// <summary>Whether it loops forever. A tween of zero length never does.</summary>
    public bool IsEndless => Loops <= 0 && Length > 0;

    /// <summary>The total duration in seconds, including delay and loops; infinite if <see cref="IsEndless"/>.</summary>
    public double Duration => IsEndless ? double.PositiveInfinity : Delay + (double)Length * Math.Max(Loops, 1);

    bool IsOrphan => idObject is { IsDestroyed: true } || Target is { IsDestroyed: true };

    /// <summary>Creates a tween from one value to another, passed to a setter.</summary>
    public static Tween Value(float from, float to, float seconds, Action<float> set) => new ValueTween<float>(from, to, seconds, set);

    public static Tween Value(Vector2 from, Vector2 to, float seconds, Action<Vector2> set) =>
        new ValueTween<Vector2>(from, to, seconds, set);

    public static Tween Value(Vector3 from, Vector3 to, float seconds, Action<Vector3> set) =>
        new ValueTween<Vector3>(from, to, seconds, set);

    public static Tween Value(Color from, Color to, float seconds, Action<Color> set) => new ValueTween<Color>(from, to, seconds, set);

    /// <summary>Creates a tween whose start value is read from a getter when the delay is over.</summary>
    public static Tween Value(Func<float> get, Action<float> set, float to, float seconds) => new ValueTween<float>(get, to, seconds, set);

    public static Tween Value(Func<Vector2> get, Action<Vector2> set, Vector2 to, float seconds) =>
        new ValueTween<Vector2>(get, to, seconds, set);

    public static Tween Value(Func<Vector3> get, Action<Vector3> set, Vector3 to, float seconds) =>
        new ValueTween<Vector3>(get, to, seconds, set);

    public static Tween Value(Func<Color> get, Action<Color> set, Color to, float seconds) => new ValueTween<Color>(get, to, seconds, set);

    /// <summary>Creates a rotation tween along the shortest arc.</summary>
    public static Tween Value(Func<Quaternion> get, Action<Quaternion> set, Quaternion to, float seconds) =>
        new ValueTween<Quaternion>(get, to, seconds, set);

    /// <summary>
    /// Stops the tween, optionally completing it first, with its callbacks, inside this call. An infinite tween just stops.
    /// </summary>
    public void Kill(bool complete = false)
    {
        if (complete) Complete();
        Stop();
    }

    /// <summary>Jumps to the end inside this call, with or without callbacks. Does nothing for an infinite tween.</summary>
    public void Complete(bool withCallbacks = true)
    {
        if (!IsRunning || IsEndless) return;
        if (!IsOrphan) SeekGuarded(Duration, !withCallbacks);
        Stop();
    }

    /// <summary>Rewinds to the start value; the delay runs again.</summary>
    public void Rewind()
    {
        elapsed = 0;
        loopIndex = 0;
        isDone = false;
        if (hasBegun && !IsOrphan) ApplyStart();
    }

    internal void Advance()
    {
        if (IsOrphan) Stop();
        if (!IsRunning || IsPaused) return;
        // A tween created in this frame applies its start value now; its time starts with the next frame.
        float step = createdInFrame == Time.Frame ? 0 : IsUnscaled ? Time.UnscaledDelta : Time.Delta;
        SeekGuarded(elapsed + step, false);
    }

    /// <summary>Seeks to a time in seconds, delay included. An exception kills the tween and is logged.</summary>
    internal void SeekGuarded(double time, bool silent)
    {
        try
        {
            Seek(time, silent);
        }
        catch (Exception error)
        {
            IsRunning = false;
            Log.Unhandled(error, Target ?? idObject);
        }
    }

    /// <summary>Reads the start value, when the delay is over.</summary>
    private protected virtual void Begin() { }

    /// <summary>Applies an eased progress, which may lie outside 0 to 1.</summary>
    private protected abstract void Apply(float progress, bool silent);

    /// <summary>Restores the state before the first loop.</summary>
    private protected virtual void ApplyStart() => Apply(0, true);

    private protected virtual void BeginNextLoop() { }

    /// <summary>Restarts for the next loop of an incremental sequence, offset by the distance already covered.</summary>
    internal virtual void ContinueIncrementally()
    {
        CarriedLoops++;
        elapsed = 0;
        loopIndex = 0;
        isDone = false;
    }

    private protected void Call(Action? callback, bool silent)
    {
        if (silent || callback == null) return;
        try
        {
            callback();
        }
        catch (Exception error)
        {
            Log.Unhandled(error, Target ?? idObject);
        }
    }

    /// <summary>The number of whole loops that an incremental tween has completed.</summary>
    private protected int CompletedLoops => CarriedLoops + (LoopKind == LoopKind.Incremental ? loopIndex : 0);

    void Seek(double time, bool silent)
    {
        if (IsOrphan) return;
        if (time < Delay && hasBegun) Rewind();
        elapsed = time;
        if (time < Delay) return;
        if (!hasBegun)
        {
            hasBegun = true;
            Begin();
            Call(Started, silent);
        }
        bool isOver = time >= Duration;
        int goal = isOver ? Math.Max(Loops, 1) - 1 : (int)((time - Delay) / Length);
        while (loopIndex < goal && IsRunning)
        {
            ApplyLoop(1, silent);
            Call(LoopEnded, silent);
            loopIndex++;
            BeginNextLoop();
        }
        if (!IsRunning) return;
        loopIndex = goal;
        ApplyLoop(isOver ? 1 : (float)((time - Delay) / Length - loopIndex), silent);
        Call(Updated, silent);
        if (!isOver) isDone = false;
        else if (!isDone) Finish(silent);
    }

    void Stop()
    {
        var killed = Killed;
        IsRunning = false;
        Killed = null;
        Call(killed, silent: false);
    }

    void Finish(bool silent)
    {
        if (!silent) Killed = null;
        isDone = true;
        IsRunning = IsNested;                       // gone before the callbacks run, so that they may start the next one
        Call(LoopEnded, silent);
        Call(Completed, silent);
    }

    void ApplyLoop(float progress, bool silent)
    {
        if (LoopKind == LoopKind.Yoyo && loopIndex % 2 == 1) progress = 1 - progress;
        Apply(Curve == null ? Ease.Evaluate(progress) : Curve.Evaluate(progress * Curve.LastTime), silent);
    }
}

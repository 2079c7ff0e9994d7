namespace Engine;

/// <summary>Numbers as content stores them.</summary>
public enum LoopKind
{
    /// <summary>Each round begins at the start value.</summary>
    Restart,
    /// <summary>There, and back again the same way.</summary>
    Yoyo,
    /// <summary>Each round goes on from where the last one arrived.</summary>
    Incremental,
}

/// <summary>
/// Something that changes over time and ends by itself. It plays from the moment it is made, shows its first value in
/// that frame and is then gone for good when it has arrived; settings are chained to its making:
/// <code>
/// door.MoveTo(open, .5f).Eased(Ease.OutBounce).Delayed(.2f).OnComplete(Enter);
/// Tween.Value(0, 1, .3f, volume => source.Volume = volume).WithId(this).Unscaled();
/// </code>
/// It ends silently when its target, or an object that is its identity, is destroyed.
/// </summary>
public abstract partial class Tween
{
    readonly int bornIn = Time.Frame;

    internal bool IsNested, IsUnscaled;
    internal int Carried;                           // rounds of an incremental sequence around this tween
    internal Action? Started, Updated, RoundEnded, Completed, Killed;
    internal Ease Ease;
    internal Curve? Curve;

    object? id;
    EngineObject? idObject;
    double elapsed;
    int round;
    bool hasBegun, isDone;

    protected Tween() => Tweens.Add(this);

    /// <summary>Any object or text, by which <see cref="Tweens"/> finds it.</summary>
    public object? Id
    {
        get => id;
        internal set => (id, idObject) = (value, value as EngineObject);
    }

    /// <summary>What it changes, where that is an object; it can be found by this as well.</summary>
    public EngineObject? Target { get; internal set; }

    /// <summary>Seconds of one round, without the delay.</summary>
    public float Length { get; private protected set; }

    public float Delay { get; internal set; }

    /// <summary>Number of rounds; 0 or less for no end.</summary>
    public int Loops { get; internal set; } = 1;

    public LoopKind LoopKind { get; internal set; }

    public bool IsPaused { get; set; }

    /// <summary>Until it has arrived or was killed.</summary>
    public bool IsRunning { get; private set; } = true;

    /// <summary>It would go on forever. What has no length can't.</summary>
    public bool IsEndless => Loops <= 0 && Length > 0;

    /// <summary>Everything together, or infinity.</summary>
    public double Duration => IsEndless ? double.PositiveInfinity : Delay + (double)Length * Math.Max(Loops, 1);

    bool IsOrphan => idObject is { IsDestroyed: true } || Target is { IsDestroyed: true };

    /// <summary>
    /// Ends it where it is; or first takes it to its end, callbacks included, before this call returns. What is endless
    /// has no such end and stops where it is.
    /// </summary>
    public void Kill(bool complete = false)
    {
        if (complete) Complete();
        Stop();
    }

    /// <summary>Takes it to its end inside this call, with or without the callbacks on the way.</summary>
    public void Complete(bool withCallbacks = true)
    {
        if (!IsRunning || IsEndless) return;
        if (!IsOrphan) Go(Duration, !withCallbacks);
        Stop();
    }

    /// <summary>Back to the start value; the delay runs once more.</summary>
    public void Rewind()
    {
        elapsed = 0;
        round = 0;
        isDone = false;
        if (hasBegun && !IsOrphan) ShowStart();
    }

    internal void Advance()
    {
        if (IsOrphan) Stop();
        if (!IsRunning || IsPaused) return;
        // What was made earlier in this frame shows its first value now; its time begins with the next frame.
        float step = bornIn == Time.Frame ? 0 : IsUnscaled ? Time.UnscaledDelta : Time.Delta;
        Go(elapsed + step, false);
    }

    /// <summary>Moves to a time since the start, delay included. An error ends the tween and is logged.</summary>
    internal void Go(double time, bool silent)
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

    /// <summary>Shows a share of the way, which an ease may take outside 0 to 1.</summary>
    private protected abstract void Show(float share, bool silent);

    /// <summary>Everything as it was before the first round.</summary>
    private protected virtual void ShowStart() => Show(0, true);

    private protected virtual void BeginNextRound() { }

    /// <summary>For the next round of an incremental sequence: from the start again, but beginning where it arrived.</summary>
    internal virtual void CarryOn()
    {
        Carried++;
        elapsed = 0;
        round = 0;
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

    /// <summary>Whole rounds that an incremental value has covered before this one.</summary>
    private protected int RoundsCovered => Carried + (LoopKind == LoopKind.Incremental ? round : 0);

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
        while (round < goal && IsRunning)
        {
            ShowRound(1, silent);
            Call(RoundEnded, silent);
            round++;
            BeginNextRound();
        }
        if (!IsRunning) return;
        round = goal;
        ShowRound(isOver ? 1 : (float)((time - Delay) / Length - round), silent);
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
        Call(RoundEnded, silent);
        Call(Completed, silent);
    }

    void ShowRound(float share, bool silent)
    {
        if (LoopKind == LoopKind.Yoyo && round % 2 == 1) share = 1 - share;
        Show(Curve == null ? Ease.Evaluate(share) : Curve.Evaluate(share * Curve.LastTime), silent);
    }
}

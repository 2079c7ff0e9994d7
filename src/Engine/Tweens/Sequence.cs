namespace Engine;

/// <summary>
/// A timeline of tweens, intervals and callbacks, which is itself a tween. A nested tween no longer plays by itself; an infinite
/// one is reduced to one loop.
/// </summary>
public sealed class Sequence : Tween
{
    readonly List<Entry> entries = [];
    float lastStart, shown;

    public Sequence() => Ease = Ease.Linear;

    /// <summary>Appends a tween at the end of the sequence.</summary>
    public Sequence Append(Tween tween) => Insert(Length, tween);

    /// <summary>Inserts a tween at the start time of the last one added.</summary>
    public Sequence Join(Tween tween) => Insert(lastStart, tween);

    public Sequence Insert(float at, Tween tween)
    {
        if (tween.IsEndless) tween.Loops = 1;
        tween.IsNested = true;
        return Add(new(at, (float)(at + tween.Duration), tween, null));
    }

    /// <summary>Appends an interval, in seconds.</summary>
    public Sequence Wait(float seconds)
    {
        lastStart = Length;
        Length += MathF.Max(seconds, 0);
        return this;
    }

    public Sequence Call(Action action) => CallAt(Length, action);

    public Sequence CallAt(float time, Action action) => Add(new(time, time, null, action));

    Sequence Add(Entry entry)
    {
        int index = entries.Count;
        while (index > 0 && entries[index - 1].Start > entry.Start) index--;
        entries.Insert(index, entry);
        lastStart = entry.Start;
        Length = MathF.Max(Length, entry.End);
        return this;
    }

    private protected override void Begin() => shown = -1;              // so that calls at the very beginning are run

    private protected override void Apply(float progress, bool silent)
    {
        float from = shown, to = progress * Length;
        shown = to;
        if (to < from)
        {
            for (int i = entries.Count - 1; i >= 0 && IsRunning; i--) Backwards(entries[i], from, to, silent);
            return;
        }
        // A long seek steps from one entry's end to the next, so that their callbacks keep their order.
        while (from < to && IsRunning)
        {
            float next = to;
            foreach (var entry in entries) if (entry.End > from && entry.End < next) next = entry.End;
            for (int i = 0; i < entries.Count && IsRunning; i++) Forwards(entries[i], from, next, silent);
            from = next;
        }
    }

    private protected override void ApplyStart()
    {
        for (int i = entries.Count - 1; i >= 0; i--) entries[i].Tween?.Rewind();
        shown = -1;
    }

    private protected override void BeginNextLoop()
    {
        if (LoopKind == LoopKind.Yoyo) return;
        if (LoopKind == LoopKind.Restart) ApplyStart();
        else CarryEntries();
    }

    internal override void ContinueIncrementally()
    {
        base.ContinueIncrementally();
        CarryEntries();
    }

    void CarryEntries()
    {
        foreach (var entry in entries) entry.Tween?.ContinueIncrementally();
        shown = -1;
    }

    void Forwards(in Entry entry, float from, float to, bool silent)
    {
        if (entry.Start > to || entry.End <= from) return;
        if (entry.Tween == null) Call(entry.Action, silent);
        else entry.Tween.SeekGuarded(to >= entry.End ? entry.Tween.Duration : to - entry.Start, silent);
    }

    void Backwards(in Entry entry, float from, float to, bool silent)
    {
        if (entry.End < to || entry.Start >= from) return;
        if (entry.Tween == null) Call(entry.Action, silent);
        else entry.Tween.SeekGuarded(MathF.Max(to - entry.Start, 0), silent);
    }

    readonly record struct Entry(float Start, float End, Tween? Tween, Action? Action);
}

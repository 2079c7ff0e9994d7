namespace Engine;

/// <summary>
/// A time line of tweens, pauses and calls, which is itself a tween. What is put into it no longer plays by itself; an
/// endless part runs one round.
/// </summary>
public sealed class Sequence : Tween
{
    readonly List<Part> parts = [];
    float lastStart, shown;

    public Sequence() => Ease = Ease.Linear;

    /// <summary>After everything so far.</summary>
    public Sequence Append(Tween tween) => Insert(Length, tween);

    /// <summary>Together with what was put in last.</summary>
    public Sequence Join(Tween tween) => Insert(lastStart, tween);

    public Sequence Insert(float at, Tween tween)
    {
        if (tween.IsEndless) tween.Loops = 1;
        tween.IsNested = true;
        return Add(new(at, (float)(at + tween.Duration), tween, null));
    }

    /// <summary>A pause after everything so far.</summary>
    public Sequence Wait(float seconds)
    {
        lastStart = Length;
        Length += MathF.Max(seconds, 0);
        return this;
    }

    public Sequence Call(Action action) => CallAt(Length, action);

    public Sequence CallAt(float time, Action action) => Add(new(time, time, null, action));

    Sequence Add(Part part)
    {
        int place = parts.Count;
        while (place > 0 && parts[place - 1].Start > part.Start) place--;
        parts.Insert(place, part);
        lastStart = part.Start;
        Length = MathF.Max(Length, part.End);
        return this;
    }

    private protected override void Begin() => shown = -1;              // so that calls at the very beginning are run

    private protected override void Show(float share, bool silent)
    {
        float from = shown, to = share * Length;
        shown = to;
        if (to < from)
        {
            for (int i = parts.Count - 1; i >= 0 && IsRunning; i--) Backwards(parts[i], from, to, silent);
            return;
        }
        // A long jump goes from end to end of its parts, so that their callbacks keep their order.
        while (from < to && IsRunning)
        {
            float next = to;
            foreach (var part in parts) if (part.End > from && part.End < next) next = part.End;
            for (int i = 0; i < parts.Count && IsRunning; i++) Forwards(parts[i], from, next, silent);
            from = next;
        }
    }

    private protected override void ShowStart()
    {
        for (int i = parts.Count - 1; i >= 0; i--) parts[i].Tween?.Rewind();
        shown = -1;
    }

    private protected override void BeginNextRound()
    {
        if (LoopKind == LoopKind.Yoyo) return;
        if (LoopKind == LoopKind.Restart) ShowStart();
        else CarryParts();
    }

    internal override void CarryOn()
    {
        base.CarryOn();
        CarryParts();
    }

    void CarryParts()
    {
        foreach (var part in parts) part.Tween?.CarryOn();
        shown = -1;
    }

    void Forwards(in Part part, float from, float to, bool silent)
    {
        if (part.Start > to || part.End <= from) return;
        if (part.Tween == null) Call(part.Action, silent);
        else part.Tween.Go(to >= part.End ? part.Tween.Duration : to - part.Start, silent);
    }

    void Backwards(in Part part, float from, float to, bool silent)
    {
        if (part.End < to || part.Start >= from) return;
        if (part.Tween == null) Call(part.Action, silent);
        else part.Tween.Go(MathF.Max(to - part.Start, 0), silent);
    }

    readonly record struct Part(float Start, float End, Tween? Tween, Action? Action);
}

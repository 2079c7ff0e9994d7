namespace Engine.Interface;

/// <summary>
/// Recognizes the clicks that a player can't have meant, because their target has only just come into view where his pointer rests:
/// a button that fades in, a window that opens, or what a closed one has uncovered.
/// </summary>
public sealed class Reflexes
{
    /// <summary>Seconds that a player needs at least to see what is new, and to decide.</summary>
    const float ReactionTime = .5f;

    /// <summary>The opacity at which an element that fades in can be recognized.</summary>
    const float RecognizableAlpha = .5f;

    /// <summary>Canvas units by which a button that pulses or bobs may slip away from a pointer at its rim.</summary>
    const float RimWidth = 12;

    /// <summary>When a target came into view that the player has gone to.</summary>
    const double LongAgo = double.NegativeInfinity;

    Vector2 lastPosition = new(float.NaN), restPosition = new(float.NaN);
    RectTransform? lastHit;
    SceneObject? target;
    float lastAlpha;
    double inViewSince;

    /// <summary>Takes note of the element that a click would hit now. Call it in every frame, and after every click.</summary>
    public void Watch(RectTransform? hit)
    {
        float alpha = hit is null ? 0 : CanvasGroup.AlphaOf(hit);
        var now = alpha > 0 ? EventSystem.FindReceiver<IPointerClick>(hit) : null;
        if (now == null && IsAtRim()) return;
        bool isFadingIn = lastAlpha < RecognizableAlpha && alpha > lastAlpha && inViewSince != LongAgo;
        if (now != target || isFadingIn) inViewSince = Time.Real;
        lastHit = hit;
        target = now;
        lastAlpha = alpha;
    }

    /// <summary>Takes note of the pointer's position in screen pixels, and of the element there.</summary>
    public void Move(RectTransform? hit, Vector2 position)
    {
        if (position == lastPosition) return;
        lastPosition = position;
        if (!Picking.IsSameSpot(position, restPosition))
        {
            restPosition = position;
            Reach(hit);
            return;
        }
        // A hand trembles, and what lies side by side has come into view together.
        double since = inViewSince;
        Watch(hit);
        inViewSince = since;
    }

    /// <summary>Takes note of an element that the player has gone to, or has scrolled to the pointer. Who does that has seen it.</summary>
    public void Reach(RectTransform? hit)
    {
        Watch(hit);
        inViewSince = LongAgo;
    }

    /// <summary>Takes note that everything comes into view only now, as behind a cover that fades.</summary>
    public void Reveal() => inViewSince = Time.Real;

    /// <summary>
    /// Whether a click in this frame comes too soon for its target. What a slow frame brings is seen only at its end, so a click that
    /// came meanwhile was never meant for it.
    /// </summary>
    public bool IsTooSoon(SceneObject clicked) => clicked != target || Time.PreviousReal - inViewSince < ReactionTime;

    bool IsAtRim() => lastHit != null && lastHit.SceneObject.IsActive && Picking.TryGetLocal(lastHit, lastPosition, out var point)
        && !lastHit.Rect.Contains(point) && lastHit.Rect.Widen(RimWidth).Contains(point);
}

namespace Engine.Interface;

/// <summary>
/// Recognizes the presses of one pointer that the player can't have meant, because what they hit has only just taken the place of
/// something else: the second half of a double click that has closed a window, or a press on a window that has just opened under
/// the resting pointer.
/// </summary>
sealed class Reflexes
{
    /// <summary>Seconds that a player needs at least to see what is new and to press.</summary>
    const float ReactionTime = .3f;

    Vector2 restPosition = new(float.NaN), clickPosition;
    double restingSince, clickTime = double.NegativeInfinity;
    SceneObject? clicked;

    public void Move(Vector2 position)
    {
        if (Picking.IsSameSpot(position, restPosition)) return;
        restPosition = position;
        restingSince = Time.Real;
    }

    /// <summary>Remembers a click, before its target reacts to it.</summary>
    public void Click(SceneObject target, Vector2 position)
    {
        clicked = target;
        clickPosition = position;
        clickTime = Time.Real;
    }

    /// <summary>
    /// Whether a press came too soon to be meant for the element that it hit. A background that shares its touches with the world takes
    /// every press: what is there has been seen all along, and a gesture on it may follow a click at once.
    /// </summary>
    public bool IsTooSoon(RectTransform? hit, Vector2 position) =>
        hit is { Graphic.SharesTouches: false } && (IsSecondHalf(hit, position) || HasJustOpened(Canvas.Of(hit)));

    bool IsSecondHalf(RectTransform hit, Vector2 position) =>
        IsRecent(clickTime) && Picking.IsSameSpot(position, clickPosition) && !IsClicked(hit) && !IsClicked(Picking.Find(clickPosition));

    bool IsClicked(RectTransform? hit) => EventSystem.FindReceiver<IPointerClick>(hit) == clicked;

    bool HasJustOpened(Canvas? canvas) =>
        canvas != null && canvas.OpenedAt > restingSince && IsRecent(canvas.OpenedAt);

    /// <summary>
    /// Whether a press of this frame may have come within the reaction time. What a slow frame brings is seen only at its end, so a
    /// press that came meanwhile was never meant for it.
    /// </summary>
    static bool IsRecent(double time) => Time.PreviousReal - time < ReactionTime;
}

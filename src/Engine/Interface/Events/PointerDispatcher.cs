/*
 * Turns queued pointer reports into hover, press, click, drag and scroll events for interface
 * elements. Deliver runs in the input phase and takes the reports in order: each one first moves
 * its pointer, which repeats the hit test, updates the hover and continues a drag, and only then
 * presses, releases or scrolls. What a pointer is doing is kept in a Touch per pointer id, whose
 * targets are chosen at the press and forgotten at the release. The selected object is shared by
 * all pointers. Reflexes is kept informed of what lies under the pointer and can refuse a press as
 * too soon.
 */
namespace Engine.Interface;

/// <summary>Dispatches the pointer reports queued since the last frame as UI events.</summary>
sealed class PointerDispatcher
{
    /// <summary>The distance in canvas units that a pointer must move from its press to start a drag.</summary>
    const float DragThreshold = 10;

    /// <summary>
    /// By pointer id. An entry outlives the press, because the hover and the last position are
    /// needed between presses.
    /// </summary>
    readonly Dictionary<int, Touch> touches = [];
    bool enabled = true;

    /// <summary>
    /// Creating the dispatcher is what hooks it into the current world, so EventSystem.Start only
    /// has to read its value.
    /// </summary>
    public PointerDispatcher() => World.Current.At(FramePhase.Input, Deliver);

    public SceneObject? Selected { get; private set; }

    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value) return;
            enabled = value;
            // Enabling sends nothing; the hover comes back with the pointer's next report.
            if (value) return;
            foreach (var touch in touches.Values) Cancel(touch);
        }
    }

    public void Select(SceneObject? target, PointerEvent e)
    {
        if (target == Selected) return;
        var previous = Selected;
        // Set before the events, so that receivers already see the new selection and selecting the
        // same target again does nothing.
        Selected = target;
        EventSystem.Send<IDeselect>(previous, e, static (receiver, e) => receiver.OnDeselect(e));
        EventSystem.Send<ISelect>(target, e, static (receiver, e) => receiver.OnSelect(e));
    }

    /// <inheritdoc cref="EventSystem.Reveal"/>
    public void Reveal()
    {
        foreach (var touch in touches.Values) touch.Reflexes.Reveal();
    }

    void Deliver()
    {
        Keys.BeginFrame();
        // Elements may have moved or appeared under a resting pointer, so this looks again before
        // any new report is applied.
        foreach (var touch in touches.Values) touch.Reflexes.Watch(Picking.Find(touch.Event.Position));
        while (Pointers.TakeReport(out var report))
        {
            var pointer = Pointers.Get(report.Id);
            // Must be read before the report is applied: only the change from the old state tells
            // a press from a hold.
            bool wasHeld = pointer.IsHeld;
            pointer.Apply(report);
            if (!touches.TryGetValue(report.Id, out var touch)) touches[report.Id] = touch = new(report);
            // Must come before Press, which relies on the hit at the report's position.
            Move(touch, report);
            if (report.IsDown && !wasHeld) Press(touch, report);
            // Must be read before Release, which ends the drag and clears the flag.
            bool endsDrag = !report.IsDown && touch.Event.IsDragging;
            if (!report.IsDown && wasHeld) Release(touch);
            if (report.Scroll != default) Scroll(touch);
            // Changes only at a press or while the pointer is up, so a held pointer keeps the
            // answer from its press wherever it moves.
            if (!report.IsDown || !wasHeld)
                pointer.IsCaptured = (report.IsDown ? touch.HitAtPress : touch.Event.Hit) is { Graphic.SharesTouches: false };
            // What else a slow frame brought must wait, so that whatever follows the pointer sees it where the drag ended.
            if (endsDrag) break;
        }
    }

    void Scroll(Touch touch)
    {
        var e = touch.Event;
        EventSystem.Send<IScroll>(EventSystem.FindReceiver<IScroll>(e.Hit), e, static (receiver, e) => receiver.OnScroll(e));
        // Scrolling may have put another element under the pointer, so the hit test is repeated.
        touch.Reflexes.Reach(HitTest(touch));
    }

    void Move(Touch touch, in PointerReport report)
    {
        var e = touch.Event;
        e.Delta = report.Position - e.Position;
        e.Position = report.Position;
        e.Scroll = report.Scroll;
        touch.Reflexes.Move(HitTest(touch), e.Position);
        if (touch.DragTarget == null || e.Delta == default) return;

        if (!e.IsDragging && ExceedsDragThreshold(e))
        {
            e.IsDragging = true;
            e.Dragged = touch.DragTarget;
            // Dragging another object than the pressed one cancels the press, as a list does for its buttons.
            if (e.Pressed != touch.DragTarget) LiftPress(touch);
            EventSystem.Send<IBeginDrag>(e.Dragged, e, static (receiver, e) => receiver.OnBeginDrag(e));
        }
        // The report that begins a drag also sends the first drag event. Its Delta covers only the
        // latest movement, not the whole way from the press.
        if (e.IsDragging) EventSystem.Send<IDrag>(e.Dragged, e, static (receiver, e) => receiver.OnDrag(e));
    }

    void Press(Touch touch, in PointerReport report)
    {
        var e = touch.Event;
        e.PressPosition = report.Position;
        e.Button = report.Button;
        e.IsDragging = false;
        e.Delta = default;
        touch.HitAtPress = e.Hit;
        // Kept in the element's own space, so that the point follows the element if it moves
        // before the release.
        if (e.Hit != null) touch.LocalPointAtPress = e.Hit.ToLocal(e.WorldPosition);
        // While disabled, Hit is null, and going on would clear the selection.
        if (!enabled) return;
        var clickTarget = EventSystem.FindReceiver<IPointerClick>(e.Hit);
        touch.DragTarget = EventSystem.FindReceiver<IDrag>(e.Hit);
        // A drag may begin all the same: a list can be scrolled, whatever it has just moved under the pointer.
        if (clickTarget == null || !touch.Reflexes.IsTooSoon(clickTarget)) PressDown(touch, clickTarget);
        // Sent even if the press itself was refused as too soon.
        EventSystem.Send<IPressBeforeDrag>(touch.DragTarget, e, static (receiver, e) => receiver.OnPressBeforeDrag(e));
    }

    void PressDown(Touch touch, SceneObject? clickTarget)
    {
        var e = touch.Event;
        // Pressing where nothing can be selected clears the selection.
        Select(EventSystem.FindReceiver<ISelect>(e.Hit), e);
        touch.ClickTarget = clickTarget;
        // Without a receiver for the down event the click target counts as pressed, so it still
        // gets the up event.
        e.Pressed = EventSystem.FindReceiver<IPointerDown>(e.Hit) ?? clickTarget;
        EventSystem.Send<IPointerDown>(e.Pressed, e, static (receiver, e) => receiver.OnPointerDown(e));
    }

    void Release(Touch touch)
    {
        var e = touch.Event;
        var pressed = e.Pressed;
        var clicked = touch.ClickTarget;
        // Settled before any event is sent, because a receiver may move or hide elements, or
        // disable the event system and so clear the touch.
        bool isClick = clicked != null && IsStillOn(touch);
        e.Pressed = null;
        EventSystem.Send<IPointerUp>(pressed, e, static (receiver, e) => receiver.OnPointerUp(e));
        // Comes before EndDrag, so a click receiver can still see from IsDragging that the press
        // became a drag.
        if (isClick) EventSystem.Send<IPointerClick>(clicked, e, static (receiver, e) => receiver.OnPointerClick(e));
        EndDrag(touch);
        touch.Forget();
        touch.Reflexes.Watch(HitTest(touch));
    }

    /// <summary>
    /// Whether the pointer is still over the pressed element. If the element moved away under a resting pointer (a button that
    /// sinks or pulses), the originally pressed point counts, unless something now covers it.
    /// </summary>
    static bool IsStillOn(Touch touch)
    {
        var e = touch.Event;
        var hit = touch.HitAtPress;
        // Compares receivers rather than elements, so sliding from a button's label to its
        // background still clicks. The click target must not be null here, or two missing
        // receivers would match.
        if (EventSystem.FindReceiver<IPointerClick>(e.Hit) == touch.ClickTarget) return true;
        if (hit == null || !hit.SceneObject.IsActive || ExceedsDragThreshold(e)) return false;
        // Projects the pressed point to where the element is now. If a button sank by 5 units, the
        // point sank with it and still hits the button.
        var now = Canvas.CameraOf(hit).WorldToScreen(hit.ToWorld(touch.LocalPointAtPress));
        return EventSystem.FindReceiver<IPointerClick>(Picking.Find(new(now.X, now.Y))) == touch.ClickTarget;
    }

    /// <summary>
    /// Measured from the press, not along the path. At 2 pixels per unit a drag starts at 20
    /// pixels.
    /// </summary>
    static bool ExceedsDragThreshold(PointerEvent e) =>
        Vector2.Distance(e.Position, e.PressPosition) >= DragThreshold * Canvas.PixelsPerUnit;

    static void Cancel(Touch touch)
    {
        // Must come before Forget, which clears the pressed object without sending it an up event.
        LiftPress(touch);
        EndDrag(touch);
        touch.Forget();
        UpdateHover(touch, null);
    }

    static void LiftPress(Touch touch)
    {
        var pressed = touch.Event.Pressed;
        // Cleared before the event, so that a receiver which disables the event system doesn't
        // cause a second up event.
        touch.Event.Pressed = null;
        touch.ClickTarget = null;
        EventSystem.Send<IPointerUp>(pressed, touch.Event, static (receiver, e) => receiver.OnPointerUp(e));
    }

    static void EndDrag(Touch touch)
    {
        var e = touch.Event;
        // Sent while the event still names the dragged object; the drag state is cleared
        // afterwards.
        if (e.IsDragging) EventSystem.Send<IEndDrag>(e.Dragged, e, static (receiver, e) => receiver.OnEndDrag(e));
        e.IsDragging = false;
        e.Dragged = null;
    }

    /// <summary>Returns the element under the pointer, also while the event system is disabled.</summary>
    RectTransform? HitTest(Touch touch)
    {
        var e = touch.Event;
        var found = Picking.Find(e.Position);
        // With no hit while disabled, the hover empties, but the caller still gets the element for
        // Reflexes.
        e.Hit = enabled ? found : null;
        if (e.Hit is not null && Picking.TryGetLocal(e.Hit, e.Position, out var local)) e.WorldPosition = e.Hit.ToWorld(new(local, 0));
        UpdateHover(touch, e.Hit);
        return found;
    }

    /// <summary>Sends exit events and then enter events, each from the innermost element outwards.</summary>
    static void UpdateHover(Touch touch, Transform? now)
    {
        if (ReferenceEquals(touch.HoveredAt, now)) return;
        touch.HoveredAt = now;
        var previous = touch.Hovered;
        // The two lists swap roles at each change, which avoids allocating new ones.
        var next = touch.Spare;
        var e = touch.Event;
        next.Clear();
        for (var at = now; at != null; at = at.Parent) next.Add(at.SceneObject);
        touch.Hovered = next;
        touch.Spare = previous;
        // Common ancestors get neither event: moving from a label in a button to the panel around
        // it exits the label and the button, and the panel notices nothing.
        for (int i = 0; i < previous.Count; i++)
            if (!next.Contains(previous[i]))
                EventSystem.Send<IPointerExit>(previous[i], e, static (receiver, e) => receiver.OnPointerExit(e));
        for (int i = 0; i < next.Count; i++)
            if (!previous.Contains(next[i]))
                EventSystem.Send<IPointerEnter>(next[i], e, static (receiver, e) => receiver.OnPointerEnter(e));
    }

    /// <summary>The UI state of one pointer.</summary>
    sealed class Touch(in PointerReport first)
    {
        /// <summary>
        /// One event object serves the pointer throughout, so a receiver that keeps it will see its
        /// values change. Starting at the first report's position makes the first Delta zero.
        /// </summary>
        public readonly PointerEvent Event = new(first.Id) { Position = first.Position };
        public readonly Reflexes Reflexes = new();
        public List<SceneObject> Hovered = [], Spare = [];
        public Transform? HoveredAt;
        public SceneObject? ClickTarget, DragTarget;
        public RectTransform? HitAtPress;
        /// <summary>
        /// Meaningful only while HitAtPress is set.
        /// </summary>
        public Vector3 LocalPointAtPress;

        /// <summary>
        /// Sends no events and leaves hover and drag state alone, so the up and end-drag events
        /// must be sent first.
        /// </summary>
        public void Forget()
        {
            ClickTarget = null;
            DragTarget = null;
            HitAtPress = null;
            Event.Pressed = null;
        }
    }
}

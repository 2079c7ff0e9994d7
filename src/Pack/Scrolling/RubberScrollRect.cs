/*
 * Adds scroll bar visibility to the engine's scroll view. The lower-case properties pass straight
 * through to the base class, which keeps those settings; the visibility modes and spacings are
 * stored here. After the base class has done its own work for the late frame, OnLateFrame compares
 * the content with the view and switches each bar on or off. If a bar uses the expanding mode, it
 * then refits the view around the bars that are still active. Listeners added through
 * onValueChanged go directly to the view's Changed event.
 */
using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>
/// The engine's <see cref="ScrollView"/> with stiffer edges, and with a visibility mode for each scroll bar. The lower-case
/// properties are the pack's names for the engine's settings.
/// </summary>
public class RubberScrollRect : ScrollView, ILayoutSized
{
    /// <summary>
    /// The numbers matter: movementType casts them to and from ScrollLimit with no mapping, so a
    /// renumbered member would select another limit.
    /// </summary>
    public enum MovementType { Unrestricted = 0, Elastic = 1, Clamped = 2 }

    public enum ScrollbarVisibility { Permanent = 0, AutoHide = 1, AutoHideAndExpandViewport = 2 }

    const float DefaultRubberFactor = .1f;

    /// <summary>Content must be larger than the view by more than this to need scrolling.</summary>
    const float SizeTolerance = .01f;

    public RubberScrollRect()
    {
        RubberFactor = DefaultRubberFactor;
        HidesScrollbars = false;
    }

    public RectTransform? content { get => Content; set => Content = value; }

    public RectTransform? viewport { get => Viewport; set => Viewport = value; }

    public bool horizontal { get => Horizontal; set => Horizontal = value; }

    public bool vertical { get => Vertical; set => Vertical = value; }

    public MovementType movementType { get => (MovementType)Limit; set => Limit = (ScrollLimit)value; }

    public float elasticRubberFactor { get => RubberFactor; set => RubberFactor = value; }

    public float elasticity { get => Elasticity; set => Elasticity = value; }

    public bool inertia { get => Inertia; set => Inertia = value; }

    public float decelerationRate { get => DecelerationRate; set => DecelerationRate = value; }

    public float scrollSensitivity { get => ScrollSensitivity; set => ScrollSensitivity = value; }

    public Scrollbar? horizontalScrollbar { get => HorizontalScrollbar; set => HorizontalScrollbar = value; }

    public Scrollbar? verticalScrollbar { get => VerticalScrollbar; set => VerticalScrollbar = value; }

    [Authored] public ScrollbarVisibility horizontalScrollbarVisibility { get; set; }

    [Authored] public ScrollbarVisibility verticalScrollbarVisibility { get; set; }

    /// <summary>The gap between the bar and a viewport that expands, in canvas units.</summary>
    [Authored] public float horizontalScrollbarSpacing { get; set; }

    [Authored] public float verticalScrollbarSpacing { get; set; }

    /// <summary>
    /// Made on the first read and then kept. The wrapper stores no listeners itself, so it costs
    /// nothing until someone asks for it.
    /// </summary>
    public ScrollRectEvent onValueChanged => field ??= new(this);

    public Vector2 velocity { get => Velocity; set => Velocity = value; }

    public Vector2 normalizedPosition { get => NormalizedPosition; set => NormalizedPosition = value; }

    public float horizontalNormalizedPosition
    {
        get => NormalizedPosition.X;
        // Reads both axes, replaces one and writes both back. With a position of (.5, 1), setting
        // .25 here writes (.25, 1).
        set => NormalizedPosition = NormalizedPosition with { X = value };
    }

    public float verticalNormalizedPosition
    {
        get => NormalizedPosition.Y;
        set => NormalizedPosition = NormalizedPosition with { Y = value };
    }

    /// <summary>It asks a layout group for no size of its own.</summary>
    public LayoutSize GetLayoutSize(int axis) => default;

    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        // Without content there is nothing to measure, and with neither bar there is nothing to
        // switch; one bar is enough to go on.
        if (Content == null || HorizontalScrollbar == null && VerticalScrollbar == null) return;
        // Positive on an axis where the content is larger: content 500 high in a view 400 high
        // gives 100. The view is measured as the last pass left it, including any room already
        // given to a bar.
        var overflow = Content.BoundsIn(View).Size - View.Size;
        ShowBar(HorizontalScrollbar, horizontalScrollbarVisibility, Horizontal, overflow.X);
        ShowBar(VerticalScrollbar, verticalScrollbarVisibility, Vertical, overflow.Y);

        bool expandsDown = Expands(HorizontalScrollbar, horizontalScrollbarVisibility);
        bool expandsRight = Expands(VerticalScrollbar, verticalScrollbarVisibility);
        if (!expandsDown && !expandsRight) return;
        // Expands has ruled out a null bar. ActiveSelf is read after ShowBar, so it reflects this
        // frame's decision.
        bool isBottomTaken = expandsDown && HorizontalScrollbar!.SceneObject.ActiveSelf;
        bool isRightTaken = expandsRight && VerticalScrollbar!.SceneObject.ActiveSelf;
        // A vertical bar 20 wide with a spacing of 4 insets the right edge by 24. An inactive bar
        // gives 0, which returns its room to the view.
        View.Fill(0, 0, isRightTaken ? VerticalScrollbar!.Rect.Width + verticalScrollbarSpacing : 0,
            isBottomTaken ? HorizontalScrollbar!.Rect.Height + horizontalScrollbarSpacing : 0);
    }

    /// <summary>
    /// A permanent bar follows whether its axis may scroll and ignores the overflow. The other two
    /// modes follow the overflow alone, so an overflow of .01 or less hides the bar.
    /// </summary>
    static void ShowBar(Scrollbar? bar, ScrollbarVisibility visibility, bool isAxisEnabled, float overflow)
    {
        if (bar != null) bar.SceneObject.SetActive(visibility == ScrollbarVisibility.Permanent ? isAxisEnabled : overflow > SizeTolerance);
    }

    /// <summary>
    /// The bar and the view must both be direct children of this object, so that an inset of the
    /// view lines up with the bar.
    /// </summary>
    bool Expands(Scrollbar? bar, ScrollbarVisibility visibility) => visibility == ScrollbarVisibility.AutoHideAndExpandViewport
        && bar != null && bar.Transform.Parent == Transform && View.Parent == Transform;

    /// <summary>The listeners that get the normalised position after the content has moved.</summary>
    public sealed class ScrollRectEvent(ScrollView view)
    {
        public void AddListener(Action<Vector2> listener) => view.Changed += listener;

        /// <summary>
        /// Removal needs a delegate equal to the one added, so a caller that passes a lambda has to
        /// keep it.
        /// </summary>
        public void RemoveListener(Action<Vector2> listener) => view.Changed -= listener;
    }
}

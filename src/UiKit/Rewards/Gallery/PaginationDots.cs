using Engine;
using Engine.Interface;

namespace Modules.UiKit;

/// <summary>A page indicator: one dot for each page, and a marker that hops to the current one.</summary>
public sealed class PaginationDots : Component, IPointerClick
{
    [Authored] public RectTransform dotPrefab = null!;

    /// <summary>A child that the layout ignores.</summary>
    [Authored] public RectTransform activeDot = null!;

    /// <summary>Seconds of a hop.</summary>
    [Authored] public float dotMoveTime = .5f;

    readonly List<RectTransform> dotsPool = [];
    Sequence? sequence;

    /// <summary>Raised with the index of the dot that is nearest to a click: a mouse user expects that rather than a swipe.</summary>
    public event Action<int>? Clicked;

    public void Initialize(int count, int activeIndex)
    {
        while (dotsPool.Count < count) dotsPool.Add(Instantiate(dotPrefab, Transform));
        for (int i = 0; i < dotsPool.Count; i++) dotsPool[i].SceneObject.SetActive(i < count);
        activeDot.SiblingIndex = Transform.Children.Count - 1;
        Layout.Rebuild((RectTransform)Transform);
        if (activeIndex >= 0 && activeIndex < count) MoveMarkerTo(activeIndex);
    }

    /// <summary>An index without a dot is ignored.</summary>
    public void ChangeActiveIndex(int activeIndex)
    {
        if (activeIndex < 0 || activeIndex >= dotsPool.Count) return;
        sequence?.Kill();
        Tweens.Kill(activeDot);
        sequence = new Sequence().Unscaled().WithId(this)
            .Append(activeDot.ScaleTo(0, dotMoveTime / 2))
            .Call(() => MoveMarkerTo(activeIndex))
            .Append(activeDot.ScaleTo(1, dotMoveTime / 2));
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (!e.TryGetLocal((RectTransform)Transform, out var point)) return;
        var nearest = dotsPool.Where(static dot => dot.SceneObject.IsActive).MinBy(dot => MathF.Abs(dot.LocalPosition.X - point.X));
        if (nearest != null) Clicked?.Invoke(dotsPool.IndexOf(nearest));
    }

    void MoveMarkerTo(int index) => activeDot.LocalPosition = dotsPool[index].LocalPosition;
}

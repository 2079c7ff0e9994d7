using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Modules.UiKit;

/// <summary>A pager: a row of pages that follows a drag, and then glides to the next, the previous or the same page.</summary>
public sealed class HorizontalScroll : Component, IBeginDrag, IDrag, IEndDrag, IScroll
{
    /// <summary>The distance in canvas units that a drag must exceed to turn the page.</summary>
    [Authored] public float dragThreshold = 60;

    /// <summary>In canvas units a second.</summary>
    [Authored] public float scrollSpeed = 2400;

    /// <summary>The row, as wide as one page; its left padding moves the pages.</summary>
    [Authored] public HorizontalLayoutGroup viewport = null!;
    [Authored] public RectTransform pagePrefab = null!;
    [Authored] public PaginationDots paginationDots = null!;

    readonly List<RectTransform> pool = [];
    Canvas? uiRoot;
    int currentCount, currentIndex;
    bool isDragging;

    /// <summary>In screen pixels.</summary>
    float dragStartX;

    /// <summary>All pages that were ever created, hidden ones included.</summary>
    public IReadOnlyList<RectTransform> Childs => pool;

    public int CurrentIndex => currentIndex;

    int Inset
    {
        get => (int)viewport.Padding.Left;
        set
        {
            viewport.Padding = viewport.Padding with { Left = value };
            Layout.Rebuild(viewport.Rect);
        }
    }

    float RestingInset => viewport.Rect.Width * -currentIndex;

    /// <summary>Sets the number of pages, and shows the first.</summary>
    public void Initialize(int count)
    {
        currentCount = count;
        while (pool.Count < count) pool.Add(Instantiate(pagePrefab, viewport.Transform));
        for (int i = 0; i < pool.Count; i++)
        {
            pool[i].SceneObject.SetActive(i < count);
            pool[i].Size = viewport.Rect.Size;
        }
        DropPosition();
        paginationDots.Initialize(count, 0);
    }

    /// <summary>Glides to a page; the index is clamped.</summary>
    public void SetActiveIndex(int index)
    {
        currentIndex = Math.Clamp(index, 0, Math.Max(currentCount - 1, 0));
        paginationDots.ChangeActiveIndex(currentIndex);
    }

    public void OnBeginDrag(PointerEvent e)
    {
        isDragging = true;
        dragStartX = e.Position.X;
    }

    public void OnDrag(PointerEvent e) => Inset = (int)(DragDistance(e) + RestingInset);

    public void OnEndDrag(PointerEvent e)
    {
        isDragging = false;
        float distance = DragDistance(e);
        SetActiveIndex(MathF.Abs(distance) > dragThreshold ? currentIndex - MathF.Sign(distance) : currentIndex);
    }

    /// <summary>The mouse wheel turns one page at a time.</summary>
    public void OnScroll(PointerEvent e)
    {
        if (!isDragging && Inset == (int)RestingInset) SetActiveIndex(currentIndex - MathF.Sign(e.Scroll.X + e.Scroll.Y));
    }

    protected override void OnCreated() => paginationDots.Clicked += SetActiveIndex;

    protected override void OnDisabled() => isDragging = false;

    protected override void OnFrame()
    {
        int distance = (int)RestingInset - Inset;
        if (isDragging || distance == 0) return;
        int step = Math.Max(1, (int)(scrollSpeed * Time.UnscaledDelta));
        Inset += Math.Clamp(distance, -step, step);
    }

    void DropPosition()
    {
        Inset = 0;
        SetActiveIndex(0);
    }

    /// <summary>In canvas units, positive to the right.</summary>
    float DragDistance(PointerEvent e)
    {
        uiRoot ??= Canvas.Of(Transform)!.Root;
        return (e.Position.X - dragStartX) * uiRoot.Rect.Width / (uiRoot.FillsWindow ? Screen.WindowWidth : Screen.Width);
    }
}

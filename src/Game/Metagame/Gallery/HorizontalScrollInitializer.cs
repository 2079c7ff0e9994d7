using Engine;
using Modules.UiKit;

/// <summary>Fills a pager with closed tiles up to a minimum, so that a young collection looks as large as it will be.</summary>
public sealed class HorizontalScrollInitializer : Component
{
    const int PageSize = 9;

    [Authored] public int minItems;
    [Authored] public GalleryItem itemPrefab = null!;
    [Authored] public HorizontalScroll scroll = null!;

    readonly List<GalleryItem> fillers = [];

    /// <param name="items">The number of tiles that the pager holds already.</param>
    public void Init(int items)
    {
        if (items >= minItems) return;
        int pages = (minItems + PageSize - 1) / PageSize;
        scroll.Initialize(pages);
        for (int index = items; index < pages * PageSize; index++)
        {
            var filler = Instantiate(itemPrefab, scroll.Childs[index / PageSize]);
            filler.Initialize(new(), null, null);
            fillers.Add(filler);
        }
    }

    protected override void OnDisabled()
    {
        foreach (var filler in fillers) Destroy(filler.SceneObject);
        fillers.Clear();
    }
}

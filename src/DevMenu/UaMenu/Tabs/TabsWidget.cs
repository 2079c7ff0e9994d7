using Engine;
using Engine.Rendering;

namespace UaMenu.V2.Tabs;

/// <summary>The tab strip and its pages. Every AddTab returns the new page's index and brings the first page to the front.</summary>
public sealed class TabsWidget : Component
{
    [Authored] public TabPanel tabPrefab = null!;
    [Authored] public Tab tabHeaderPrefab = null!;

    /// <summary>The parents of the pages and of the headers.</summary>
    [Authored] public Transform container = null!, tabsContainer = null!;
    [Authored] public Sprite[] icons = [];

    readonly List<Tab> tabs = [];
    readonly List<TabPanel> tabsContainers = [];
    int selectedTab = -1;

    /// <summary>Raised with the page's index at every selection, also of the page that was selected already.</summary>
    public event Action<int>? OnTabChanged;

    /// <summary>-1 while there are no pages. Setting an index without a page does nothing.</summary>
    public int SelectedTab { get => selectedTab; set => SelectTab(value); }

    public int Count => tabs.Count;

    public int AddTab(TabIcon icon) => AddTab(icon.ToString().ToLowerInvariant());

    /// <summary>An unknown name gives a tab without an icon.</summary>
    public int AddTab(string spriteName) => AddTab(Array.Find(icons, icon => icon.Name == spriteName));

    /// <summary>An index outside <see cref="icons"/> gives a tab without an icon.</summary>
    public int AddTab(int tabIconIndex = -1) => AddTab(icons.ElementAtOrDefault(tabIconIndex));

    public int AddTab(Sprite? tabImage)
    {
        var header = Instantiate(tabHeaderPrefab, tabsContainer);
        header.OnTabClicked += clicked => SelectTab(tabs.IndexOf(clicked));
        header.SetIcon(tabImage);
        tabs.Add(header);
        tabsContainers.Add(Instantiate(tabPrefab, container, prepare: page => page.SceneObject.SetActive(false)));
        SelectTab(0);
        return tabsContainers.Count - 1;
    }

    /// <summary>The parent of a page's widgets. An index without a page means the first one, which is added if there is none.</summary>
    public Transform GetTabContainer(int index)
    {
        if (tabsContainers.Count == 0) AddTab();
        return tabsContainers[HasPage(index) ? index : 0].Container;
    }

    bool HasPage(int index) => index >= 0 && index < tabsContainers.Count;

    void SelectTab(int index)
    {
        if (!HasPage(index)) return;
        for (int i = 0; i < tabs.Count; i++)
        {
            tabsContainers[i].SceneObject.SetActive(i == index);
            tabs[i].ActiveTab = i == index;
        }
        selectedTab = index;
        OnTabChanged?.Invoke(index);
    }
}

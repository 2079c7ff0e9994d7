using Engine;

namespace UaMenu.V2.Tabs;

/// <summary>A page of the menu.</summary>
public sealed class TabPanel : Component
{
    [Authored] public Transform container = null!;

    /// <summary>The parent of the page's widgets.</summary>
    public Transform Container => container;
}

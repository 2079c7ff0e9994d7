/*
 * Builds the menu's object trees in code. Menu makes the canvas, a rectangle kept in the safe area
 * and the panel in it, then hands the parts to DevContent; Tabs and Popup supply the tab strip and
 * the message window. Header and Page build the prefabs which Tabs loads by name through Assets,
 * so those names have to be registered before Menu runs.
 */
using DevMenu.Controls;
using Engine;
using Engine.Interface;
using UaMenu.V2.Tabs;

namespace UaMenu.V2;

/// <summary>Builds the frame of the UA menu: its panel, tab strip, pages and popup.</summary>
static class MenuTemplate
{
    const float TabWidth = 96, TabsShare = .9f, PopupWidth = 560, MessageHeight = 110, ShadeAlpha = .6f;

    static readonly string[] gameIcons = ["max", "gameplay", "level_chain"];

    public static DevContent Menu()
    {
        var canvas = Canvas.Make(DevContent.TemplateName, Theme.CanvasOrder);
        var safeArea = RectTransform.Make("Safe Area", canvas.Transform).Fill();
        safeArea.AddComponent<SafeArea>();
        var panel = safeArea.ResizablePanel("Menu");
        var bar = panel.Transform.Strip("Tabs", height: Theme.BarHeight);
        return canvas.AddComponent<DevContent>(menu =>
        {
            menu.menuObject = panel;
            menu.tabsBackground = bar.Box(Theme.Field, 0);
            menu.tabs = Tabs(bar, panel.Transform.PanelBody());
            menu.closeButton = bar.CloseButton();
            // The popup hangs on the canvas and not on the safe area, so its shade can cover the
            // whole screen.
            menu.popup = Popup(canvas.Transform);
        });
    }

    public static Tab Header()
    {
        var header = RectTransform.Make("Tab");
        header.AddComponent<LayoutElement>(element => element.PreferredWidth = TabWidth);
        var inactive = RectTransform.Make("Inactive", header).Fill();
        var active = RectTransform.Make("Active", header).Fill();
        active.Box(Theme.Accent);
        return header.AddComponent<Tab>(tab =>
        {
            tab.button = header.BlankButton(Theme.Heading);
            tab.activeState = active.SceneObject;
            tab.inactiveState = inactive.SceneObject;
            // Tab.SetIcon gives both images the same sprite and enables them again, so a tab
            // without a sprite keeps both switched off.
            tab.icons = [active.Icon(null), inactive.Icon(null)];
            // An image without a sprite would be a white square.
            foreach (var icon in tab.icons) icon.Enabled = false;
        });
    }

    public static TabPanel Page()
    {
        var page = RectTransform.Make("Page").Fill();
        return page.AddComponent<TabPanel>(panel => panel.container = page.Scrolling());
    }

    static TabsWidget Tabs(RectTransform bar, RectTransform pages)
    {
        // The headers end at .9 of the bar, which leaves the last tenth free of them.
        var headers = bar.Cell("Headers", 0, TabsShare);
        headers.AddComponent<HorizontalLayoutGroup>(layout =>
        {
            layout.Spacing = Theme.Gap;
            layout.SizesWidth = true;
            layout.SizesHeight = true;
            layout.SpreadsHeight = true;
        });
        return bar.AddComponent<TabsWidget>(tabs =>
        {
            tabs.tabsContainer = headers;
            tabs.container = pages;
            tabs.tabHeaderPrefab = Assets.Load<Tab>(UaMenuContent.TabHeader)!;
            tabs.tabPrefab = Assets.Load<TabPanel>(UaMenuContent.TabPage)!;
            // The enum's names come first and in the order of their values, so a TabIcon's number
            // is also its index here: Cart is 0 and Wrench 9. The game's icons follow, with "max"
            // at 10 and "level_chain" at 12.
            tabs.icons = [.. Enum.GetNames<TabIcon>().Select(name => name.ToLowerInvariant()).Concat(gameIcons).Select(Forms.LoadIcon)];
        });
    }

    static Popup Popup(Transform canvas)
    {
        var shade = RectTransform.Make("Popup", canvas).Fill();
        shade.Box(Color.Black.WithAlpha(ShadeAlpha), 0).Bleeds = true;
        shade.SceneObject.SetActive(false);
        var window = Forms.Column("Window", shade, new(Theme.Padding), fitsHeight: true);
        window.Width = PopupWidth;
        window.Box(Theme.Panel);
        // The component sits on the shade itself, so Show and Hide switch the shade and the window
        // together.
        return shade.AddComponent<Popup>(popup =>
        {
            popup.text = Forms.Row("Message", window, MessageHeight, Color.Clear).Caption(to: 1);
            popup.text.Align = Align.Center;
            popup.dontShowTumbler = WidgetTemplates.Tumbler(window);
            popup.closeButton = Forms.Row("Close", window, color: Color.Clear).Cell("Button", 0).TextButton("OK");
        });
    }
}

using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace DevMenu.Controls;

/// <summary>Builds the layout of the developer tools: panels, scrolling pages, rows and their cells.</summary>
static class Forms
{
    const float ScrollbarWidth = 10, WheelSensitivity = 2, GripWidth = 90, GripThickness = 6, HandleHeight = 26;

    /// <summary>A column whose children get its width and the height they ask for.</summary>
    public static RectTransform Column(string name, Transform? parent = null, Margins padding = default, bool fitsHeight = false)
    {
        var column = RectTransform.Make(name, parent);
        column.AddComponent<VerticalLayoutGroup>(layout =>
        {
            layout.Spacing = Theme.Gap;
            layout.Padding = padding;
            layout.SizesWidth = true;
            layout.SizesHeight = true;
            layout.SpreadsWidth = true;
            layout.FitsHeight = fitsHeight;
        });
        return column;
    }

    /// <summary>A column for the rows that belong to the row above it.</summary>
    public static RectTransform Indented(string name, Transform parent) => Column(name, parent, new(2 * Theme.Padding, 0, 0, 0));

    /// <summary>A row of a column. It has a background of its own, so that it stays readable on a transparent menu.</summary>
    public static RectTransform Row(string name, Transform? parent = null, float height = Theme.RowHeight, Color? color = null)
    {
        var row = RectTransform.Make(name, parent);
        row.Box(color ?? Theme.Row);
        row.AddComponent<LayoutElement>(element => element.MinHeight = height);
        return row;
    }

    /// <summary>A strip across its parent, at a distance from the top.</summary>
    public static RectTransform Strip(this Transform parent, string name, float top = 0, float height = Theme.RowHeight)
    {
        var strip = RectTransform.Make(name, parent).Anchor(Anchors.TopLeft, Anchors.TopRight, Anchors.Top);
        strip.SizeDelta = new(0, height);
        strip.AnchoredPosition = new(0, -top);
        return strip;
    }

    /// <summary>The part of a row between two shares of its width; by default, what the caption leaves.</summary>
    public static RectTransform Cell(this Transform row, string name, float from = Theme.CaptionShare, float to = 1) =>
        RectTransform.Make(name, row).Fill(Theme.Gap).Anchor(new(from, 0), new(to, 1));

    /// <summary>The caption at the left of a row. It wraps, and has an outline effect.</summary>
    public static Label Caption(this Transform row, string text = "", float to = Theme.CaptionShare)
    {
        var area = RectTransform.Make("Caption", row).Fill(Theme.Padding, 0, Theme.Gap, 0).Anchor(Vector2.Zero, new(to, 1));
        var caption = area.Text(text, Align.Left);
        caption.Wraps = true;
        caption.AddComponent<TextOutline>();
        return caption;
    }

    /// <summary>A row that heads the rows below it.</summary>
    public static Label Heading(string name, Transform? parent = null)
    {
        var caption = Row(name, parent, color: Theme.Heading).Caption(to: 1);
        caption.Style = Theme.Title;
        return caption;
    }

    public static Label Text(this RectTransform area, string text = "", Align align = Align.Center, TextStyle? style = null) =>
        area.AddComponent<Label>(label =>
        {
            label.Style = style ?? Theme.Text;
            label.Text = text;
            label.Align = align;
            label.IsPlain = true;
            label.IsHitTestable = false;
        });

    public static Image Box(this RectTransform area, Color color, float radius = Theme.Radius) => area.AddComponent<Image>(image =>
    {
        image.Color = color;
        image.Radius = radius;
    });

    /// <summary>An icon in the middle of its parent; a null name leaves the sprite to be set later.</summary>
    public static Image Icon(this Transform parent, string? name) =>
        RectTransform.Make("Icon", parent).At(Anchors.Center, 0, 0, Theme.IconSize, Theme.IconSize).AddComponent<Image>(image =>
        {
            image.Sprite = name == null ? null : LoadIcon(name);
            image.IsHitTestable = false;
        });

    public static Sprite LoadIcon(string name) =>
        Assets.Load<Sprite>($"DevIcons/{name}") ?? throw new ArgumentException($"There is no icon \"DevIcons/{name}\".");

    /// <summary>Makes a rectangle scroll vertically, and returns the column that holds its content.</summary>
    public static RectTransform Scrolling(this RectTransform page)
    {
        page.Box(Color.Clear);
        page.AddComponent<RectMask>();
        var content = Column("Content", page, new(Theme.Gap, Theme.Gap, ScrollbarWidth + 2 * Theme.Gap, Theme.Gap), fitsHeight: true);
        content.Anchor(Anchors.TopLeft, Anchors.TopRight, Anchors.Top).SizeDelta = Vector2.Zero;

        var track = RectTransform.Make("Scrollbar", page).Anchor(Anchors.BottomRight, Anchors.TopRight, Anchors.Right);
        track.SizeDelta = new(ScrollbarWidth, -2 * Theme.Gap);
        track.AnchoredPosition = new(-Theme.Gap, 0);
        track.Box(Theme.Row);
        var thumb = RectTransform.Make("Thumb", track).Fill().Box(Theme.Muted);
        page.AddComponent<ScrollView>(view =>
        {
            view.Content = content;
            view.Horizontal = false;
            view.Limit = ScrollLimit.Clamped;
            view.Inertia = false;
            view.ScrollSensitivity = WheelSensitivity;
            view.VerticalScrollbar = track.AddComponent<Scrollbar>(bar =>
            {
                bar.IsVertical = true;
                bar.Handle = thumb.Rect;
            });
        });
        return content;
    }

    /// <summary>An inactive panel that hangs from the top of its parent, with a handle that moves its lower edge.</summary>
    public static Image ResizablePanel(this Transform parent, string name)
    {
        const float lowerEdge = .5f;
        var panel = RectTransform.Make(name, parent).Fill().Anchor(new(0, lowerEdge), Vector2.One);
        var handle = RectTransform.Make("Resize Handle", panel).Anchor(Anchors.BottomLeft, Anchors.BottomRight, Anchors.Bottom);
        handle.SizeDelta = new(0, HandleHeight);
        handle.Box(Theme.Heading, 0);
        handle.AddComponent<AnchorResizeHandle>(resize => resize.RectTransform = panel);
        RectTransform.Make("Grip", handle).At(Anchors.Center, 0, 0, GripWidth, GripThickness).Box(Theme.Muted, GripThickness / 2);
        panel.SceneObject.SetActive(false);
        return panel.Box(Theme.Panel, 0);
    }

    /// <summary>What a <see cref="ResizablePanel"/> leaves between its top bar and its handle.</summary>
    public static RectTransform PanelBody(this Transform panel) =>
        RectTransform.Make("Body", panel).Fill(0, Theme.BarHeight, 0, HandleHeight);

    public static RectTransform TitleBar(this Transform panel, string title)
    {
        var bar = panel.Strip("Title", height: Theme.BarHeight);
        bar.Box(Theme.Heading, 0);
        bar.Caption(title);
        return bar;
    }

    /// <summary>The close button at the right end of a panel's top bar.</summary>
    public static Button CloseButton(this Transform bar)
    {
        const float from = .9f;
        return bar.Cell("Close", from).IconButton("cross");
    }
}

using Art.Controls;
using Art.Events;
using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The fixed header over the season's track: title, main reward, countdown, and the bar of points.</summary>
public sealed class SeasonHeaderLayout
{
    /// <summary>In canvas units. The track and the rays end <see cref="BarOverlap"/> short of it, hidden behind the bar.</summary>
    public const float Height = 388, BarOverlap = 20;

    const float WoodsBottom = 54, PreviewX = 150, PreviewY = SeasonBarLayout.Height - Height - 2, RaysSize = 520, RaysY = -210;
    const float TitleWidth = 500;
    const float NameplateWidth = 420, NameplateHeight = 68, NameplateX = -240, NameplateY = -166, TimerWidth = 190, TimerY = -246;

    internal SeasonHeaderLayout(Transform screen)
    {
        const float InfoSize = TopBar.ButtonSize;
        var root = Kit.Group(screen, "Head").StretchAlong(Anchors.Top, Height);
        // The bar hides the treetops that hang below this backdrop's edge.
        Kit.Backdrop(root, SeasonPanels.Woods).Rect.Fill(0, 0, 0, WoodsBottom);
        var mask = Kit.Group(root, "Window").Fill(0, 0, 0, BarOverlap);
        mask.AddComponent<RectMask>(created => created.Bleeds = true);
        Kit.Rays(mask, RaysSize).Rect.At(Anchors.TopLeft, PreviewX, RaysY);
        PreviewRoot = Kit.Group(root, "Main Reward").At(Anchors.TopLeft, PreviewX, PreviewY);

        Title = Kit.Text(root, "", TextStyles.Title.At(FontSizes.DisplayMedium) with { Arch = .26f }, TitleWidth);
        Title.Rect.At(Anchors.Top, 0, TopBar.Y);
        Info = Kit.Button(root, "?", Tone.Water, InfoSize, InfoSize, FontSizes.XXLarge);
        Info.GetComponent<BlockFace>()!.Radius = InfoSize / 2;
        Info.Rect.At(Anchors.TopLeft, TopBar.ButtonInset, TopBar.Y);
        Close = Booth.CloseButton(root);
        Nameplate = Kit.Sign(root, "", NameplateWidth, NameplateHeight);
        Nameplate.SignRoot().At(Anchors.TopRight, NameplateX, NameplateY);
        Timer = new(root, TimerWidth);
        Timer.Root.At(Anchors.TopRight, NameplateX, TimerY);

        AddColumnTab(root, "FREE", Tone.Water, -SeasonLayout.ColumnX);
        AddColumnTab(root, "PASS", Tone.Gold, SeasonLayout.ColumnX);
        Bar = new(root);
    }

    public Label Title { get; }
    public Label Nameplate { get; }
    public Button Info { get; }
    public Button Close { get; }
    public TimerLayout Timer { get; }
    public SeasonBarLayout Bar { get; }

    /// <summary>For a model that stands on the bar: about 190 units high, sorted at <see cref="SortingOrders.HeaderModels"/>.</summary>
    public RectTransform PreviewRoot { get; }

    /// <summary>The name of a column, which hangs below the bar.</summary>
    static void AddColumnTab(RectTransform root, string name, Tone tone, float x)
    {
        const float Width = 140, TabHeight = 64, Radius = 18, Y = -8, TextWidth = 120, TextY = -10;
        var tab = Booth.Painted(root, name, paint => Bevel.Draw(paint, paint.Area, Radius, tone, lip: 6), Width, TabHeight);
        tab.At(Anchors.Bottom, x, Y);
        Kit.Text(tab, name, TextStyles.Button.At(FontSizes.Medium), TextWidth).Rect.At(Anchors.Center, 0, TextY);
    }
}

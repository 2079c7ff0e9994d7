using Art.Controls;
using Art.Events;
using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>
/// The season's screen: a fixed header over a scrolling track that is climbed from the bottom. The screen fills the track's three
/// columns with cells and badges.
/// </summary>
public sealed class SeasonLayout
{
    public const float RowHeight = 216, ColumnWidth = 224;

    /// <summary>The distance of the two reward columns from the centre.</summary>
    public const float ColumnX = 208;

    /// <summary>The ground below the first level.</summary>
    public const float MeadowHeight = 86;

    /// <summary>The first row's lower edge lies a little inside the meadow, so that its beam rests on the grass.</summary>
    const float TrackY = MeadowHeight - 14;

    const float GrandHeight = 380;

    public SeasonLayout(Transform screen)
    {
        Kit.Backdrop(screen, SeasonPanels.Skies);
        Viewport = Kit.Group(screen, "Track").Fill(0, SeasonHeaderLayout.Height - SeasonHeaderLayout.BarOverlap, 0, 0);
        Viewport.AddComponent<RectMask>(mask => mask.Bleeds = true);
        Viewport.AddHitArea();
        Content = Kit.Group(Viewport, "Content").StretchAlong(Anchors.Bottom, 0);
        var background = AddLayer("Behind", TrackY - UiSeasonEventScreen.LockLineTopOffset);
        var track = AddLayer("Levels", TrackY);
        var meadow = Booth.Painted(Content, "Meadow", SeasonPanels.Meadow, 0, 0).StretchAlong(Anchors.Bottom, MeadowHeight);
        meadow.GetComponent<Surface>()!.Bleeds = true;
        var foreground = AddLayer("Before", TrackY - UiSeasonEventScreen.LockLineTopOffset);

        Levels = AddColumn(track, "Badges", 0);
        Free = AddColumn(track, "Free", -ColumnX);
        Pass = AddColumn(track, "Pass", ColumnX);
        // Anchored to the top of the badges' column, however many there are.
        Grand = Kit.Group(Levels, "Grand", Canvas.Width, GrandHeight);
        Grand.AddComponent<LayoutElement>(element => element.IsIgnored = true);
        Grand.Pivot = Anchors.Bottom;
        Grand.At(Anchors.Top, 0, 0);
        LockLine = new(background, foreground);

        Header = new(SortingOrders.AddCanvas(screen, "Head", SortingOrders.Header));
        Dimmer = LayoutParts.TutorialDimmer(screen);
        WorldCover.AddWithLight(screen);
    }

    public RectTransform Viewport { get; }
    public RectTransform Content { get; }

    public RectTransform Free { get; }
    public RectTransform Levels { get; }
    public RectTransform Pass { get; }

    /// <summary>The parent of the main reward and the bonus, of which one is active.</summary>
    public RectTransform Grand { get; }

    public LockLineLayout LockLine { get; }
    public SeasonHeaderLayout Header { get; }
    public Image Dimmer { get; }

    static RectTransform AddColumn(RectTransform track, string name, float x)
    {
        var column = Kit.Group(track, name, ColumnWidth, 0);
        column.Pivot = Anchors.Bottom;
        column.At(Anchors.Bottom, x, 0);
        column.AddComponent<VerticalLayoutGroup>(group =>
        {
            group.FitsHeight = true;
            group.Alignment = Anchors.Center;
        });
        return column;
    }

    RectTransform AddLayer(string name, float y)
    {
        var layer = Kit.Group(Content, name).StretchAlong(Anchors.Bottom, 0);
        layer.AnchoredPosition = new(0, y);
        return layer;
    }
}

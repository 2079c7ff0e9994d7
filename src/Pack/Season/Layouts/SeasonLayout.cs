using Art.Controls;
using Art.Events;
using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>
/// The season: a fixed head over a track that is climbed from below. Cells and badges go into its columns, the first one last.
/// </summary>
public sealed class SeasonLayout
{
    /// <summary>The height of a level, and how far the first one lies over the lock line's zero.</summary>
    public const float Row = 216, FirstRow = 27;

    /// <summary>The ground below the first level.</summary>
    public const float MeadowHeight = 86;

    const float ColumnX = 208;

    public SeasonLayout(Transform screen)
    {
        Kit.Backdrop(screen, SeasonPanels.Skies);
        View = Kit.Group(screen, "Track").Fill(0, SeasonHeadLayout.Height - 20, 0, 0);
        View.AddComponent<RectMask>();
        View.AddComponent<Image>(image => image.Color = Color.Clear);
        Content = Kit.Group(View, "Content").Along(Anchors.Bottom, 0);
        var behind = Kit.Group(Content, "Behind").Along(Anchors.Bottom, 0);
        var track = Kit.Group(Content, "Levels").Along(Anchors.Bottom, 0);
        Fittings.Plate(Content, SeasonPanels.Meadow, 0, 0, "Meadow").Along(Anchors.Bottom, MeadowHeight);
        var before = Kit.Group(Content, "Before").Along(Anchors.Bottom, 0);
        behind.AnchoredPosition = before.AnchoredPosition = new(0, MeadowHeight - 14 - FirstRow);
        track.AnchoredPosition = behind.AnchoredPosition + new Vector2(0, FirstRow);

        Levels = AddColumn(track, "Badges", 0);
        Free = AddColumn(track, "Free", -ColumnX);
        Pass = AddColumn(track, "Pass", ColumnX);
        // On top of the badges, however many there are.
        Grand = Kit.Group(Levels, "Grand", Canvas.Width, 380);
        Grand.AddComponent<LayoutElement>(element => element.IsIgnored = true);
        Grand.Pivot = Anchors.Bottom;
        Grand.At(Anchors.Top, 0, 0);
        LockLine = new(behind, before);

        Head = new(Layering.Sheet(screen, "Head", Layering.Header));
        Fade = Fittings.Veil(screen);
        WorldCover.AddWithLight(screen);
    }

    /// <summary>The window of the scroll view, and what moves behind it.</summary>
    public RectTransform View { get; }
    public RectTransform Content { get; }

    public RectTransform Free { get; }
    public RectTransform Levels { get; }
    public RectTransform Pass { get; }

    /// <summary>For the main reward and the bonus, of which one shows.</summary>
    public RectTransform Grand { get; }

    public LockLineLayout LockLine { get; }
    public SeasonHeadLayout Head { get; }
    public Image Fade { get; }

    static RectTransform AddColumn(RectTransform track, string name, float x)
    {
        var column = Kit.Group(track, name, 224, 0);
        column.Pivot = Anchors.Bottom;
        column.At(Anchors.Bottom, x, 0);
        column.AddComponent<VerticalLayoutGroup>(group =>
        {
            group.FitsHeight = true;
            group.Alignment = Anchors.Center;
        });
        return column;
    }
}

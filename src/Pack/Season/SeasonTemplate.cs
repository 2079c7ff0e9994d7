using Art.Controls;
using Art.Events;
using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>
/// The template of the season's screen: a fixed header over a scrolling track that is climbed from the bottom. The screen fills the
/// track's three columns with cells and badges.
/// </summary>
static class SeasonTemplate
{
    public const float RowHeight = 216, ColumnWidth = 224;

    /// <summary>The distance of the two reward columns from the centre.</summary>
    public const float ColumnX = 208;

    /// <summary>The ground below the first level.</summary>
    const float MeadowHeight = 86;

    public static void Build(UiSeasonEventScreen screen)
    {
        const float FadeSeconds = .25f;
        Kit.Backdrop(screen.Transform, SeasonPanels.Skies);
        AddTrack(screen, AddScrollView(screen));
        SeasonHeaderTemplate.AddTo(screen);
        screen.fadeImage = LayoutParts.TutorialDimmer(screen.Transform);
        screen.fadeAnimation = TweenPresets.Factor(FadeSeconds, to: LayoutParts.DimmerAlpha);
        WorldCover.AddWithLight(screen.Transform);
        screen.rewardSimpleElementPrefab = Assets.Load<UiSeasonEventRewardElement>(SeasonContent.SimpleCell)!;
        screen.rewardPassElementPrefab = Assets.Load<UiSeasonEventRewardElement>(SeasonContent.PassCell)!;
        screen.rewardMainElementPrefab = Assets.Load<UiSeasonEventRewardElement>(SeasonContent.MainCell)!;
        screen.rewardBonusElementPrefab = Assets.Load<UiSeasonEventRewardElement>(SeasonContent.BonusCell)!;
        screen.levelElementPrefab = Assets.Load<UiSeasonEventLevelElement>(SeasonContent.LevelBadge)!;
    }

    /// <returns>The content that scrolls.</returns>
    static RectTransform AddScrollView(UiSeasonEventScreen screen)
    {
        var viewport = Kit.Group(screen.Transform, "Track").Fill(0, SeasonHeaderTemplate.Height - SeasonHeaderTemplate.BarOverlap, 0, 0);
        viewport.AddComponent<RectMask>(mask => mask.Bleeds = true);
        viewport.AddHitArea();
        var content = Kit.Group(viewport, "Content").StretchAlong(Anchors.Bottom, 0);
        screen.scrollRect = viewport.AddComponent<RubberScrollRect>(view =>
        {
            view.Content = content;
            view.Horizontal = false;
            view.ScrollSensitivity = 2;
        });
        screen.scrollEventTriggers = viewport.AddComponent<EventTrigger>(static trigger =>
            trigger.Kinds = [EventKind.BeginDrag, EventKind.Drag, EventKind.EndDrag]);
        return content;
    }

    static void AddTrack(UiSeasonEventScreen screen, RectTransform content)
    {
        // The first row's lower edge lies a little inside the meadow, so that its beam rests on the grass.
        const float Y = MeadowHeight - 14, LockLineY = Y - UiSeasonEventScreen.LockLineTopOffset, GrandHeight = 380;
        var background = AddLayer("Behind", LockLineY);
        var track = AddLayer("Levels", Y);
        var meadow = Booth.Painted(content, "Meadow", SeasonPanels.Meadow, 0, 0).StretchAlong(Anchors.Bottom, MeadowHeight);
        meadow.GetComponent<Surface>()!.Bleeds = true;
        screen.groundHeight = MeadowHeight;
        screen.uiSeasonEventLockLine = LockLineTemplate.Add(background, AddLayer("Before", LockLineY));

        screen.centralLineLayout = AddColumn(track, "Badges", 0);
        screen.levelElementsRoot = screen.centralLineLayout.Rect;
        screen.simpleElementsRoot = AddColumn(track, "Free", -ColumnX).Rect;
        screen.passElementsRoot = AddColumn(track, "Pass", ColumnX).Rect;

        // Anchored to the top of the badges' column, however many there are.
        var grand = Kit.Group(screen.levelElementsRoot, "Grand", Canvas.Width, GrandHeight);
        grand.AddComponent<LayoutElement>(element => element.IsIgnored = true);
        grand.Pivot = Anchors.Bottom;
        screen.bonusRewardElementRoot = grand.At(Anchors.Top, 0, 0);

        RectTransform AddLayer(string name, float y)
        {
            var layer = Kit.Group(content, name).StretchAlong(Anchors.Bottom, 0);
            layer.AnchoredPosition = new(0, y);
            return layer;
        }
    }

    static VerticalLayoutGroup AddColumn(RectTransform track, string name, float x)
    {
        var column = Kit.Group(track, name, ColumnWidth, 0);
        column.Pivot = Anchors.Bottom;
        return column.At(Anchors.Bottom, x, 0).AddComponent<VerticalLayoutGroup>(group =>
        {
            group.FitsHeight = true;
            group.Alignment = Anchors.Center;
        });
    }
}

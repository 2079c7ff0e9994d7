using Art.Controls;
using Art.Events;
using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The templates of the season: its track, its announcement, its explanation, and its main rewards for the header.</summary>
public sealed class SeasonContent : ContentModule
{
    /// <summary>Templates for <see cref="ISeasonEventSettings.MainRewardPreview"/>.</summary>
    public const string PetPreview = "Pack/Season/PetPreview", GemsPreview = "Pack/Season/GemsPreview";

    const string LevelBadge = "Pack/Season/LevelBadge";
    const float PetSize = 156, GemsSize = 230, GemsRise = 100;
    const float FadeSeconds = .25f, FillSeconds = .45f, TrailSeconds = .32f, LineSeconds = .5f;

    static SeasonEventStateData.LevelElement[] LevelStyles => Array.ConvertAll(SeasonPanels.Badges, static badge =>
        new SeasonEventStateData.LevelElement
        {
            minIndexForSprite = badge.From,
            sprite = EventSprites.Of(badge.Picture),
            outlineColor = badge.Edge,
        });

    public override void Register()
    {
        UiItemTemplate.RegisterScreen<UiSeasonEventScreen>(UiScreenType.SeasonEvent, BuildScreen);
        UiItemTemplate.RegisterScreen<SeasonEventPreviewScreen>(UiScreenType.SeasonPreview, BuildPreview);
        UiItemTemplate.RegisterWindow<InfoPopup>(
            UiPopupType.Info, SeasonInfoLayout.Title, SeasonInfoLayout.Width, SeasonInfoLayout.Height, hasClose: true, BuildInfo);
        Assets.Register(LevelBadge, BuildBadge);
        Assets.Register(PetPreview, static root => Beaver.Make(root.Transform, PetSize).SortedAt(SortingOrders.HeaderModels));
        Assets.Register(GemsPreview, static () =>
        {
            var root = Kit.Group(null, "Gems");
            EventSprites.Add(root, "gem-heap").Rect.At(Anchors.Center, 0, GemsRise, GemsSize, GemsSize);
            return root.SceneObject;
        });
    }

    static void BuildScreen(UiSeasonEventScreen screen)
    {
        var layout = new SeasonLayout(screen.Transform);
        var header = layout.Header;
        screen.closeButton = header.Close;
        screen.infoButton = header.Info;
        screen.uiSeasonEventBar = AddBar(header.Bar);
        screen.title = header.Title;
        screen.nameplate = header.Nameplate;
        screen.mainRewardPreviewRoot = header.PreviewRoot;
        screen.scrollRect = layout.Viewport.AddComponent<RubberScrollRect>(view =>
        {
            view.Content = layout.Content;
            view.Horizontal = false;
            view.ScrollSensitivity = 2;
        });
        screen.scrollEventTriggers = layout.Viewport.AddComponent<EventTrigger>(static trigger =>
            trigger.Kinds = [EventKind.BeginDrag, EventKind.Drag, EventKind.EndDrag]);
        screen.simpleElementsRoot = layout.Free;
        screen.passElementsRoot = layout.Pass;
        screen.levelElementsRoot = layout.Levels;
        screen.bonusRewardElementRoot = layout.Grand;
        screen.uiSeasonEventLockLine = AddLockLine(layout.LockLine);
        screen.centralLineLayout = layout.Levels.GetComponent<VerticalLayoutGroup>()!;
        screen.groundHeight = SeasonLayout.MeadowHeight;
        screen.fadeImage = layout.Dimmer;
        screen.fadeAnimation = TweenPresets.Factor(FadeSeconds, to: LayoutParts.DimmerAlpha);
        screen.eventTimer = header.Timer.Root.AddComponent<UiSeasonEventTimer>(timer =>
        {
            timer.eventTimeLeftText = header.Timer.Time;
            timer.timerAnimationCommon = header.Timer.Common;
            timer.timerAnimationHappyHours = header.Timer.Happy;
        });
        screen.rewardSimpleElementPrefab = Assets.Load<UiSeasonEventRewardElement>(SeasonCellContent.Simple)!;
        screen.rewardPassElementPrefab = Assets.Load<UiSeasonEventRewardElement>(SeasonCellContent.Pass)!;
        screen.rewardMainElementPrefab = Assets.Load<UiSeasonEventRewardElement>(SeasonCellContent.Main)!;
        screen.rewardBonusElementPrefab = Assets.Load<UiSeasonEventRewardElement>(SeasonCellContent.Bonus)!;
        screen.levelElementPrefab = Assets.Load<UiSeasonEventLevelElement>(LevelBadge)!;
    }

    static UiSeasonEventBar AddBar(SeasonBarLayout layout) => layout.Animator.AddComponent<UiSeasonEventBar>(bar =>
    {
        bar.shineRoot = layout.ShineRoot;
        bar.shineImage = layout.Shine;
        bar.levelBackImage = layout.Badge;
        bar.lapsNumberText = layout.NextLevel;
        bar.totalKeysNumberText = layout.Points;
        bar.barFillImage = layout.Fill;
        bar.animatorBar = layout.Animator;
        layout.HappyHours.Root.SceneObject.SetActive(true);
        bar.sequenceAnimationData = layout.HappyHours.Sequence;
        bar.uiLevelElementsData = LevelStyles;
        bar.shineAlfaAnimation = TweenPresets.Tint(FadeSeconds, Color.White, Color.White.WithAlpha(0));
        bar.fillBarAnimation = TweenPresets.Factor(FillSeconds);
        bar.trailAnimation = TweenPresets.Move(TrailSeconds);
        bar.levelUpEffect = layout.LevelBurst;
        bar.trailEffect = layout.Trail;
        bar.fullBarSound = new() { soundKey = "BarFull" };
        bar.growBarSound = new() { soundKey = "BarGrow" };
        bar.trailSound = new() { soundKey = "Trail" };
    });

    static UiSeasonEventLockLine AddLockLine(LockLineLayout layout) => layout.Line.AddComponent<UiSeasonEventLockLine>(line =>
    {
        line.lockLineRoots = [layout.Line, layout.Shade];
        line.lockBackground = layout.Shade;
        line.lockBackgroundAdditionalHeight = SeasonLayout.RowHeight;
        line.animator = layout.Animator;
        line.lockSkeletonAnimation = layout.Lock;
        line.lineLockTrailShineEffect = layout.LockBurst;
        line.lineDisappearEffect = layout.PoleSparks;
        line.lineAppearEffect = layout.PoleSparks;
        line.lockLineMoveDelayAfterAnimation = LockLineLayout.OpenTime;
        // "ShortHide" takes half the time.
        line.tutorialDelayOffset = -LockLineLayout.OpenTime / 2;
        line.lockLineMoveAnimation = TweenPresets.Move(LineSeconds);
        line.lockOpenSound = new() { soundKey = "Key" };
        line.lockCloseSound = new() { soundKey = "Locked" };
        line.lockMoveSound = new() { soundKey = "ShineUp" };
    });

    static SceneObject BuildBadge()
    {
        var layout = new LevelBadgeLayout();
        return layout.Root.AddComponent<UiSeasonEventLevelElement>(badge =>
        {
            badge.levelBackImage = BlendImage.AddTo(layout.Back);
            badge.iconImage = layout.Icon;
            badge.levelNumberText = layout.Number;
            badge.separator = layout.Separator;
            badge.rhombBarShineEffect = layout.Shine;
            badge.uiLevelElementsData = LevelStyles;
            badge.blendAnimation = TweenPresets.Factor(FadeSeconds);
        }).SceneObject;
    }

    static void BuildPreview(SeasonEventPreviewScreen screen)
    {
        var layout = new SeasonPreviewLayout(screen.Transform);
        screen.header = layout.Header;
        screen.gemsObjects = [layout.Gems];
        screen.petObjects = [layout.Pet];
        screen.closeButton = layout.Close;
        screen.nextButton = layout.Next;
        screen.showSound = new() { soundKey = "ResultScreenOpen" };
    }

    static void BuildInfo(InfoPopup popup, Window window)
    {
        var layout = new SeasonInfoLayout(window);
        popup.retryButton = layout.Okay;
        popup.closeButton = window.CloseButton!;
        popup.rewardImage = layout.Reward;
        popup.newPetTitle = layout.NewPet;
    }
}

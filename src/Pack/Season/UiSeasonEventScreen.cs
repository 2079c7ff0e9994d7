using System.Collections;
using Engine;
using Engine.Interface;
using Category = Modules.UiKit.FlowKit.Tessel.SeasonEventRewardCategory;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The season's track. On each opening it turns the points into levels; then the player claims what has been reached.</summary>
public class UiSeasonEventScreen : UiScreen
{
    /// <summary>The lock line's distance from a level's lower edge, in canvas units.</summary>
    internal const float LockLineTopOffset = 27;

    /// <summary>Its distance from the track's top in the bonus stage, in canvas units.</summary>
    const float BonusStageClearance = 1000;

    /// <summary>Unscaled seconds from a level-up until the bar shows the points that are left.</summary>
    const float RemainderDelay = 2;

    /// <summary>The categories that are not claimed in sequence.</summary>
    public static readonly IReadOnlySet<Category> UserNotSequenceSeasonEventRewardTypes =
        new HashSet<Category> { Category.Main, Category.Bonus };

    [Authored] public Button closeButton = null!, infoButton = null!;
    [Authored] public UiSeasonEventBar uiSeasonEventBar = null!;
    [Authored] public Label title = null!, nameplate = null!;
    [Authored] public Transform mainRewardPreviewRoot = null!;
    [Authored] public EventTrigger scrollEventTriggers = null!;
    [Authored] public RubberScrollRect scrollRect = null!;
    [Authored] public RectTransform simpleElementsRoot = null!, passElementsRoot = null!;
    [Authored] public RectTransform levelElementsRoot = null!, bonusRewardElementRoot = null!;
    [Authored] public UiSeasonEventLockLine uiSeasonEventLockLine = null!;

    /// <summary>The column of badges, which gives the track its height.</summary>
    [Authored] public VerticalLayoutGroup centralLineLayout = null!;

    /// <summary>The height of the scroll content below the first level.</summary>
    [Authored] public float groundHeight;
    [Authored] public Image fadeImage = null!;
    [Authored] public FactorAnimation fadeAnimation = new();
    [Authored] public UiSeasonEventTimer eventTimer = null!;
    [Authored] public UiSeasonEventRewardElement rewardSimpleElementPrefab = null!, rewardPassElementPrefab = null!;
    [Authored] public UiSeasonEventRewardElement rewardMainElementPrefab = null!, rewardBonusElementPrefab = null!;
    [Authored] public UiSeasonEventLevelElement levelElementPrefab = null!;

    readonly Dictionary<Category, List<UiSeasonEventRewardElement>> allRewardElements = [];
    readonly List<UiSeasonEventRewardElement> allUiElements = [];

    /// <summary>The cells that could be claimed when the screen opened.</summary>
    readonly List<UiSeasonEventRewardElement> elementsToAnimate = [];
    readonly List<UiSeasonEventLevelElement> levelElements = [];

    SeasonEventSettings settings = null!;
    SeasonEventRewardsController rewardsController = null!;
    RewardDraw skinDraw = null!;
    RubberScrollHelper? rubberScrollHelper;
    ScrollRectButtonsHolder? scrollRectButtonsHolder;
    Routine? uiRefreshRoutine;
    SceneObject? mainRewardPreview, mainRewardPreviewTemplate;
    float rewardElementHeight;
    bool isShowingTutorial;

    /// <summary>The lowest level whose rewards are not reached; -1 if there is none.</summary>
    public int FirstNotReachedElement => allUiElements
        .Where(static cell => !IsNotSequenceSeasonEventRewardType(cell.SeasonEventRewardCategory)
            && cell.CurrentSeasonEventRewardState == SeasonEventRewardState.NotReached)
        .Select(static cell => cell.localIndex).DefaultIfEmpty(-1).Min();

    int ReachIndex => rewardsController.GetLevelReachIndex();

    IEnumerable<UiSeasonEventRewardElement> TutorialCells => [allRewardElements[Category.Simple][0], allRewardElements[Category.Pass][0]];

    public static bool IsNotSequenceSeasonEventRewardType(Category category) => UserNotSequenceSeasonEventRewardTypes.Contains(category);

    public override void Initialize(IScreenSettings? screenSettings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(screenSettings, stateEvents);
        settings = (SeasonEventSettings)screenSettings!;
        rewardsController = new(settings);
        skinDraw = new(skipReserved: false, shouldReserve: true);
        allUiElements.Clear();
        foreach (var category in (ReadOnlySpan<Category>)[Category.Simple, Category.Pass, Category.Bonus, Category.Main])
            SetReward(category);
        RefreshElementsState(true);
        SetLevelsElements();

        elementsToAnimate.Clear();
        VisitAllElements(cell =>
        {
            if (cell.SceneObject.ActiveSelf && cell.CurrentSeasonEventRewardState == SeasonEventRewardState.ReadyToClaim)
                elementsToAnimate.Add(cell);
            levelElements.ElementAtOrDefault(cell.localIndex)?.SetState(false, false);
            cell.OnShouldReceiveReward += Element_OnShouldReceiveReward;
            cell.InitializeButtons();
        });
        title.Text = settings.Title;
        nameplate.Text = settings.Nameplate;
        ShowMainRewardPreview();

        rewardElementHeight = levelElements is [var badge, ..] ? ((RectTransform)badge.Transform).Height + centralLineLayout.Spacing : 0;
        uiSeasonEventLockLine.Initialize(rewardElementHeight, LockLineTopOffset);
        uiSeasonEventBar.Initialize(settings, rewardsController);
        uiSeasonEventBar.SetEffectTrailTarget(uiSeasonEventLockLine.IconLockRoot);
        eventTimer.InitializeTimer(Timer_OnFinish);
    }

    public void VisitAllElements(Action<UiSeasonEventRewardElement> callback) => allUiElements.ForEach(callback);

    /// <summary>The cell's index in its track; -1 for null or a cell of another screen.</summary>
    public int DefineLocalIndex(UiSeasonEventRewardElement? cell) =>
        cell != null && allRewardElements.TryGetValue(cell.SeasonEventRewardCategory, out var track) ? track.IndexOf(cell) : -1;

    /// <summary>The level at the lower edge of the view: just below the first reward to claim, or else below the lock line.</summary>
    public int GetIndexForScroll()
    {
        const int ReachedLevelsInView = 2;
        if (elementsToAnimate.Count == 0)
        {
            return FirstNotReachedElement is not -1 and var locked
                ? Math.Max(0, locked - ReachedLevelsInView)
                : allUiElements.Max(static cell => cell.localIndex);
        }
        var first = elementsToAnimate.MinBy(static cell => cell.SeasonEventRewardCategory)!;
        return IsNotSequenceSeasonEventRewardType(first.SeasonEventRewardCategory) ? settings.MaxLevel + 1 : first.localIndex - 1;
    }

    public bool ShouldShowTutorial() => TutorialCells.All(static cell => !cell.IsClaimed);

    protected override void OnCreated()
    {
        base.OnCreated();
        closeButton.Clicked += CloseButton_OnClick;
        infoButton.Clicked += InfoButton_OnClick;
        eventTimer.OnHappyHoursChanged += uiSeasonEventBar.ToggleHappyHoursLabel;
    }

    protected override void OnShown()
    {
        base.OnShown();
        rubberScrollHelper = new(scrollRect, Canvas, scrollEventTriggers);
        scrollRectButtonsHolder = new(rubberScrollHelper, [.. allUiElements]);
        scrollRectButtonsHolder.Initialize();
        SetLockLinePosition(ReachIndex, isImmediately: true, tutorial: false);
        uiSeasonEventBar.OnEventsScreenShow(Bar_OnFinishLevelUps);
        uiRefreshRoutine = StartRoutine(OnUiRefreshed(GetIndexForScroll()));
        isShowingTutorial = ShouldShowTutorial();
        if (isShowingTutorial) StartTutorial();
        SeasonPrizeTickets.OpenLeftOver(settings);
    }

    // Not on disabling: a pooled screen whose time is up hides inside Initialize, without having been enabled.
    protected override void OnHidden()
    {
        VisitAllElements(cell =>
        {
            cell.OnShouldReceiveReward -= Element_OnShouldReceiveReward;
            cell.DeinitializeButtons();
            cell.Deinitialize();
        });
        uiSeasonEventBar.Deinitialize();
        uiSeasonEventLockLine.Deinitialize();
        levelElements.ForEach(static badge => badge.Deinitialize());
        uiRefreshRoutine?.Stop();
        scrollRectButtonsHolder?.Deinitialize();
        RemoveTutorial();
        base.OnHidden();
    }

    protected override void OnDisabled()
    {
        eventTimer.Deinitialize();
        base.OnDisabled();
    }

    static string MetaKeyOf(SeasonEventReward reward, int index) => $"{reward.category}{index}";

    List<SeasonEventReward> RewardsOf(Category category) => category switch
    {
        Category.Simple => settings.FreeReawards,
        Category.Pass => settings.PassReawards,
        Category.Main => [settings.MainReaward],
        _ => [settings.BonusReawards],
    };

    /// <summary>Gives a category's cells their rewards. Cells are kept between openings, but each season may bring other rewards.</summary>
    void SetReward(Category category)
    {
        var rewards = RewardsOf(category);
        var (prefab, root) = category switch
        {
            Category.Simple => (rewardSimpleElementPrefab, simpleElementsRoot),
            Category.Pass => (rewardPassElementPrefab, passElementsRoot),
            Category.Main => (rewardMainElementPrefab, bonusRewardElementRoot),
            _ => (rewardBonusElementPrefab, bonusRewardElementRoot),
        };
        allRewardElements.TryAdd(category, []);
        var cells = allRewardElements[category];
        FillColumn(cells, rewards.Count, prefab, root);
        foreach (var (index, cell) in cells.Index())
        {
            cell.SetSettings(settings);
            cell.SetRewardController(rewardsController);
            TryGenerateContentRewards(rewards[index], index);
            cell.SetupIndex(index);
            cell.SetupReward(rewards[index]);
            cell.Initialize();
        }
        allUiElements.AddRange(cells);
    }

    /// <summary>Fills a column with <paramref name="count"/> views, the first at the bottom.</summary>
    static void FillColumn<T>(List<T> views, int count, T prefab, Transform root) where T : Component
    {
        if (views.Count > count) views.DestroyAll();
        while (views.Count < count)
        {
            views.Add(Instantiate(prefab, root));
            views[^1].Transform.SiblingIndex = 0;
        }
    }

    /// <summary>An unclaimed skin stays reserved for its cell, and no item is offered twice. A claimed cell shows what it gave.</summary>
    void TryGenerateContentRewards(SeasonEventReward reward, int index)
    {
        if (!reward.IsSkin) return;
        string meta = MetaKeyOf(reward, index);
        bool isClaimed = rewardsController.GetRewardState(reward.category, index) == SeasonEventRewardState.Claimed;
        reward.SetDrawnItem(isClaimed ? RewardPresentation.WonAt(meta) : skinDraw.Next(meta, reward.rewardPoolLists));
    }

    void SetLevelsElements()
    {
        if (levelElements.Count == settings.MaxLevel + 1 || settings.MaxLevel < 0) return;
        FillColumn(levelElements, settings.MaxLevel + 1, levelElementPrefab, levelElementsRoot);
        foreach (var (level, badge) in levelElements.Index())
        {
            badge.SetupNumber(level, level < settings.MaxLevel);
            badge.Initialize();
            badge.SetState(false, false);
        }
    }

    void ShowMainRewardPreview()
    {
        if (mainRewardPreviewTemplate == settings.MainRewardPreview) return;
        Destroy(mainRewardPreview);
        mainRewardPreviewTemplate = settings.MainRewardPreview;
        mainRewardPreview = mainRewardPreviewTemplate == null ? null : Instantiate(mainRewardPreviewTemplate, mainRewardPreviewRoot);
    }

    void RefreshElementsState(bool isImmediately) => VisitAllElements(cell =>
        cell.SetState(rewardsController.GetRewardState(cell.SeasonEventRewardCategory, cell.localIndex), isImmediately));

    void SetLockLinePosition(int animateIndex, bool isImmediately, bool tutorial)
    {
        float y = uiSeasonEventLockLine.CalculateTargetPositionY(animateIndex);
        if (uiSeasonEventBar.IsNextLevelBonus(animateIndex))
            y = MathF.Max(y, Canvas.ScreenSize.Y) + bonusRewardElementRoot.Height + BonusStageClearance;
        uiSeasonEventLockLine.SetPosition(y, isImmediately, tutorial);
    }

    /// <summary>Sizes the scroll content once the columns are laid out, and puts a level at the lower edge of the view.</summary>
    IEnumerator OnUiRefreshed(int index)
    {
        yield return Wait.FrameEnd;
        Layout.Rebuild(centralLineLayout.Rect);
        rubberScrollHelper!.ExpandContent(centralLineLayout, new(0, bonusRewardElementRoot.Height + groundHeight));
        var content = scrollRect.Content!;
        uiSeasonEventLockLine.SetupLockBackgroundHeight(content.SizeDelta.Y);
        float hiddenHeight = MathF.Max(content.Height - scrollRect.View.Height, 0);
        float scrolled = MathF.Max(rewardElementHeight * index, 0);
        // Less than a row short of the top, the header would cut through the grand prize.
        if (index > 0 && hiddenHeight - scrolled < rewardElementHeight) scrolled = hiddenHeight;
        content.AnchoredPosition = content.AnchoredPosition with { Y = -scrolled };
    }

    void StartTutorial()
    {
        scrollRect.Enabled = false;
        fadeImage.SceneObject.SetActive(true);
        fadeImage.Alpha = 0;
        fadeAnimation.Play(alpha => fadeImage.Alpha = alpha, this);
        foreach (var cell in TutorialCells) cell.TurnOnTutorialMode();
    }

    void StopTutorial() => fadeAnimation.Play(alpha => fadeImage.Alpha = alpha, this, isReversed: true, RemoveTutorial);

    void RemoveTutorial()
    {
        scrollRect.Enabled = true;
        fadeImage.SceneObject.SetActive(false);
        foreach (var cell in TutorialCells) cell.TurnOffTutorialMode();
    }

    void Bar_OnFinishLevelUps()
    {
        if (uiSeasonEventBar.IsNextLevelBonus(ReachIndex))
        {
            rewardsController.OnFinishSpendingSeasonEventPoints();
            uiSeasonEventBar.UpdateAppearance();
            return;
        }
        // Not further than into the bonus stage: the points that are left buy bonuses.
        int affordable = settings.PointsPerLevel > 0 ? rewardsController.GetSeasonEventPointsAmount() / settings.PointsPerLevel : 0;
        int levels = Math.Min(affordable, settings.MaxLevel + 2 - ReachIndex);
        if (levels > 0)
        {
            foreach (var badge in levelElements.Skip(ReachIndex).Take(levels)) badge.PlayShineAnimation();
            rewardsController.OnUpLevelReachIndex(levels);
            SetLockLinePosition(ReachIndex, isImmediately: false, tutorial: false);
            RefreshElementsState(false);
        }
        rewardsController.OnFinishSpendingSeasonEventPoints();
        this.CallAfter(RemainderDelay, uiSeasonEventBar.OnFinishLockLineAnimation);
    }

    void Element_OnShouldReceiveReward(UiSeasonEventRewardElement cell)
    {
        var reward = cell.Reward;
        if (reward.IsSkin) SettleSkin(reward, cell.localIndex);
        rewardsController.OnClaimedReaward(cell.SeasonEventRewardCategory, DefineLocalIndex(cell) + 1);
        if (cell.SeasonEventRewardCategory == Category.Bonus)
        {
            rewardsController.OnUseSeasonEventPoints(settings.PointsPerBonus);
            rewardsController.OnFinishSpendingSeasonEventPoints();
        }
        else if (cell.SeasonEventRewardCategory == Category.Main) SeasonEventService.MarkMainRewardAsReceived();
        RefreshElementsState(false);
        uiSeasonEventBar.UpdateAppearance();
        if (!isShowingTutorial) return;
        isShowingTutorial = false;
        StopTutorial();
    }

    /// <summary>A wheel may have handed out the cell's item since the screen opened; the cell then gives something else.</summary>
    void SettleSkin(SeasonEventReward reward, int index)
    {
        if (reward.reward is { Type: RewardType.Content } item && RewardsPool.Service?.IsReceived(item.Id) == true)
            TryGenerateContentRewards(reward, index);
        if (reward.reward is { } won) RewardPresentation.NoteWonAt(MetaKeyOf(reward, index), won);
    }

    void CloseButton_OnClick() => CloseItself();

    void InfoButton_OnClick() => UiManager?.Show(UiPopupType.Info, settings.InfoPopupSettings, null);

    void Timer_OnFinish()
    {
        UiManager?.Hide(UiPopupType.Info, null, null);
        UiManager?.Hide(UiPopupType.Congratulation, null, null);
        CloseButton_OnClick();
    }
}

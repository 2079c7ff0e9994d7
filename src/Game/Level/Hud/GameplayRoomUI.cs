using Engine;
using Engine.Interface;
using Engine.Rendering;
using Gameplay;
using Gameplay.Construction;
using Modules.General.Abstraction;
using Modules.UiKit;
using static Gameplay.GameplayRoomState;

/// <summary>
/// The HUD of a level. It forwards the player's input to the room's controller, and shows the controls of the current state.
/// </summary>
/// <remarks>It runs after everything that it displays.</remarks>
[CallOrder(100)]
public sealed class GameplayRoomUI : RoomUI
{
    /// <summary>The time scale of a level while it isn't sped up.</summary>
    const float NormalSpeed = 1.5f;

    const float TapEffectTime = 2;

    const string SkipPlacement = AbTestADSettingsData.SkipSublevelRVSettings;

    [Authored] public Camera? uiCamera;

    /// <summary>The main canvas, and the one that replaces it while a final scene waits for input.</summary>
    [Authored] public RectTransform canvasTransform = null!, customCanvasFinalScene = null!;
    [Authored] public CanvasGroup canvasGroup = null!;

    [Authored] public LevelInfoManager levelInfoManager = null!;
    [Authored] public LevelQuality levelQuality = null!;
    [Authored] public PiggyBankWidget piggyBankWidget = null!;
    [Authored] public RewindEffect rewindEffect = null!;
    [Authored] public CollectableItemsController collectableItems = null!;
    [Authored] public BlocksScroll blocksScroll = null!;

    /// <summary>Lies over the whole screen, below all other controls.</summary>
    [Authored] public TapsButton backgroundButton = null!;
    [Authored] public HoldButton speedUpButton = null!;

    /// <summary>The sign that tells the player to hold the screen.</summary>
    [Authored] public SceneObject speedUpSign = null!;
    [Authored] public Button buttonQuit = null!, buttonSettings = null!, buttonRestart = null!, buttonAddCoin = null!;

    /// <summary>One for a whole road, and one for a road with a gap.</summary>
    [Authored] public Button buttonPassTheRoadSuccess = null!, buttonPassTheRoadInvalide = null!;
    [Authored] public SceneObject startButtonContainer = null!;
    [Authored] public Particles tapCallback = null!;

    [Authored] public SceneObject skipButtonContainer = null!;
    [Authored] public RewardedVideoAdvertisingButton buttonSkip = null!;

    [Authored] public TutorialHoldText tutorialHoldText = null!;
    [Authored] public SceneObject tutorialHand = null!;
    [Authored] public RectTransform tutorialHandTransform = null!;

    [Authored] public Countdowner Countdowner = null!;

    /// <summary>Index 0 is for fewer than three stars, 1 for three.</summary>
    [Authored] public List<Graphic> levelCompleteAnnouncers = [];
    [Authored] public CheerPlacement cheerPlacement = null!;

    /// <summary>The scale and the fade of the level-complete announcer, over seconds.</summary>
    [Authored] public Curve animationCurveScaleInX = Curve.Smooth, animationCurveScaleInY = Curve.Smooth, animationCurveFade = Curve.Smooth;
    [Authored] public Particles particlesForAnnouncer = null!;

    [Authored] public Image bonusLevelAnnouncer = null!, newItemAnnouncer = null!;

    /// <summary>Coins, goblin, sand.</summary>
    [Authored] public List<Sprite> bonusLevelAnnouncerSprites = [];

    /// <summary>Balloon, portal, weight.</summary>
    [Authored] public List<Sprite> newItemAnnouncerSprites = [];
    [Authored] public Label itemName = null!;

    [Authored] public FinalSceneChestUI finalSceneChestOverlay = null!;
    [Authored] public FinalSceneGoblinUI finalSceneGoblinOverlay = null!;
    [Authored] public Label finalSceneText = null!;

    /// <summary>The template of a choice window, and the row that the windows go into.</summary>
    [Authored] public AnimationWindow windowPrefab = null!;
    [Authored] public HorizontalLayoutGroup windowsContainer = null!;

    /// <summary>Whether the player drags a block, from the palette or from the road.</summary>
    public bool isBlockDragging;

    GameplaySession? gameSession;
    TutorialHandAnimation? tutorialAnimation;
    bool isAnnouncerPlaying;

    public new GameplayRoom? Room => base.Room as GameplayRoom;

    public Camera UICamera => uiCamera != null ? uiCamera : Canvas.SharedCamera;

    public LevelInfoManager LevelInfoManager => levelInfoManager;

    public LevelQuality LevelQuality => levelQuality;

    public PiggyBankWidget PiggyBank => piggyBankWidget;

    /// <summary>The strip of the story items that were collected.</summary>
    public CollectableItemsController CollectableItems => collectableItems;

    public bool IsUIInited { get; private set; }

    internal GameplayRoomController Controller => Room!.Controller!;

    internal State CurrentState => Room?.Controller?.RoomState?.CurrentState ?? State.None;

    /// <summary>Whether holding the screen has an effect: during a ride, until the arrival.</summary>
    internal bool CanSpeedUp => CurrentState == State.Walking && Overrides.IsSpeedUpWalkingAvailable
        && Controller.Transport is { HasReachedFinal: false };

    LevelAnnouncers Announcers => field ??= new(this);

    PalettePresenter Palette => field ??= new(this);

    static CheatOverrides Overrides => Env.Instance.Overrides;

    /// <summary>Binds the controls. Called when the room is entered, before the level is loaded.</summary>
    public void Init()
    {
        gameSession = Room!.Session;
        tutorialAnimation = new(this);
        piggyBankWidget.Init();
        blocksScroll.SceneObject.SetActive(false);
        ListenToControls();
        buttonQuit.Transform.Parent!.SceneObject.SetActive(Env.Instance.Inventory.Level != 1);
        UpdateInterface();
        IsUIInited = true;
    }

    public void HideUI() => canvasGroup.Alpha = 0;

    public void ShowUI() => canvasGroup.Alpha = 1;

    public void OnStateChanged(State oldState, State newState)
    {
        if (newState == State.Walking) return;
        if (SlideFor(newState) is { } slide) global::Countdowner.Create(Countdowner, slide);
        SpeedNormal();
    }

    public void SpeedUp()
    {
        if (!Overrides.IsSpeedUpWalkingAvailable) return;
        Time.Scale = Overrides.SpeedUpValue;
        rewindEffect.SetVisible(true);
        Controller.FinishTutorial(ConstructionTutorial.TutorialKind.Hold);
    }

    public void SpeedNormal()
    {
        if (!Overrides.IsSpeedUpWalkingAvailable) return;
        Time.Scale = NormalSpeed;
        rewindEffect.SetVisible(false);
    }

    public void SetAvailableBlocks(List<AvailableBlocksInfo> blocks) => Palette.SetAvailableBlocks(blocks);

    /// <param name="counts">The counts by block id.</param>
    /// <param name="withAnimation">Whether cards grow and shrink instead of switching.</param>
    public void SetAvailableBlocksCount(Dictionary<string, int> counts, bool withAnimation)
    {
        foreach (var (id, count) in counts) blocksScroll.SetCount(id, count, withAnimation);
    }

    public void ChangeAvailableBlocksCount(string blockID, int delta, bool withAnimation) =>
        blocksScroll.SetCount(blockID, blocksScroll.GetCount(blockID) + delta, withAnimation);

    public void BlockStartDragging(object item) => Palette.BlockStartDragging(item);

    /// <summary>Called when the level has been built.</summary>
    public void OnSceneLoaded() => Announcers.AnnounceNewBlock();

    public void PrepareBonusLevelAnnouncer(BonusLevelAsset level) => Announcers.PrepareBonusLevelAnnouncer(level);

    public void PlayBossLevelAnnouncer() => Announcers.PlayBossLevelAnnouncer();

    public void ShowLevelCompleteAnnouncer(float starsCount) => Announcers.ShowLevelCompleteAnnouncer(starsCount);

    public bool IsAnnouncerPlaying() => isAnnouncerPlaying;

    /// <summary>An animation event, as is <see cref="OnAnnouncerEnd"/>.</summary>
    public void OnAnnounserStart() => isAnnouncerPlaying = true;

    public void OnAnnouncerEnd() => isAnnouncerPlaying = false;

    /// <param name="onSkip">Called after a rewarded video was watched to its end.</param>
    public void ShowSkipButton(Action onSkip)
    {
        skipButtonContainer.SetActive(true);
        buttonSkip.SceneObject.SetActive(true);
        buttonSkip.Initialize(SkipPlacement);
        buttonSkip.OnRewardedVideoShown = result =>
        {
            if (result != AdActionResultType.Success) return;
            HideSkipButton();
            onSkip();
        };
    }

    public void HideSkipButton()
    {
        buttonSkip.StopRewardRequest();
        skipButtonContainer.SetActive(false);
    }

    /// <summary>Asks for a tap on the chest of the final scene.</summary>
    public void ShowWaitingForTap(string text, Action onTap)
    {
        finalSceneText.Text = text;
        TurnOverlay(false, true, true, false);
        if (Controller.Construction?.Final?.GetFinalScene()?.CurrentSceneFinalVariant is { } scene)
            finalSceneChestOverlay.ShowTapGuide(scene.GetUIAnchorPosition(Controller.GameplayCamera, UICamera));
        // Closed first, since the handler may open the overlay again.
        finalSceneChestOverlay.OnClick += CloseOverlays;
        finalSceneChestOverlay.OnClick += onTap;
    }

    /// <summary>Shows a choice window for each texture, and calls back with the index of the chosen one.</summary>
    public void ShowWaitingForChoose(List<Texture> textures, Action<int> onTap)
    {
        TurnOverlay(false, true, false, true);
        var row = windowsContainer.Transform;
        for (int i = row.Children.Count - 1; i >= 0; i--)
        {
            row.Children[i].SceneObject.SetActive(false);
            Destroy(row.Children[i].SceneObject);
        }
        for (int i = 0; i < textures.Count; i++)
        {
            var window = Instantiate(windowPrefab, row);
            window.SceneObject.SetActive(true);
            window.Init(i, textures[i]);
        }
        finalSceneGoblinOverlay.forceScene += _ => CloseOverlays();
        finalSceneGoblinOverlay.forceScene += onTap;
    }

    /// <summary>Activates or deactivates the main canvas, the final scene's canvas and its two overlays.</summary>
    public void TurnOverlay(bool mainCanvasState, bool finalSceneCanvasState, bool chestOverlayState, bool GoblinOverlayState)
    {
        canvasTransform.SceneObject.SetActive(mainCanvasState);
        customCanvasFinalScene.SceneObject.SetActive(finalSceneCanvasState);
        finalSceneChestOverlay.SceneObject.SetActive(chestOverlayState);
        finalSceneGoblinOverlay.SceneObject.SetActive(GoblinOverlayState);
    }

    /// <summary>Projects a world position into the main canvas's local space.</summary>
    internal Vector2 WorldToCanvas(Vector3 position)
    {
        var screen = Controller.GameplayCamera.WorldToScreen(position);
        return Picking.TryGetLocal(canvasTransform, new(screen.X, screen.Y), out var point) ? point : default;
    }

    protected override void OnFrame()
    {
        if (!IsUIInited) return;
        UpdateInterface();
        tutorialAnimation!.Update();
    }

    /// <summary>Restores the time scale for the rest of the game.</summary>
    protected override void OnDestroyed()
    {
        if (IsUIInited) Time.Scale = 1;
    }

    static Countdowner.Slide? SlideFor(State state) => state switch
    {
        State.BonusLevel_FallingStaff_Countdown3 => Countdowner.Slide.Num3,
        State.BonusLevel_FallingStaff_Countdown2 => Countdowner.Slide.Num2,
        State.BonusLevel_FallingStaff_Countdown1 => Countdowner.Slide.Num1,
        _ => null,
    };

    void ListenToControls()
    {
        buttonAddCoin.Clicked += () => Controller.OnUserCollectCoin();
        buttonQuit.Clicked += () => Controller.AbortGame();
        buttonRestart.Clicked += () => Controller.TryToRevert();
        buttonPassTheRoadSuccess.Clicked += () => Controller.PassTheCurrentStageRoad();
        buttonPassTheRoadInvalide.Clicked += () => Controller.PassTheCurrentStageRoad();
        buttonSettings.Clicked += OnSettingsClick;
        backgroundButton.OnTap += ShowTap;
        backgroundButton.OnClick += point =>
        {
            Controller.OnUserClick(point);
            SpeedNormal();
        };
        backgroundButton.OnTapsCompleteEvent += point =>
        {
            Controller.OnUserDoubleTap(point);
            // Where single clicks count, so does the second of two quick ones. On one spot it only completes a double click.
            var second = Pointers.Primary.Position;
            if (!Picking.IsSameSpot(point, second)) Controller.OnUserClick(second);
        };
        backgroundButton.OnBeginDragEvent += point => Controller.OnUserStartDragging(point);
        speedUpButton.OnHoldStart += () =>
        {
            if (CurrentState == State.Walking) SpeedUp();
        };
        speedUpButton.OnHoldEnd += SpeedNormal;
    }

    void UpdateInterface()
    {
        var state = CurrentState;
        bool isBuilding = state == State.Building, isRiding = state is State.Walking or State.Falling;
        bool isRoadConstructed = Room?.Controller?.IsRoadConstructed() == true;
        buttonPassTheRoadSuccess.Transform.Parent!.SceneObject.SetActive(isRoadConstructed);
        buttonPassTheRoadInvalide.Transform.Parent!.SceneObject.SetActive(!isRoadConstructed);
        startButtonContainer.SetActive(isBuilding && Room?.Controller?.Construction?.CurrentStage != null);
        buttonRestart.Transform.Parent!.SceneObject.SetActive(isBuilding && Overrides.FullResetBrigde || isRiding);
        speedUpSign.SetActive(CanSpeedUp);
        // The session has no quality before its first sub-level.
        float quality = state < State.Building ? levelQuality.CurrentQuality : gameSession!.GetQuality();
        if (quality != levelQuality.CurrentQuality) levelQuality.SetQuality(quality);
        Palette.Update(isBuilding);
    }

    void OnSettingsClick() => Modules.General.Services.GetService<IUiManager>()
        ?.Show(UiPopupType.Settings, Env.Instance.SDKFlowStates?.Settings, null);

    void ShowTap(Vector2 screenPoint)
    {
        if (!Picking.TryGetLocal(canvasTransform, screenPoint, out var point)) return;
        var effect = Instantiate(tapCallback, canvasTransform);
        effect.Transform.LocalPosition = new(point, 0);
        effect.SceneObject.SetActive(true);
        effect.Play();
        TimerComponent.Create(effect.SceneObject, TapEffectTime, () => Destroy(effect.SceneObject));
    }

    void CloseOverlays() => TurnOverlay(false, false, false, false);
}

using Engine;
using Engine.Interface;
using Engine.Rendering;
using Gameplay;
using Gameplay.Construction;
using static Gameplay.GameplayRoomState;

/// <summary>
/// The display over a level. It hands on what the player does to the room's controller, and shows what can be done now. The
/// other parts tell of the palette, the hints, the announcers and the final scenes.
/// </summary>
[CallOrder(100)]                                    // after everything that it shows
public sealed partial class GameplayRoomUI : RoomUI
{
    /// <summary>A level runs a little faster than the world's clock.</summary>
    const float NormalSpeed = 1.5f;

    const float TapEffectTime = 2;

    [Authored] public Camera? uiCamera;

    /// <summary>The main canvas, and the one that takes its place when a final scene asks something.</summary>
    [Authored] public RectTransform canvasTransform = null!, customCanvasFinalScene = null!;
    [Authored] public CanvasGroup canvasGroup = null!;

    [Authored] public LevelInfoManager levelInfoManager = null!;
    [Authored] public LevelQuality levelQuality = null!;
    [Authored] public PiggyBankWidget piggyBankWidget = null!;
    [Authored] public RewindEffect rewindEffect = null!;
    [Authored] public CollectableItemsController collectableItems = null!;

    /// <summary>Lies over the whole screen, below all other controls.</summary>
    [Authored] public TapsButton backgroundButton = null!;
    [Authored] public HoldButton speedUpButton = null!;

    /// <summary>Tells that there is something to hold.</summary>
    [Authored] public SceneObject speedUpSign = null!;
    [Authored] public Button buttonQuit = null!, buttonSettings = null!, buttonRestart = null!, buttonAddCoin = null!;

    /// <summary>One for a whole road, and one for a road with a gap.</summary>
    [Authored] public Button buttonPassTheRoadSuccess = null!, buttonPassTheRoadInvalide = null!;
    [Authored] public SceneObject startButtonContainer = null!;
    [Authored] public Particles tapCallback = null!;

    /// <summary>The player has a block in hand, a new one or one from the road.</summary>
    public bool isBlockDragging;

    GameplaySession? gameSession;

    public new GameplayRoom? Room => base.Room as GameplayRoom;

    public Camera UICamera => uiCamera != null ? uiCamera : Canvas.SharedCamera;

    public LevelInfoManager LevelInfoManager => levelInfoManager;

    public LevelQuality LevelQuality => levelQuality;

    public PiggyBankWidget PiggyBank => piggyBankWidget;

    /// <summary>The strip of the story items that were collected.</summary>
    public CollectableItemsController CollectableItems => collectableItems;

    public bool IsUIInited { get; private set; }

    GameplayRoomController Controller => Room!.Controller!;

    State CurrentState => Room?.Controller?.RoomState?.CurrentState ?? State.None;

    /// <summary>Until the hero has arrived.</summary>
    bool CanSpeedUp => CurrentState == State.Walking && Overrides.IsSpeedUpWalkingAvailable
        && Controller.Transport is { HasReachedFinal: false };

    static CheatOverrides Overrides => Env.Instance.Overrides;

    /// <summary>The room is entered; there is no level yet.</summary>
    public void Init()
    {
        gameSession = Room!.Session;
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
        FinishTutorial(ConstructionTutorial.TutorialKind.Hold);
    }

    public void SpeedNormal()
    {
        if (!Overrides.IsSpeedUpWalkingAvailable) return;
        Time.Scale = NormalSpeed;
        rewindEffect.SetVisible(false);
    }

    protected override void OnFrame()
    {
        if (!IsUIInited) return;
        UpdateInterface();
        UpdateTutorial();
    }

    /// <summary>The rest of the game keeps its own time.</summary>
    protected override void OnDestroyed()
    {
        if (IsUIInited) Time.Scale = 1;
    }

    void ListenToControls()
    {
        buttonAddCoin.Clicked += () => Controller.OnUserCollectCoin();
        buttonQuit.Clicked += () => Controller.AbortGame();
        buttonRestart.Clicked += () => Controller.TryToRevert();
        buttonPassTheRoadSuccess.Clicked += () => Controller.PassTheCurrentStageRoad();
        buttonPassTheRoadInvalide.Clicked += () => Controller.PassTheCurrentStageRoad();
        buttonSettings.Clicked += OnSettingsClick;
        backgroundButton.OnTap += ShowTap;
        backgroundButton.OnClick += place =>
        {
            Controller.OnUserClick(place);
            SpeedNormal();
        };
        backgroundButton.OnTapsCompleteEvent += place => Controller.OnUserDoubleTap(place);
        backgroundButton.OnBeginDragEvent += place => Controller.OnUserStartDragging(place);
        speedUpButton.OnHoldStart += () =>
        {
            if (CurrentState == State.Walking) SpeedUp();
        };
        speedUpButton.OnHoldEnd += SpeedNormal;
    }

    /// <summary>Shows what can be done now.</summary>
    void UpdateInterface()
    {
        var state = CurrentState;
        bool isBuilding = state == State.Building, isOnTheWay = state is State.Walking or State.Falling;
        bool isRoadConstructed = Room?.Controller?.IsRoadConstructed() == true;
        buttonPassTheRoadSuccess.Transform.Parent!.SceneObject.SetActive(isRoadConstructed);
        buttonPassTheRoadInvalide.Transform.Parent!.SceneObject.SetActive(!isRoadConstructed);
        startButtonContainer.SetActive(isBuilding && Room?.Controller?.Construction?.CurrentStage != null);
        buttonRestart.Transform.Parent!.SceneObject.SetActive(isBuilding && Overrides.FullResetBrigde || isOnTheWay);
        speedUpSign.SetActive(CanSpeedUp);
        // Before the first sub-level there is nothing to judge.
        float quality = state < State.Building ? levelQuality.CurrentQuality : gameSession!.GetQuality();
        if (quality != levelQuality.CurrentQuality) levelQuality.SetQuality(quality);
        UpdatePalette(isBuilding);
    }

    void OnSettingsClick() => Modules.General.Services.GetService<Modules.UiKit.IUiManager>()
        ?.Show(Modules.UiKit.UiPopupType.Settings, Env.Instance.SDKFlowStates?.Settings, null);

    void ShowTap(Vector2 place)
    {
        if (!Picking.TryGetLocal(canvasTransform, place, out var point)) return;
        var effect = Instantiate(tapCallback, canvasTransform);
        effect.Transform.LocalPosition = new(point, 0);
        effect.SceneObject.SetActive(true);
        effect.Play();
        TimerComponent.Create(effect.SceneObject, TapEffectTime, () => Destroy(effect.SceneObject));
    }
}

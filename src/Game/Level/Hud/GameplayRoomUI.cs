using Engine;
using Engine.Interface;
using Engine.Rendering;
using Gameplay;
using Gameplay.Construction;
using static Gameplay.GameplayRoomState;

/// <summary>
/// The HUD of a level. It forwards the player's input to the room's controller, and shows the controls of the current state.
/// </summary>
/// <remarks>It runs after everything that it displays.</remarks>
[CallOrder(100)]
public sealed partial class GameplayRoomUI : RoomUI
{
    /// <summary>The time scale of a level while it isn't sped up.</summary>
    const float NormalSpeed = 1.5f;

    const float TapEffectTime = 2;

    [Authored] public Camera? uiCamera;

    /// <summary>The main canvas, and the one that replaces it while a final scene waits for input.</summary>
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

    /// <summary>The sign that tells the player to hold the screen.</summary>
    [Authored] public SceneObject speedUpSign = null!;
    [Authored] public Button buttonQuit = null!, buttonSettings = null!, buttonRestart = null!, buttonAddCoin = null!;

    /// <summary>One for a whole road, and one for a road with a gap.</summary>
    [Authored] public Button buttonPassTheRoadSuccess = null!, buttonPassTheRoadInvalide = null!;
    [Authored] public SceneObject startButtonContainer = null!;
    [Authored] public Particles tapCallback = null!;

    [Authored] public TutorialHoldText tutorialHoldText = null!;
    [Authored] public SceneObject tutorialHand = null!;
    [Authored] public RectTransform tutorialHandTransform = null!;

    /// <summary>Whether the player drags a block, from the palette or from the road.</summary>
    public bool isBlockDragging;

    GameplaySession? gameSession;
    TutorialHandAnimation? tutorialAnimation;

    public new GameplayRoom? Room => base.Room as GameplayRoom;

    public Camera UICamera => uiCamera != null ? uiCamera : Canvas.SharedCamera;

    public LevelInfoManager LevelInfoManager => levelInfoManager;

    public LevelQuality LevelQuality => levelQuality;

    public PiggyBankWidget PiggyBank => piggyBankWidget;

    /// <summary>The strip of the story items that were collected.</summary>
    public CollectableItemsController CollectableItems => collectableItems;

    public bool IsUIInited { get; private set; }

    GameplayRoomController Controller => Room!.Controller!;

    internal State CurrentState => Room?.Controller?.RoomState?.CurrentState ?? State.None;

    /// <summary>Whether holding the screen has an effect: during a ride, until the arrival.</summary>
    internal bool CanSpeedUp => CurrentState == State.Walking && Overrides.IsSpeedUpWalkingAvailable
        && Controller.Transport is { HasReachedFinal: false };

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
        backgroundButton.OnTapsCompleteEvent += point => Controller.OnUserDoubleTap(point);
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
        UpdatePalette(isBuilding);
    }

    void OnSettingsClick() => Modules.General.Services.GetService<Modules.UiKit.IUiManager>()
        ?.Show(Modules.UiKit.UiPopupType.Settings, Env.Instance.SDKFlowStates?.Settings, null);

    void ShowTap(Vector2 screenPoint)
    {
        if (!Picking.TryGetLocal(canvasTransform, screenPoint, out var point)) return;
        var effect = Instantiate(tapCallback, canvasTransform);
        effect.Transform.LocalPosition = new(point, 0);
        effect.SceneObject.SetActive(true);
        effect.Play();
        TimerComponent.Create(effect.SceneObject, TapEffectTime, () => Destroy(effect.SceneObject));
    }
}

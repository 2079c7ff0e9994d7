using Engine;
using Modules.General;
using Modules.General.HelperClasses;
using Modules.General.InitializationQueue;
using static Modules.UiKit.Builder.BuilderEvents;

namespace Modules.UiKit.Builder;

/// <summary>
/// The builder service: creates the world on first use, picks the next unlock show and scripts its steps, opens free look, and
/// leaves the builder again. The world is hidden between visits and created anew after a scene load has destroyed it.
/// </summary>
[InitQueueService(999, typeof(IBuilderService))]
public class BuilderService : Component, IBuilderService
{
    /// <summary>Set once the player has zoomed in by a tap; the finger hint never shows again.</summary>
    public const string TutorialShowedPrefsKey = "builder_free_look_tutorial_showed";

    // Pauses within the shows, in seconds.
    const float ItemOpeningPause = .5f, TrophyOpeningPause = 1, PauseAfterUnlock = 1, ClosingPause = .3f;

    /// <summary>The world's template. It is loaded with the first world, so that it costs the start of the game nothing.</summary>
    [Authored] public AssetReference<BuilderController>? builderPrefab;

    BuilderSequence? builderSequence;
    BuilderMode startMode;
    IBuilderSettings? settings;
    BuilderController? activeBuilder;

    /// <summary>The registered service; null before the initialization queue has reached it.</summary>
    public static IBuilderService? Service => Services.GetService<IBuilderService>();

    public BuilderEvents Events { get; } = new();
    public TrophiesService TrophiesService { get; } = new();
    public BuilderDecorEvents DecorEvents { get; } = new();
    public BuilderDecorService DecorService { get; } = new();
    public BuilderUnlockService UnlockService { get; } = new();
    public BuilderMode Mode => startMode;
    public virtual IBuilderSettings? Settings => settings;
    public BuilderData BuilderData => BuilderData.Instance;

    /// <summary>The world; reading this creates it if there is none.</summary>
    protected BuilderController BuilderController => activeBuilder != null ? activeBuilder : activeBuilder = CreateBuilder();

    static IUiManager Ui => Services.GetRequiredService<IUiManager>();

    public virtual void Initialize(IBuilderSettings? settings) => this.settings = settings;

    public virtual bool CanUnlock() =>
        PendingTrophyTypes().Any() && FindQueuedLocationId() != null && UnlockService.GetNextUnlockItemData() != null;

    public virtual bool TryShowUnlock()
    {
        DisposeActiveSequence();
        bool wasActive = IsBuilderActive();
        if (!TryShowNewTrophyUnlock() && !TryShowNewLocationUnlock() && !TryShowNewItemUnlock()) return false;
        startMode = BuilderMode.NewUnlock;
        if (wasActive) return true;
        ShowScreen();
        Events.ShowBuilder();
        return true;
    }

    public virtual void StartFreeLook(bool keepCameraPosition = false)
    {
        AssertNoneStartMode();
        startMode = BuilderMode.FreeLook;
        ActivateFreeLookModeAndWaitForExit();
        if (!keepCameraPosition) JumpTo(GetFirstLocation());
        ShowScreen();
        Events.RequestCloseButton();
        DecorEvents.RequestDecorScroll();
        ShowFreeLookTutorialIfNeeded(BuilderData.StartLocationId);
    }

    public virtual void HideBuilder() => Exit();

    /// <summary>Creates the world now, hidden, if there is none, and not only at the next visit. The first time takes long.</summary>
    public void CreateWorldAhead() => _ = BuilderController;

    /// <summary>Leaves the builder at once, also in the middle of a show and with others waiting. They come at the next visit.</summary>
    public void Abort()
    {
        if (startMode == BuilderMode.None) return;
        startMode = BuilderMode.None;
        Exit();
        // A show that was cut short leaves the world half changed; the next visit creates it from what is stored.
        if (activeBuilder != null) Destroy(activeBuilder.SceneObject);
        activeBuilder = null;
    }

    protected override void OnCreated()
    {
        Events.BuilderShowed += BuilderEvents_OnBuilderShowed;
        Events.HidePreparing += BuilderEvents_HidePreparing;
    }

    protected override void OnDestroyed()
    {
        Events.BuilderShowed -= BuilderEvents_OnBuilderShowed;
        Events.HidePreparing -= BuilderEvents_HidePreparing;
        DecorService.StopListeningSubscriptionRequests();
    }

    protected override void OnDisabled() => StopWatchingTutorial();

    // ---- the world ----

    /// <summary>Creates the world as the player left it, inactive.</summary>
    protected virtual BuilderController CreateBuilder()
    {
        var builder = InstantiateWorld();
        builder.AddComponent<BuilderCameraController>();
        builder.AddComponent<BuilderFreeLookCameraController>();
        builder.SceneObject.SetActive(false);
        return builder;
    }

    /// <summary>Instantiates the template and applies the stored unlocks. The world is left active, and gets no components.</summary>
    protected BuilderController InstantiateWorld()
    {
        DecorService.StartListeningSubscriptionRequests();
        var builder = Instantiate(builderPrefab!.Load(), Settings?.Root);
        foreach (string id in BuilderData.LocationIds)
        {
            var location = builder.FindLocationController(id)!;
            location.InitializeLockedState(!UnlockService.IsLocationUnlocked(location.LocationId));
            location.ShowUnlockedItemsImmediately(UnlockService.GetUnlockedVariantId);
        }
        return builder;
    }

    protected virtual LocationController GetFirstLocation() => BuilderController.FindLocationController(BuilderData.StartLocationId)!;

    protected virtual bool IsBuilderActive() => activeBuilder != null && activeBuilder.SceneObject.ActiveSelf;

    // ---- unlock shows ----

    protected virtual bool TryShowNewLocationUnlock() => FindQueuedLocationId() is { } id && Run(CreateShowNewLocationSequence(id));

    protected virtual bool TryShowNewItemUnlock() =>
        UnlockService.GetNextUnlockItemData() is { } item && Run(CreateShowNewItemSequence(item.Id));

    protected virtual bool TryShowNewTrophyUnlock()
    {
        foreach (string type in PendingTrophyTypes())
        {
            int level = TrophiesService.GetLevelTrophy(type);
            if (TrophiesService.GetPrefabTrophy(type, level) != null) return Run(CreateShowNewTrophySequence(type));
            // A damaged save, or content that has shrunk: it must not stop the flow after every won level.
            Log.Warning($"The trophy \"{type}\" has no template for level {level}, so its show is skipped.");
            TrophiesService.EqualizeLevelTrophy(type);
        }
        return false;
    }

    protected virtual BuilderSequence CreateShowNewItemSequence(string itemId)
    {
        bool wasActive = ActivateWorld();
        var item = BuilderController.QueryItem(itemId)!;
        var location = item.parentLocationController;
        bool wasUnlocked = UnlockService.IsLocationUnlocked(location.LocationId);
        if (!wasActive) JumpTo(wasUnlocked ? location : GetFirstLocation());

        var sequence = new BuilderSequence();
        if (!wasUnlocked)
        {
            UnlockService.UnlockLocation(location.LocationId);
            sequence.AddStep(new ShowNewLocationSequenceStep(location));
        }
        sequence.AddStep(() => Events.StartItemPreview(itemId));
        if (wasUnlocked)
            sequence.AddStep(wasActive ? new MoveCameraSequenceStep(location.CameraAnchor) : new WaitForTimeSequenceStep(ItemOpeningPause));
        sequence.AddStep(new MoveCameraSequenceStep(item.itemGroup.CameraAnchor));
        sequence.AddStep(new DestroyZeroBuildingSequenceStep(item.itemGroup));
        sequence.AddStep(() => Events.RequestItemUnlockPanel(itemId));
        sequence.AddStep(new WaitForItemUnlockSequenceStep());
        sequence.AddStep(new WaitForTimeSequenceStep(PauseAfterUnlock));
        sequence.AddStep(new MoveCameraSequenceStep(location.CameraAnchor));
        return EndInFreeLook(sequence);
    }

    protected virtual BuilderSequence CreateShowNewLocationSequence(string locationId)
    {
        if (!ActivateWorld()) JumpTo(GetFirstLocation());
        UnlockService.UnlockLocation(locationId);
        var sequence = new BuilderSequence();
        sequence.AddStep(new ShowNewLocationSequenceStep(BuilderController.FindLocationController(locationId)!));
        return EndInFreeLook(sequence);
    }

    protected virtual BuilderSequence CreateShowNewTrophySequence(string trophyType)
    {
        bool wasActive = ActivateWorld();
        var location = BuilderController.FindLocationController(BuilderData.TrophiesLocationId)!;
        if (!wasActive) JumpTo(location);

        var shelf = TrophyRoots.Instance!;
        var sequence = new BuilderSequence();
        sequence.AddStep(wasActive ? new MoveCameraSequenceStep(location.CameraAnchor) : new WaitForTimeSequenceStep(TrophyOpeningPause));
        sequence.AddStep(new MoveCameraSequenceStep(shelf.GetCameraAnchor(trophyType)));
        sequence.AddStep(new PlaceNewTrophySequenceStep(shelf, trophyType));
        sequence.AddStep(new TrophyUnlockPanelSequenceStep(trophyType));
        sequence.AddStep(new MoveCameraSequenceStep(location.CameraAnchor));
        return EndInFreeLook(sequence);
    }

    protected virtual void DisposeActiveSequence()
    {
        builderSequence?.Dispose();
        builderSequence = null;
    }

    // ---- free look ----

    protected virtual void RunFreeLookAndWaitForContinue()
    {
        ActivateFreeLookModeAndWaitForExit();
        Events.RequestContinueButton();
    }

    protected virtual void ActivateFreeLookModeAndWaitForExit()
    {
        if (!ActivateWorld()) Events.ShowBuilder();
        Events.ContinueClicked += BuilderEvents_OnContinueClicked;
        Events.CloseClicked += BuilderEvents_OnCloseClicked;
        Events.SetCameraFreeLookActive(true);
    }

    /// <summary>Ends the current mode. After an unlock show the visit goes on with the next show or the decor, if any.</summary>
    protected virtual void Exit()
    {
        Events.ContinueClicked -= BuilderEvents_OnContinueClicked;
        Events.CloseClicked -= BuilderEvents_OnCloseClicked;
        Events.SetCameraFreeLookActive(false);
        bool wasShow = startMode == BuilderMode.NewUnlock;
        startMode = BuilderMode.None;
        if (wasShow && TryShowUnlock()) return;
        if (wasShow && DecorService.HaveAvailableToUnlock && Settings!.ShouldShowDecorAfterUnlock)
        {
            StartFreeLook(keepCameraPosition: true);
            return;
        }
        if (IsBuilderActive())
        {
            BuilderController.SceneObject.SetActive(false);
            Ui.Hide(UiScreenType.Builder, null, null);
        }
        if (wasShow) Events.FinishNewUnlockShow();
        DisposeActiveSequence();
        Events.Exit();
    }

    protected virtual void AssertNoneStartMode()
    {
        if (startMode != BuilderMode.None) throw new InvalidOperationException($"The builder is open already, in the mode {startMode}.");
    }

    protected virtual void ShowFreeLookTutorialIfNeeded(string locationId)
    {
        if (CustomPlayerPrefs.GetBool(TutorialShowedPrefsKey)) return;
        var location = BuilderController.FindLocationController(locationId)!;
        string? builtId = location.GetItemGroupIds().FirstOrDefault(id => !string.IsNullOrEmpty(UnlockService.GetUnlockedVariantId(id)));
        if (builtId != null) Events.RequestFreeLookTutorial(location.FindItemGroup(builtId)!.Transform);
    }

    // ---- event handlers ----

    protected virtual void BuilderEvents_OnContinueClicked() => Exit();

    protected virtual void BuilderEvents_OnCloseClicked() => Exit();

    protected virtual void BuilderEvents_OnBuilderShowed()
    {
        StopWatchingTutorial();                     // or the handlers would pile up, one pair for each visit
        if (CustomPlayerPrefs.GetBool(TutorialShowedPrefsKey)) return;
        Events.ItemUnlocked += BuilderEvents_ItemUnlocked;
        Events.CameraZoomedIn += BuilderEvents_CameraZoomedIn;
    }

    protected virtual void BuilderEvents_HidePreparing() => StopWatchingTutorial();

    protected virtual void BuilderEvents_ItemUnlocked(ItemUnlockInfo info)
    {
        Events.ItemUnlocked -= BuilderEvents_ItemUnlocked;
        ShowFreeLookTutorialIfNeeded(BuilderData.StartLocationId);
    }

    protected virtual void BuilderEvents_CameraZoomedIn()
    {
        Events.CameraZoomedIn -= BuilderEvents_CameraZoomedIn;
        CustomPlayerPrefs.SetBool(TutorialShowedPrefsKey, true);
    }

    static void ShowScreen() => Ui.ScreenManager.HideCurrentAndShow<UiScreen>(UiScreenType.Builder, null, null);

    IEnumerable<string> PendingTrophyTypes() =>
        BuilderData.TrophyTypes.Where(type => TrophiesService.GetLevelTrophy(type) != TrophiesService.GetLevelTrophyInLobby(type));

    string? FindQueuedLocationId() =>
        Array.Find(BuilderData.LocationIds, id => !UnlockService.IsLocationUnlocked(id) && UnlockService.IsLocationQueued(id));

    /// <summary>Returns whether the world was active before.</summary>
    bool ActivateWorld()
    {
        bool wasActive = IsBuilderActive();
        BuilderController.SceneObject.SetActive(true);
        return wasActive;
    }

    void JumpTo(LocationController location) => Events.ImmediateCameraMove(CameraAnchorInfo.CreateWithTransform(location.CameraAnchor));

    BuilderSequence EndInFreeLook(BuilderSequence sequence)
    {
        sequence.AddStep(new WaitForTimeSequenceStep(ClosingPause));
        sequence.AddStep(RunFreeLookAndWaitForContinue);
        return sequence;
    }

    bool Run(BuilderSequence sequence)
    {
        builderSequence = sequence;
        sequence.Run();
        return true;
    }

    void StopWatchingTutorial()
    {
        Events.ItemUnlocked -= BuilderEvents_ItemUnlocked;
        Events.CameraZoomedIn -= BuilderEvents_CameraZoomedIn;
    }
}

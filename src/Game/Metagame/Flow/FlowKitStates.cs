using Engine;
using Gameplay;
using Metagame;
using Modules.General;
using Modules.Sound;
using Modules.UiKit;
using Modules.UiKit.Builder;
using Modules.UiKit.FlowKit;

/// <summary>The game's side of the flow: gives the states their settings, sounds and rooms, and starts the flow.</summary>
public sealed class FlowKitStates
{
    /// <summary>The priority of a transition that is tried before those of the graph.</summary>
    const int BeforeAllOthers = TransitionPriority.High - 1;

    const float FanfareSeconds = 3, MusicFadeSeconds = .5f;

    readonly ISequencer sequencer;

    public FlowKitStates(ISequencer sequencer)
    {
        this.sequencer = sequencer;
        PrepareSettings();
        PrepareStates();
    }

    public CustomResultUnlockSettings ResultUnlock { get; set; } = new();
    public CustomGallerySettings Gallery { get; set; } = new();
    public CustomSingleChestSettings SingleChest { get; set; } = new();
    public CustomThreeItemShopScreenSettings ItemStore { get; set; } = new();
    public CustomChestRoomSettings ChestRoom { get; set; } = new();
    public CustomFunFairSettings FunFair { get; set; } = new();
    public CustomPowerMeterSettings PowerMeter { get; set; } = new();
    public CustomRouletteSettings Roulette { get; set; } = new();
    public IPopupSettingsSettings Settings { get; set; } = new CustomSettingsPopupSettings();

    static UIOverlay Overlay => Env.Instance.UI.Overlay;

    static SoundHelper Sound => Env.Instance.Sound;

    public void PrepareSettings()
    {
        GetState(State.ResultWin).Settings = ResultUnlock;
        GetState(State.Collection).Settings = Gallery;
        GetState(State.SingleChest).Settings = SingleChest;
        GetState(State.ItemStore).Settings = ItemStore;
        GetState(State.NineChest).Settings = ChestRoom;
        GetState(State.BuilderFreeLook).Settings = FunFair;
        GetState(State.BuilderUnlock).Settings = FunFair;
        GetState(State.PowerMeter).Settings = PowerMeter;
        GetState(State.Roulette).Settings = Roulette;
        GetState(State.Settings).Settings = Settings;
    }

    public void PrepareStates()
    {
        PrepareGameplay();
        PrepareMetagame();
        PrepareResult();
        PrepareBuilder();
        PrepareThreeItemsStore();
        PreparePowerMeter();
        PrepareGallery();
        PrepareRoulette();
        PrepareRateUs();
        PrepareNineChest();
        PrepareRewardScreens();
        StartFlow(PrepareLoader());
    }

    /// <summary>The start of the game has shown the loader already.</summary>
    public ISequencerState PrepareLoader()
    {
        var loader = GetState(State.Loader);
        loader.StateSkip = StateSkipType.Exit;
        return loader;
    }

    public void StartFlow(ISequencerState initialState) => sequencer.SetState(initialState);

    /// <summary>Switches to the lobby room and closes the overlay.</summary>
    public void InitForMeta() => Env.Instance.Rooms.SwitchToRoom<MetagameRoom>(static () =>
    {
        Overlay.CloseAll();
        if (!Env.Instance.Rooms.GetCurrentRoom(out MetagameRoom? lobby)) return;
        lobby.UI?.TryShowNewTipOnGallery();
        lobby.Controller?.RefreshCharacter();
    });

    ISequencerState GetState(string alias) => sequencer.GetState(alias)!;

    void PrepareGameplay()
    {
        var game = GetState(State.Game);
        game.PrefabAlias = null;
        game.Settings = null;
        game.OnEnterEvent += static () =>
            Overlay.SetImmediately(null, static _ => Env.Instance.Rooms.SwitchToRoom<GameplayRoom>(Overlay.CloseAll));
        game.GoesTo(GetState(State.Main), Transition.ToMain);
        // The lobby would offer a level that the player knows he has won.
        GetState(State.RunsCounter).GoesTo(game, BeforeAllOthers, static () => GameplayRoom.IsCelebrationDue);
    }

    void PrepareMetagame()
    {
        var main = GetState(State.Main);
        main.PrefabAlias = null;
        main.Settings = null;
        main.OnEnterEvent += () =>
        {
            // Back from a popup over the lobby there is nothing to cover.
            bool isBack = Env.Instance.Rooms is { CurrentRoom: MetagameRoom { OwnConfig.ReloadEveryEntering: false }, IsSwitching: false };
            if (isBack) InitForMeta();
            else Overlay.SetImmediately(null, _ => InitForMeta());
        };
    }

    void PrepareResult() => GetState(State.ResultWin).OnEnterEvent += static () => BuilderWarmUp.StartBehindOverlay(static () =>
    {
        Overlay.CloseAll();
        if (Services.SoundManager is not SoundManager sounds) return;
        sounds.Play(Sound.Funfares.GetTrack());
        var timer = new SceneObject("timer");
        TimerComponent.Create(timer, FanfareSeconds, () =>
        {
            sounds.PlaySoundWithFade(Sound.MetaFeaturesMusic.GetTrack(), 1, MusicFadeSeconds);
            EngineObject.Destroy(timer);
        });
    });

    static void PrepareBuilder()
    {
        if (BuilderService.Service is not { } builder) return;
        builder.Events.ItemUnlocked += static _ => Env.Instance.Taptic.Make(HapticPreset.HeavyImpact);
        builder.DecorEvents.PreviewOpened += static _ => Env.Instance.Taptic.Make(HapticPreset.LightImpact);
        builder.Events.BuilderShowed += () =>
        {
            builder.TrophiesService.TryReceiveTrophy();
            HideLobby(true);
            Env.Instance.Storage.IsBuilderShowed.Value = true;
        };
        builder.Events.TrophyAppeared += static () =>
        {
            Sound.Artifact.Play();
            Env.Instance.Taptic.Make(HapticPreset.HeavyImpact);
        };
        builder.Events.LocationVisualUnlockFinished += static _ => Sound.BuilderLocationUnlock.Play();
        builder.Events.OnExit += static () => HideLobby(false);
    }

    static void HideLobby(bool isHidden) => Env.Instance.Rooms.GetCurrentRoom<MetagameRoom>(lobby =>
    {
        lobby.UI?.SetHidden(isHidden);
        lobby.Controller?.SetSceneHidden(isHidden);
    });

    void PrepareThreeItemsStore() =>
        RequireReward(State.ItemStore, PrizeLists.ThreeItemShop, "three_item_shop_1", "three_item_shop_2", "three_item_shop_3");

    void PreparePowerMeter()
    {
        RequireReward(State.PowerMeter, PrizeLists.PowerMeter,
            PowerMeterController.RewardsPoolSlot1, PowerMeterController.RewardsPoolSlot2);
        ReplaceSpritesOnShow<PowerMeterScreen>(UiScreenType.PowerMeter);
    }

    void PrepareGallery() => GetState(State.Collection).OnEnterEvent += () => Gallery.SetAllNewContentsAsKnowed();

    static void PrepareRoulette() => ReplaceSpritesOnShow<RouletteScreen>(UiScreenType.Roulette);

    /// <summary>The lobby asks for the rating.</summary>
    void PrepareRateUs() => GetState(State.RateUs).StateSkip = StateSkipType.Exit;

    void PrepareNineChest() => GetState(State.NineChest).OnEnterEvent += () => ChestRoom.GeneratePrizes();

    /// <summary>Their assets load while the player looks at a result or the lobby; a first level has no use for them.</summary>
    void PrepareRewardScreens()
    {
        GetState(State.ResultWin).OnEnterEvent += BoothPreloader.Begin;
        GetState(State.Main).OnEnterEvent += BoothPreloader.Begin;
    }

    /// <summary>Guards every transition into a state: it passes only while the pool has a reward for one of the meta keys.</summary>
    void RequireReward(string alias, string list, params string[] metas)
    {
        var pool = Services.GetService<IRewardsPool>();
        foreach (var transition in sequencer.GetTransitionsToState(GetState(alias))) transition.AddPredicates(HasReward);

        bool HasReward()
        {
            bool hasAny = false;
            foreach (string meta in metas) hasAny |= pool?.HasRewardFor(meta, list) == true;
            return hasAny;
        }
    }

    static void ReplaceSpritesOnShow<T>(string screenType) where T : UiScreen =>
        EventDispatcher.Subscribe<UiBaseItemShowStarted<UiScreenType.ScreenDefinition>>(started =>
        {
            if (started.Definition.screenType == screenType)
                Env.Instance.UIKitScreens.GetActiveScreen<T>()?.GetComponent<RouletteSpritesController>()?.ReplaceSprites();
        });
}

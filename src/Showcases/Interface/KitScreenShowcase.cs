/*
 * Runs the kit's menu, level, settings and unlock screens as a small loop that can be clicked
 * through. Build sets up the landscape and services, registers two popup templates, and calls Open
 * last, where a subclass picks the first screen. From there the Show methods are each other's
 * click handlers: the menu leads to the level and the popups, and the level's home button leads
 * back. All of them go through the ui field, so none may run before Build has set it.
 */
using Art;
using Engine;
using Engine.Rendering;
using Modules.General;
using Modules.UiKit;
using Modules.UiKit.FlowKit;
using static Modules.UiKit.ProgressMap;

namespace Showcases;

/// <summary>The kit's own screens, which the game replaces by its own, over a landscape. Their buttons lead to each other.</summary>
public abstract class KitScreenShowcase : Showcase
{
    const int Level = 11, Coins = 1250, Keys = 2, Prize = 120;
    const float LevelSeconds = 6;

    /// <summary>
    /// Set in Build before Open is called; every Show method needs it.
    /// </summary>
    UiManager ui = null!;

    public override void Build()
    {
        var lens = new Lens { Horizon = 3.2f };
        Diorama.AddCamera(LightingPresets.Day, default, 8, lens);
        Land.Make(null, lens, LightingPresets.Day);
        ui = KitServices.Start();
        // Has to follow KitServices.Start, which registers the statistics manager.
        Services.StatisticsManager!.CurrentLevelNumber = Level;
        // The popup types used by ShowSettings, ShowChest and ShowCoins get their templates here,
        // before Open can ask for them.
        ui.PopupManager.ItemsPrefabs.Add(UiPopupType.Settings, Assets.Load<UiPopup>(SettingsScreenContent.Template)!);
        ui.PopupManager.ItemsPrefabs.Add(UiPopupType.Unlock, Assets.Load<UiPopup>(UnlockPopupContent.Template)!);
        Open();
    }

    /// <summary>
    /// Called once at the end of Build, when the services and popup templates are in place.
    /// </summary>
    protected abstract void Open();

    /// <summary>
    /// Replaces the current screen by the menu. The amounts are passed as functions that return
    /// constants, so nothing won here changes them. Values in levelKindsLoop run from 0 to 2, in
    /// step with the three entries of levelKindsData. Shop and builder both open the chest, and
    /// roulette opens the coin reward.
    /// </summary>
    protected void ShowMenu() => ui.ScreenManager.HideCurrentAndShow<MainMenuScreen>(UiScreenType.Main, new CustomMainMenuSettings
    {
        GetCurrencyAmount = static () => Coins,
        KeysCount = static () => Keys,
        IsBonusLevel = static () => true,
        ProgressMapDelegate = new ProgressMapDataDelegate
        {
            levelKindsLoop = [0, 0, 0, 1, 0, 0, 2],
            levelKindsData = [MarkersWith(null), MarkersWith("icons/gem"), MarkersWith("icons/chest")],
        },
        OnPlayClicked = ShowLevel,
        OnSettingsClicked = ShowSettings,
        OnRouletteClicked = ShowCoins,
        OnShopClicked = ShowChest,
        OnBuilderClicked = ShowChest,
    }, null);

    /// <summary>The base class leaves its buttons, bar and keys to a subclass, whose work is done here.</summary>
    protected void ShowLevel()
    {
        // The handlers are filled in before the screen is requested, so that its first showing
        // already reaches BeginLevel.
        var events = new ScreenStateEvents();
        events.OnShow += () => BeginLevel(ui.ScreenManager.GetActiveScreen<IngameScreenBase>()!);
        // Looks the screen up again, so the level screen must still be the active one when OnHide
        // fires.
        events.OnHide += () => EndLevel(ui.ScreenManager.GetActiveScreen<IngameScreenBase>()!);
        ui.ScreenManager.HideCurrentAndShow<IngameScreenBase>(UiScreenType.Ingame, null, events);
    }

    protected void ShowSettings() => ui.Show(UiPopupType.Settings, new SettingsScreenSettings(isPrivacyButtonAvailable: true), null);

    protected void ShowChest() => ui.Show(UiPopupType.Unlock, new PopupUnlockSettings
    {
        Reward = new(),
        RewardObjectFactory = static parent =>
        {
            // Builds the mesh in code, since the reward itself is left empty and the popup gets
            // its object from this factory.
            var chest = parent.Show("Chest", static mesh =>
            {
                Treasure.ChestBox(mesh);
                Treasure.ChestLid(mesh);
            }, Materials.Toy(3));
            chest.Transform.LocalPosition = new(0, .45f, 0);
            chest.Transform.LocalAngles = new(0, -70, 0);
            chest.Transform.LocalScale = new(1.4f);
            // AddComponent returns the rotator, and its SceneObject is the chest, which the
            // factory has to hand back.
            return chest.AddComponent<Rotator>(static spin => spin.speed = new(0, 50, 0)).SceneObject;
        },
    }, null);

    void ShowCoins() => ui.Show(UiPopupType.Unlock,
        new PopupUnlockSettings { Reward = Reward.CreateCurrencyReward(Prize, Assets.Load<Sprite>("icons/coin"), "coins", "") }, null);

    /// <summary>
    /// Connects the buttons and plays a level of LevelSeconds, in which the bar fills and the keys
    /// turn up one by one.
    /// </summary>
    void BeginLevel(IngameScreenBase screen)
    {
        screen.settingsButton.Clicked += ShowSettings;
        screen.homeButton!.Clicked += ShowMenu;
        Tween.Value(0f, 1f, LevelSeconds, progress =>
        {
            screen.progressBar.Progress = progress;
            var keys = screen.keyComponents;
            // Key i appears at progress (i + 1) / (Count + 1). With three keys that is .25, .5 and
            // .75, so the last one shows before the bar is full.
            for (int i = 0; i < keys.Count; i++) keys[i].SetActive(progress * (keys.Count + 1) >= i + 1);
        }).WithId(screen);
    }

    /// <summary>
    /// Mirrors the subscriptions of BeginLevel; a handler left on would run twice per click if the
    /// same screen were shown again.
    /// </summary>
    void EndLevel(IngameScreenBase screen)
    {
        screen.settingsButton.Clicked -= ShowSettings;
        screen.homeButton!.Clicked -= ShowMenu;
    }

    /// <summary>
    /// One kind of level on the map: a marker for each of three states, plus an icon that stays
    /// null for ordinary levels.
    /// </summary>
    static ProgressMapData MarkersWith(string? icon) => new()
    {
        StateIcon = icon == null ? null : Assets.Load<Sprite>(icon),
        CompleteState = Marker(ProgressMapItemState.Complete),
        CurrentState = Marker(ProgressMapItemState.Current),
        IncompleteState = Marker(ProgressMapItemState.Incomplete),
    };

    static SceneObject? Marker(ProgressMapItemState state) => Assets.Load<SceneObject>(MainMenuContent.MarkerPath(state));
}

public sealed class MainMenuShowcase : KitScreenShowcase
{
    protected override void Open() => ShowMenu();
}

public sealed class IngameShowcase : KitScreenShowcase
{
    protected override void Open() => ShowLevel();
}

public sealed class SettingsScreenShowcase : KitScreenShowcase
{
    protected override void Open()
    {
        // The menu goes first, so that the popup has a screen beneath it.
        ShowMenu();
        ShowSettings();
    }
}

public sealed class UnlockPopupShowcase : KitScreenShowcase
{
    protected override void Open()
    {
        ShowMenu();
        ShowChest();
    }
}

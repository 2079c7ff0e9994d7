using Art;
using Engine;
using Engine.Interface;
using Modules.UiKit.FlowKit.Tessel.LiveOps;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The template of the pack's main menu. The kit has a screen of the same type, so see <see cref="PackScreens"/>.</summary>
sealed class EventMenuContent : ContentModule
{
    public const string Template = "Pack/Main";

    const string Line = "Pack/ModeLine";
    const float PulseSeconds = .7f, FadeSeconds = .25f;

    public override void Register()
    {
        Assets.Register(Template, static () => UiItemTemplate.Screen<MainMenuScreen>(UiScreenType.Main, Build).SceneObject);
        Assets.Register(Line, static () => ModeStripLayout.CreateLine().SceneObject);
    }

    static void Build(MainMenuScreen menu)
    {
        var layout = new EventMenuLayout(menu.Transform);
        menu.buttons = new()
        {
            [ButtonType.CharacterSkins] = layout.Heroes,
            [ButtonType.Builder] = layout.Cottage,
            [ButtonType.Pets] = layout.Pets,
            [ButtonType.Roulette] = layout.Roulette,
            [ButtonType.WeaponsSkins] = layout.Weapons,
        };
        menu.currentLevelText = layout.Level;
        menu.playButton = layout.Play;
        menu.settingsButton = layout.Settings;
        menu.uiModeProgress = AddProgress(layout.Progress);
        menu.uiCurrencyHud = layout.Currencies.AddHud(CurrencyKeys.All);
        menu.liveOpsSmallIcons = new()
        {
            [LiveOpsType.SpinOff] = AddIcon(layout.SpinOff, layout.Dimmer),
            [LiveOpsType.League] = AddIcon(layout.League, layout.Dimmer),
            [LiveOpsType.Monopoly] = AddIcon(layout.Board, layout.Dimmer),
            [LiveOpsType.SeasonEvent] = AddIcon(layout.Season, layout.Dimmer),
        };
    }

    static UiModeProgress AddProgress(ModeStripLayout layout) => layout.Root.AddComponent<UiModeProgress>(strip =>
    {
        strip.currentBackgroundIcon = layout.From;
        strip.nextBackgroundIcon = layout.To;
        strip.stateInfo =
        [
            new() { state = UiModeProgress.State.Completed, color = ModeStripLayout.Completed },
            new() { state = UiModeProgress.State.Current, color = ModeStripLayout.Current },
            new() { state = UiModeProgress.State.NotOpened, color = ModeStripLayout.NotOpened },
        ];
        strip.currentColorAnimation = TweenPresets.Tint(PulseSeconds, ModeStripLayout.Current, Palette.Cream).Pulsing();
        strip.currentScaleAnimation = TweenPresets.Scale(PulseSeconds, from: 1, to: 1.12f).Pulsing();
        strip.linesParent = layout.Lines;
        strip.lineProgressPrefab = Assets.Load<SceneObject>(Line)!;
    });

    static LiveOpsSmallIcon AddIcon(EventIconLayout layout, Image dimmer) => layout.Root.AddComponent<LiveOpsSmallIcon>(icon =>
    {
        layout.Root.SceneObject.SetActive(false);
        icon.openButton = layout.Open;
        icon.sortingOrderOverFade = SortingOrders.Dimmer + 1;
        icon.alertImage = layout.Alert.SceneObject;
        icon.activeRoot = layout.Active;
        icon.reloadRoot = layout.Reload;
        icon.activeModeImage = layout.ActiveIcon;
        icon.reloadModeImage = layout.ReloadIcon;
        icon.timerText = layout.Timer.Time;
        icon.fadeImage = dimmer;
        icon.forceOpenParticle = layout.ForceOpenBurst;
        icon.buttonData = new() { beginInteractibleDelay = .3f, tapDelay = .6f, tapDuration = .2f, afterTapDelay = .35f };
        icon.fadeAnimation = TweenPresets.Factor(FadeSeconds, to: LayoutParts.DimmerAlpha);
        icon.timerSkeletonGraphic = layout.Timer.Skeleton;
        icon.activeHappyHoursTimerSkin = TimerLayout.HappySkin;
        icon.disabledHappyHoursTimerSkin = TimerLayout.CommonSkin;
        icon.happyHoursEvents = [layout.Root.AddComponent<HappyHoursEvent>(badge =>
        {
            badge.root = layout.HappyHours.Root.SceneObject;
            badge.sequenceAnimationData = layout.HappyHours.Sequence;
            badge.multiplierText = layout.HappyHours.Multiplier;
            badge.forceAnimationDelay = FadeSeconds;
        })];
    });
}

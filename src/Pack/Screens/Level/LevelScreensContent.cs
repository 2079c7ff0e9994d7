using Art.Controls;
using Engine;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The templates of the HUD over a level and of the screen after a lost one. See also <see cref="PackScreens"/>.</summary>
sealed class LevelScreensContent : ContentModule
{
    public const string InGameTemplate = "Pack/Ingame";

    const string StageDot = "Pack/StageDot";
    const float DotSeconds = .3f;

    public override void Register()
    {
        Assets.Register(InGameTemplate,
            static () => UiItemTemplate.Screen<TesselInGameScreen>(UiScreenType.Ingame, BuildInGame).SceneObject);
        Assets.Register(StageDot, BuildDot);
        UiItemTemplate.RegisterScreen<LoseScreen>(UiScreenType.Lose, BuildLose);
    }

    static void BuildInGame(TesselInGameScreen screen)
    {
        var layout = new InGameLayout(screen.Transform);
        screen.stagesHandler = layout.Stages.AddComponent<StagesUiHandler>();
        screen.stagesHandler.stageUiPrefab = Assets.Load<StageUi>(StageDot)!;
        screen.pauseButton = layout.Pause;
        screen.replayButton = layout.Replay;
        screen.skipButton = layout.Skip;
        screen.levelLabel = layout.Level;
        screen.commonLevelHeader = layout.Header;
        screen.uiCurrencyHud = layout.Currencies.AddHud(CurrencyKeys.Soft, CurrencyKeys.Hard);
    }

    static SceneObject BuildDot()
    {
        var completed = InGameLayout.CreateStageDot();
        return completed.ParentRect().AddComponent<StageUi>(dot =>
        {
            dot.completedImage = completed;
            dot.levelWinScaleAnimation = TweenPresets.Factor(DotSeconds, from: 1.6f);
            dot.levelWinAlphaAnimation = TweenPresets.Factor(DotSeconds / 2);
        }).SceneObject;
    }

    static void BuildLose(LoseScreen screen)
    {
        var layout = new LoseLayout(screen.Transform);
        screen.level = layout.LevelNumber;
        screen.rewardedVideoButton = layout.Offer;
        ClipSounds.AddOnEnable(screen.SceneObject, "Lose");
    }
}

/*
 * Creates the controls of the in-game screen and stores them in its authored fields, which the
 * screen later reads to set texts, visibility and click handlers. Build places the buttons and the
 * currency bar, and leaves the level sign and the stage row to AddHeader. MakeStageDot builds the
 * dot that the stage row copies for each stage, so it has to be registered as an asset before
 * AddHeader loads it.
 */
using Art.Controls;
using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The template of the HUD over a level: its number and stages or, in a bonus level, the currency bar.</summary>
static class LevelHudTemplate
{
    public static void Build(TesselInGameScreen screen)
    {
        const float GradientHeight = 190, SecondRowY = -144, SkipWidth = 176, SkipHeight = 68, SkipX = 106;
        LayoutParts.EdgeGradient(screen.Transform, Anchors.Top, GradientHeight);
        screen.pauseButton = TopBar.AddButton(screen.Transform, "pause");
        screen.replayButton = Kit.RoundButton(screen.Transform, "restart", Tone.Water, TopBar.ButtonSize);
        screen.replayButton.Rect.At(Anchors.TopRight, -TopBar.ButtonInset, SecondRowY);
        screen.skipButton = Widgets.VideoButton<SingleRewardedVideoButton>(screen.Transform, "Skip", Tone.Night, SkipWidth, SkipHeight);
        ((RectTransform)screen.skipButton.Transform).At(Anchors.TopLeft, SkipX, SecondRowY);
        AddHeader(screen);
        screen.uiCurrencyHud = new CurrencyBarLayout(screen.Transform, CurrencyBarLayout.Coins, CurrencyBarLayout.Gems)
            .AddHud(CurrencyKeys.Soft, CurrencyKeys.Hard);
        // Hidden until the screen's Initialize finds a bonus level and swaps it with the header.
        screen.uiCurrencyHud.SceneObject.SetActive(false);
    }

    /// <summary>The dot of one stage.</summary>
    public static SceneObject MakeStageDot()
    {
        const float Size = 32, IconSize = 46, Seconds = .3f;
        var root = Booth.Painted(null, "Stage", Surfaces.Groove, Size, Size);
        // The callback fills the authored fields of the new component; the scene object that
        // carries it becomes the template.
        return root.AddComponent<StageUi>(dot =>
        {
            dot.completedImage = Kit.Icon(root, "level-done", IconSize);
            dot.levelWinScaleAnimation = TweenPresets.Factor(Seconds, from: 1.6f);
            // The fade takes half as long as the scaling, .15 against .3 seconds, so the mark is
            // fully visible while the dot is still changing size.
            dot.levelWinAlphaAnimation = TweenPresets.Factor(Seconds / 2);
        }).SceneObject;
    }

    static void AddHeader(TesselInGameScreen screen)
    {
        const float SignWidth = 300, SignHeight = 72, StagesWidth = 280, StagesHeight = 40, StagesY = -70, StageGap = 14;
        var header = Kit.Group(screen.Transform, "Header").At(Anchors.Top, 0, TopBar.Y);
        screen.commonLevelHeader = header.SceneObject;
        screen.levelLabel = Kit.Sign(header, "", SignWidth, SignHeight);
        var stages = Kit.Group(header, "Stages", StagesWidth, StagesHeight).At(Anchors.Center, 0, StagesY);
        stages.AddRowLayout(StageGap, Anchors.Center);
        screen.stagesHandler = stages.AddComponent<StagesUiHandler>();
        // The key leads to the dot from MakeStageDot, registered by LevelScreensContent. The
        // handler has no other source for its dots, so a missing registration would leave it
        // without a prefab.
        screen.stagesHandler.stageUiPrefab = Assets.Load<StageUi>(LevelScreensContent.StageDot)!;
    }
}

using Engine;
using Engine.Animation;
using Engine.Rendering;
using Metagame;
using Modules.General.Abstraction;
using Modules.UiKit.Builder;
using Showcases;
using Showcases.Robots;

namespace Game.Tests.Builder;

/// <summary>The unlock shows of items, locations and trophies.</summary>
public sealed class ShowTests : BuilderTest
{
    const string Cup = "artifact_00";
    const int Royal = 2;

    static NewTrophyUnlockPanel? TrophyPanel => Screen.GetComponentInChildren<NewTrophyUnlockPanel>();
    static int TrophiesOnShelf => TrophyRoots.Instance!.GetTrophyRoot(Cup)!.objectAnchor.GetComponentsInChildren<Animator>().Count;

    void Continue(string caption)
    {
        WaitFor(() => Screen.continueButton.AcceptsInput);
        Assert.Equal(caption, Screen.continueButton.GetComponent<ContinueCaption>()!.label.Text);
        Press(Screen.continueButton);
    }

    [Fact]
    public void WithNothingToShowTheFlowPassesWithoutAWorld()
    {
        Stars = 5;
        ShowUnlocks();
        Assert.Equal((BuilderMode.None, 0), (Service.Mode, Exits));
        Assert.Null(BuilderController.Instance);
        Assert.False(Env.Instance.Storage.IsBuilderShowed.Value);
    }

    [Fact]
    public void AnItemShowClearsTheSitePreviewsPaysAndEndsInTheDecor()
    {
        var events = new List<string>();
        Service.Events.ItemVariantPreviewed += info => events.Add($"preview {info.variantId}");
        Service.Events.ItemUnlocked += info => events.Add($"unlock {info.variantId}");
        Stars = 8;
        // As behind the overlay of a win.
        ((BuilderService)Service).CreateWorldAhead();
        Play(1);
        Assert.False(Fair.SceneObject.ActiveSelf);
        ShowUnlocks();
        Assert.Throws<InvalidOperationException>(() => Service.StartFreeLook());
        Assert.False(Service.CanUnlock());
        WaitForPanel();
        AssertCameraAt(Plot("carousel").CameraAnchor);
        Assert.False(Plot("carousel").zeroBuilding!.ZeroObjects.IsActive);
        Assert.Empty(ShownVariants("carousel"));

        Press(Panel.VariantCells[0].selectButton);
        Press(Panel.VariantCells[0].selectButton);
        Play(.1f);
        Buy(1);
        Panel.VariantCells[Royal].GetRewardedVideoButton().OnRewardedVideoShown!(AdActionResultType.Success);        // too late
        Panel.UnlockSelectedVariant();
        Assert.Equal(["preview striped", "preview goblin", "unlock goblin"], events);
        Assert.Equal(2, Stars);

        Continue("NEXT");
        AssertCameraAt(AnchorOf("fair"));
        Assert.Equal(["goblin"], ShownVariants("carousel"));
        Assert.Equal(Vector3.One, Plot("carousel").variants[1].gameObject.Transform.LocalScale);
        Assert.Equal((BuilderMode.FreeLook, 0), (Service.Mode, Exits));
        Assert.Equal([.. Enumerable.Repeat(DecorObjectStatus.Incomplete, 3), .. Enumerable.Repeat(DecorObjectStatus.Locked, 6)],
            Screen.GetComponentsInChildren<DecorCell>().Select(cell => cell.Status));
        Press(Screen.closeButton);
        Assert.Equal((BuilderMode.None, 1), (Service.Mode, Exits));
        Assert.False(Fair.SceneObject.ActiveSelf);
    }

    [Theory]
    [InlineData(AdActionResultType.Skip)]
    [InlineData(AdActionResultType.Error)]
    [InlineData(AdActionResultType.NoInternet)]
    [InlineData(AdActionResultType.NotAvailable)]
    public void AVideoThatFailsOnlyPreviewsAndTheOtherLooksRemain(AdActionResultType result)
    {
        Stars = 6;
        ShowUnlocks();
        WaitForPanel();
        Panel.VariantCells[Royal].GetRewardedVideoButton().OnRewardedVideoShown!(result);
        Assert.Equal(["royal"], ShownVariants("carousel"));
        Assert.Equal((6, null), (Stars, Unlocks.GetUnlockedVariantId("carousel")));
        Buy(0);
        Assert.Equal((0, "striped"), (Stars, Unlocks.GetUnlockedVariantId("carousel")));
    }

    [Fact]
    public void EscapeContinuesFromATrophyButCannotDeclineAnItem()
    {
        Service.TrophiesService.IncrementLevelTrophy(Cup);
        Stars = 6;
        ShowUnlocks();
        PressEscapeUntil(() => Panel.IsActive && Panel.canvasGroup.Interactable);
        for (int i = 0; i < 4; i++) PressEscape();
        Assert.Equal((0, 6, true), (Exits, Stars, Panel.IsActive));

        Buy(0);
        PressEscapeUntil(() => Exits > 0);
        Assert.Equal((1, 0, "striped"), (Exits, Stars, Unlocks.GetUnlockedVariantId("carousel")));

        void PressEscapeUntil(Func<bool> condition)
        {
            for (int presses = 0; !condition(); presses++)
            {
                Assert.True(presses < 200, "Escape doesn't lead on.");
                PressEscape();
            }
        }

        void PressEscape()
        {
            Keys.Report(Key.Escape, isDown: true);
            Keys.Report(Key.Escape, isDown: false);
            Play(.1f);
        }
    }

    [Fact]
    public void ATrophyAndTwoItemsPlayInOneVisit()
    {
        var events = new List<string>();
        Service.Events.ItemUnlockedForRewardedVideo += info => events.Add($"{info.adPlacement} {info.rewardName}");
        Service.Events.NewUnlockShowFinished += () => events.Add("finished");
        Env.Instance.ABTestData.ShouldShowDecorAfterUnlock = false;
        Service.TrophiesService.IncrementLevelTrophy(Cup);
        Stars = 13;
        ShowUnlocks();
        WaitFor(() => TrophyPanel != null);
        Assert.Equal(("Half-Full Cup TROPHY", 1), (TrophyPanel!.headerLabel.Text, Service.TrophiesService.GetLevelTrophyInLobby(Cup)));
        Press(TrophyPanel.continueButton);
        Continue("{hammer} BUILD");
        foreach (var (variant, caption) in new[] { (Royal, "{hammer} BUILD"), (0, "CONTINUE") })
        {
            Assert.Equal(0, Exits);
            Buy(variant);
            Continue(caption);
        }
        Assert.Equal(["BuilderUnlock builder_carousel_royal", "finished"], events);
        Assert.Equal((0, 1, "striped"), (Stars, Exits, Unlocks.GetUnlockedVariantId("sweets")));

        // A scene load destroys the world; the next one shows what is stored.
        WaitFor(() => ScriptedGame.IsInLobby);
        EngineObject.Destroy(Fair?.SceneObject);
        Play(1);
        OpenFreeLook();
        Assert.Equal(["royal"], ShownVariants("carousel"));
        Assert.Equal((1, 9), (TrophiesOnShelf, Service.DecorService.DecorObjects.Length));
    }

    [Fact]
    public void TheLastBuildingOfAnIslandLeadsStraightToTheNextIsland()
    {
        BuilderVisit.StoreBuildings(5);
        Stars = 16;
        ShowUnlocks();
        Buy(0);
        Continue("{hammer} BUILD");
        Buy(0);
        Continue("NEXT");
        Assert.Equal((0, true, "striped"), (Stars, Unlocks.IsLocationUnlocked("bay"), Unlocks.GetUnlockedVariantId("ship")));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ALocationOpensOutOfItsFogByItsFirstItemOrFromTheQueue(bool isQueued)
    {
        BuilderVisit.StoreBuildings(6);
        if (isQueued) Unlocks.QueueLocationUnlock("bay");
        else Stars = 7;
        ShowUnlocks();
        var visual = Fair.FindLocationController("bay")!.GetLockVisual()!;
        var fog = visual.GetComponent<BuilderCloudsOfWarVfx>()!.vfx!;
        var place = Plot("ship").Transform.Position;
        Assert.True(Unlocks.IsLocationUnlocked("bay") && fog.IsActive && visual.terrainRoot!.IsActive && !Plot("ship").IsActive);
        WaitFor(() => isQueued ? Screen.continueButton.IsActive : Panel.IsActive);
        Assert.True(fog == null && visual.earthStaticRoots[0].IsActive && !visual.buildingIconTransform.IsActive);
        Assert.InRange(Vector3.Distance(place, Plot("ship").Transform.Position), 0, .001f);
        Assert.True(Service.DecorService.IsNewObjects());
    }

    [Theory]
    [InlineData(.5f)]                               // on the way to the island
    [InlineData(1.2f)]                              // during the fly-in
    [InlineData(3.6f)]                              // while the site is cleared
    [InlineData(6)]                                 // at the panel
    public void AShowThatIsLeftHalfwayCostsNothingAndBeginsAgain(float seconds)
    {
        BuilderVisit.StoreBuildings(6);
        Stars = 7;
        ShowUnlocks();
        Play(seconds);
        Service.HideBuilder();
        Assert.Equal((7, false), (Stars, Panel.IsActive));
        Buy(0);
        Press(Screen.continueButton);
        Assert.Equal((0, BuilderMode.FreeLook), (Stars, Service.Mode));
    }

    [Fact]
    public void AWorldHiddenDuringAFlyInKeepsItsLayout()
    {
        OpenFreeLook();
        var plot = Plot("lighthouse").Transform;
        var before = (plot.LocalPosition, plot.LocalScale);
        Service.Events.StartUnlockLocationVisual("bay");
        Play(.75f);
        Press(Screen.closeButton);
        Play(1);
        Assert.Equal(before, (plot.LocalPosition, plot.LocalScale));
    }

    [Fact]
    public void StarsThatHaveGoneBuyNothingAndTrapNobody()
    {
        Stars = 6;
        ShowUnlocks();
        WaitForPanel();
        Stars = 5;
        Buy(0);
        Play();
        var plot = Plot("carousel");
        Assert.Empty(ShownVariants("carousel"));
        Assert.True(plot.zeroBuilding!.ZeroObjects.IsActive);
        Assert.Null(plot.GetComponent<ItemGroupVfx>()!.anchors[0].Anchor.Find("Spot(Clone)"));
        Press(Screen.closeButton);
        Assert.Equal((5, null, 1), (Stars, Unlocks.GetUnlockedVariantId("carousel"), Exits));
    }

    [Fact]
    public void ATrophyShowThatIsDisposedEarlyLeavesTheTrophyInPlaceAndIsOfferedAgain()
    {
        Service.TrophiesService.IncrementLevelTrophy(Cup);
        ShowUnlocks();
        Play(.5f);
        Service.HideBuilder();
        Assert.Equal((1, 0), (TrophiesOnShelf, Service.TrophiesService.GetLevelTrophyInLobby(Cup)));
        Assert.Equal(Vector3.Zero, TrophyRoots.Instance!.GetTrophyRoot(Cup)!.objectAnchor.Children[0].LocalPosition);
        WaitFor(() => TrophyPanel != null);
        Assert.Equal(1, TrophiesOnShelf);

        Preferences.SetInt($"trophy_{Cup}", 2);
        TrophyPanel!.Initialize(Cup);
        Assert.Equal("TROPHY UPGRADE", TrophyPanel.headerLabel.Text);
    }

    [Fact]
    public void ANewTrophyIsNeverDrawnAtRestBeforeItsAppearance()
    {
        Service.TrophiesService.IncrementLevelTrophy(Cup);
        ShowUnlocks();
        WaitFor(() => TrophiesOnShelf == 1);
        Assert.Equal("Appearance", TrophyRoots.Instance!.GetTrophyRoot(Cup)!.objectAnchor.GetComponentInChildren<Animator>()!.State!.Name);
    }

    [Fact]
    public void ATrophyCanAppearIntoItsFloatingStateAndReportsThatOnce()
    {
        var trophy = EngineObject.Instantiate(Service.TrophiesService.GetPrefabTrophy(Cup, 1)!).AddComponent<TrophyAnimator>();
        int exits = 0;
        trophy.AppearanceExit += _ => exits++;
        trophy.RunAppearanceToFloat();
        Play(5);
        Assert.Equal((1, "Float"), (exits, trophy.GetComponentInChildren<Animator>()!.State!.Name));
    }

    [Theory]
    [InlineData(7, 0)]
    [InlineData(0, 3)]
    [InlineData(-1, 1)]
    public void DamagedTrophyLevelsStopNothing(int earned, int shown)
    {
        Preferences.SetInt($"trophy_{Cup}", earned);
        Preferences.SetInt($"trophy_{Cup}_in_lobby", shown);
        Stars = 6;
        ShowUnlocks();
        Buy(0);
        Assert.Equal(0, Stars);
    }

    [Fact]
    public void TheFirstVisitHoldsItsOpeningViewUnderTheWelcomeAndCoversTheRoom()
    {
        Time.UtcNow = DateTime.UtcNow;              // from here on the wall clock follows the frames
        Preferences.DeleteKey(CustomBuilderCameraController.FirstShowingKey);
        FunFairWelcomeSplashscreen.alreadyShown = false;
        var roomCamera = new SceneObject("Room Camera").AddComponent<Camera>();
        Stars = 6;
        ShowUnlocks();
        var camera = Fair.GetComponent<CustomBuilderCameraController>()!;
        Play(2);
        AssertCameraAt(camera.InitialView);
        Assert.Equal(1, Screen.GetComponentInChildren<FunFairWelcomeSplashscreen>()!.CanvasGroup.Alpha);
        Assert.False(roomCamera.Enabled);
        Buy(0);
        Assert.False(camera.IsFirstShowing);
        Assert.Null(Screen.GetComponentInChildren<FunFairWelcomeSplashscreen>());
        Assert.True(FunFairWelcomeSplashscreen.alreadyShown);
        Press(Screen.continueButton);
        Press(Screen.closeButton);
        Assert.True(roomCamera.Enabled);
    }
}

using Engine;
using Engine.Rendering;
using Modules.General.HelperClasses;
using Modules.UiKit.Builder;
using Showcases;

namespace Game.Tests.Builder;

/// <summary>Dragging, zooming and the hint, with the pointer, on a fair that has its carousel.</summary>
public sealed class FreeLookTests : BuilderTest
{
    static readonly Vector2 sky = new(360, 1100);

    public FreeLookTests() => BuilderVisit.StoreBuildings(1);

    static float CameraX => Fair.CameraRoot.Position.X;
    static bool HasFinger => Plot("carousel").Transform.Find("Finger(Clone)") is { IsActive: true };

    [Fact]
    public void ADragMovesTheWorldWithTheFingerAndFlingsUpToTheBorder()
    {
        OpenFreeLook();
        Drag(sky, new(-72, 0));
        Assert.Equal(1.23f, CameraX, .01f);         // a tenth of the width, and nothing more in the frame of the release
        World.Advance(0);
        Play(3);
        float rest = CameraX;
        Assert.InRange(rest, 2.5f, 3.5f);
        PlayWithoutAllocating();
        Assert.Equal(rest, CameraX);

        for (int i = 0; i < 3; i++) Drag(sky, new(340, 0));
        Play(3);
        Assert.Equal(-14.4f, CameraX, .01f);
    }

    [Fact]
    public void TheCameraPassesIntoAnOverlappingZoneAndIsHeldByTheLastOne()
    {
        OpenFreeLook();
        var scroll = Fair.GetComponent<BuilderScrollZone>()!;
        scroll.zones = [new() { size = new(10, 20) }, new() { centerOffset = new(8, 0), size = new(10, 20) }];
        var start = Fair.CameraRoot.Position;
        Assert.Equal([1, -5, 9, 13, 3], new float[] { 1, -30, 9, 30, -30 }.Select(x => scroll.ClampInside(start with { X = x }).X));
        scroll.zones = [];
        Assert.Equal(99, scroll.ClampInside(start with { X = 99 }).X);
    }

    [Theory]
    [InlineData(720, 1280, .05f, 0, true)]
    [InlineData(720, 1280, .052f, 0, false)]
    [InlineData(640, 1280, 0, .05f, true)]
    [InlineData(1600, 900, 0, .05f, true)]
    [InlineData(1600, 900, 0, .052f, false)]
    public void ATapMayTravelATwentiethOfTheWidth(int width, int height, float x, float y, bool zooms)
    {
        Engine.Rendering.Screen.Resize(width, height);
        OpenFreeLook();
        Assert.True(HasFinger);
        Drag(PixelOf(Plot("carousel")), new Vector2(x, y) * Engine.Rendering.Screen.Width);
        Play(1);
        Assert.Equal((zooms, !zooms), (CustomPlayerPrefs.GetBool(BuilderService.TutorialShowedPrefsKey), HasFinger));
        if (zooms) AssertCameraAt(Plot("carousel").GetComponentInChildren<BuilderFreeLookTarget>()!.Anchor);
    }

    [Fact]
    public void AnyTouchLeavesAZoomForThePlaceBeforeTheFirstTarget()
    {
        OpenFreeLook();
        Drag(PixelOf(Plot("carousel")), default);
        Play(1);
        Press(Screen.GetComponentsInChildren<DecorCell>()[1].previewButton);
        Play(1);
        AssertCameraAt(Service.DecorService.DecorObjects[1].Target!.Anchor);
        Drag(sky, new(200, 0));
        Play(1);
        AssertCameraAt(AnchorOf("fair"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AfterLeavingInACloseUpTheNextFreeLookIsZoomedOutAndScrolls(bool byContinue)
    {
        if (byContinue)
        {
            Stars = 7;
            ShowUnlocks();
            Buy(0);
            WaitFor(() => Screen.continueButton.IsActive);
        }
        else OpenFreeLook();
        Drag(PixelOf(Plot("carousel")), default);
        Play(1);
        Press(byContinue ? Screen.continueButton : Screen.closeButton);
        if (!byContinue) OpenFreeLook();
        Play(1);
        AssertCameraAt(AnchorOf("fair"));
        Drag(sky, new(-72, 0));
        Play(1);
        Assert.True(CameraX > 2);
    }

    [Fact]
    public void WithoutAPlaceToReturnToTheCameraPullsBackAboveItsTarget()
    {
        OpenFreeLook();
        Service.Initialize(new BuilderSettings());
        Drag(PixelOf(Plot("carousel")), default);
        Play(1);
        float x = CameraX;
        Drag(sky, default);
        Play(1);
        Assert.Equal(x, CameraX, .01f);
        Assert.Equal(AnchorOf("fair").Position.Y, Fair.CameraRoot.Position.Y, .01f);
    }

    [Fact]
    public void AScreenHiddenUnderAFingerEndsTheTouch()
    {
        int ended = 0;
        Service.Events.TouchEnded += () => ended++;
        OpenFreeLook();
        Pointers.Report(0, sky, true);
        Play();
        Service.HideBuilder();
        Pointers.Report(0, sky, false);
        Play();
        Assert.Equal(1, ended);
    }

    [Fact]
    public void ACameraThatStartsOutsideAllZonesIsHeldByTheNearest()
    {
        OpenFreeLook();
        var scroll = Fair.AddComponent<BuilderScrollZone>(added => added.zones =
            [new() { centerOffset = new(-90, 0), size = new(10, 20) }, new() { centerOffset = new(50, 0), size = new(10, 20) }]);
        Play();
        Assert.Equal(45, scroll.ClampInside(Fair.CameraRoot.Position with { X = -70 }).X);
    }

    [Fact]
    public void PreparingToHideRemovesTheHintAndStopsFreeLook()
    {
        OpenFreeLook();
        Assert.True(HasFinger);
        Service.Events.PrepareHide();
        Drag(sky, new(-72, 0));
        Drag(PixelOf(Plot("carousel")), default);
        Play(1);
        Assert.False(HasFinger);
        AssertCameraAt(AnchorOf("fair"));
    }

    [Fact]
    public void TheHintIsHiddenDuringAShowAndReturnsWithFreeLook()
    {
        Stars = 14;
        ShowUnlocks();
        Buy(0);
        WaitFor(() => HasFinger);
        Press(Screen.continueButton);
        WaitForPanel();
        Assert.False(HasFinger);
        Buy(0);
        Press(Screen.continueButton);
        OpenFreeLook();
        Assert.True(HasFinger);
    }

    [Fact]
    public void AnEndlessShakeIgnoresOthersAndLeavesTheCameraWhereItWas()
    {
        OpenFreeLook();
        var shakes = Fair.BuilderCamera.GetOrAddShakesContainer();
        shakes.BeginInfiniteShake(.5f, Vector3.One, 10, 90);
        shakes.Punch(1, Vector3.One, 10, 1);
        Play(1.2f);
        Assert.False(Tweens.AnyOf(shakes));
        Assert.NotEqual(Vector3.Zero, shakes.Transform.LocalPosition);
        shakes.StopAll();
        Play(.2f);
        Assert.Equal(Vector3.Zero, shakes.Transform.LocalPosition);
        AssertCameraAt(AnchorOf("fair"));
    }

    [Fact]
    public void TheGamesOwnFogFollowsTheObjectThatItWatches()
    {
        var ground = new SceneObject("Ground");
        var cloud = new SceneObject("Cloud").AddComponent<Particles>();
        cloud.AddComponent<BuilderLocationCloudsOfWar>(fog =>
        {
            fog.ListeningGObject = ground;
            fog.CloudsRoot = cloud.Transform;
        });
        Assert.Equal((0, 3), (cloud.Rate, cloud.Lifetime.At(0)));
        ground.SetActive(false);
        Play();
        Assert.Equal((10, 10), (cloud.Rate, cloud.Lifetime.At(0)));
    }
}

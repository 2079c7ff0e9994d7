using Engine;
using Engine.Rendering;
using Gameplay;

namespace Game.Tests.Level;

public sealed class CameraTests : GameTest
{
    readonly GameplayCameraController controller;
    readonly List<string> arrived = [];

    public CameraTests()
    {
        var rig = new SceneObject("Rig");
        var camera = new SceneObject("Camera", rig.Transform).AddComponent<Camera>();
        controller = rig.AddComponent<GameplayCameraController>(made =>
        {
            made.Camera = camera;
            made.curvedTracker = rig.AddComponent<CurvedFloatingValue>();
            made.movingDuration = 1.2f;
        });
        controller.MoveToImmediately(1, 2, 10);
    }

    float Height => controller.Camera.Size * 2;

    [Fact]
    public void AMoveBeginsWhereTheCameraIsAndTakesRealTime()
    {
        Env.Instance.Overrides.CameraScale = 1.2f;
        controller.UpdateCameraSize();
        Assert.Equal(12, Height, .001f);
        Time.Scale = 0;
        controller.MoveTo(5, 0, 20, () => arrived.Add("there"), firstMoving: false, movingSpeed: 1.5f);
        Play();
        Assert.Equal(12, Height, .1f);
        Play(.75f);
        Assert.Empty(arrived);
        Play(.1f);
        Assert.Equal(["there"], arrived);
        Assert.Equal((5, 24), (controller.Transform.Position.X, Height));
    }

    [Fact]
    public void AMoveWithoutADurationArrives()
    {
        controller.OverrideFirstMovingDuration(0);
        controller.MoveTo(-3, 0, 8, null, firstMoving: true, movingSpeed: 1);
        Play();
        Assert.Equal((-3, 8), (controller.Transform.Position.X, Height));
    }

    [Fact]
    public void ACameraThatTwoShakesMoveComesBackToItsPlace()
    {
        var camera = controller.Camera;
        var shaker = controller.AddComponent<CameraShaker>(made =>
        {
            made.shakedCamera = camera;
            made.moveYCurve = new(new CurveKey(0, 0), new CurveKey(.2f, 1), new CurveKey(.5f, 0));
        });
        camera.Transform.ShakePosition(new(.2f), 1);
        Play(.4f);
        shaker.Shake(1);
        Play(.3f);
        shaker.Shake(.5f);
        Play(1);
        Assert.Equal(0, camera.Transform.LocalPosition.Length(), .0001f);
    }

    [Fact]
    public void OverridesSteerACopyOfTheSky()
    {
        var light = controller.AddComponent<SceneLighting>();
        controller.skybox = controller.AddComponent<Skybox>(sky => sky.lighting = light);
        var cloud = new SceneObject("Cloud").AddComponent<Art.Drifting>();
        cloud.Speed = 1;
        cloud.To = 100;
        cloud.IsInSky = true;
        var asset = Skybox.MaterialOf(Art.LightingPresets.Day, "Day");
        controller.SetBackgroundSkybox(asset);
        Env.Instance.Overrides.SkyboxSpeed = 4;
        Env.Instance.Overrides.WaterColor = Color.Black;
        controller.UpdateSkyboxSpeed();
        controller.UpdateColors();
        Play(1);
        Assert.Equal(4, cloud.Transform.Position.X, .2f);
        Assert.Equal((Color.Black, 1), (light.Preset.WaterShallow, asset.GetFloat(Skybox.SpeedProperty)));
        Assert.Equal((Color.Black, Art.LightingPresets.Day.SkyHigh), (light.Preset.WaterDeep, light.Preset.SkyHigh));
    }

    [Fact]
    public void ANewMoveReplacesTheRunningOne()
    {
        controller.MoveTo(5, 0, 20, () => arrived.Add("old"), firstMoving: false, movingSpeed: 1);
        Play(.5f);
        controller.OverrideFirstMovingDuration(1 / 60f);
        controller.MoveTo(-3, 0, 8, () => arrived.Add("new"), firstMoving: true, movingSpeed: 1);
        Play(.05f);
        Play(2);
        Assert.Equal(["new"], arrived);
        Assert.Equal((-3, 8), (controller.Transform.Position.X, Height));
    }
}

using Engine;
using Engine.Animation;
using Engine.Rendering;
using Modules.UiKit.Builder;

namespace UiKit.Tests.Builder;

/// <summary>The builder's parts that need no service: the show runner, placeholders, props and the background.</summary>
public sealed class PropTests : WorldTest
{
    [Fact]
    public void ASequenceChainsItsStepsAndStopsWhereItIsDisposed()
    {
        var ran = new List<int>();
        var sequence = new BuilderSequence();
        sequence.AddStep(() => ran.Add(1));
        sequence.AddStep(() => ran.Add(2));
        sequence.AddStep(new WaitForTimeSequenceStep(1));
        sequence.AddStep(() => ran.Add(3));
        sequence.Run();
        Assert.Throws<InvalidOperationException>(sequence.Run);
        Assert.Throws<InvalidOperationException>(() => sequence.AddStep(() => { }));
        Play(.5f);
        sequence.Dispose();
        Play(1);
        Assert.Equal([1, 2], ran);
    }

    [Fact]
    public void ADemolitionEndsOnceAndASecondRequestOnlyReplacesTheCallback()
    {
        var ended = new List<string>();
        var site = new SceneObject("Plot").AddComponent<ItemGroupZeroBuilding>(made =>
        {
            made.ZeroObjects = new SceneObject("Heap");
            made.destroyingTime = 2;
        });
        site.PlayDestroying(() => ended.Add("first"));
        Play(1.95f);
        site.PlayDestroying(() => ended.Add("second"));
        Assert.True(site.ZeroObjects.IsActive);
        Play(.1f);
        Assert.False(site.ZeroObjects.IsActive);
        Play(3);
        Assert.Equal(["second"], ended);
    }

    [Fact]
    public void APulseRunsAlongTheBulbsFromLeftToRight()
    {
        var chain = new SceneObject("Chain").Transform;
        foreach (int x in new[] { 2, 0, 4, 1, 3 }) new SceneObject("Bulb_HALO", chain).Transform.LocalPosition = new(x, 0, 0);
        chain.AddComponent<LightBulbsController>();
        Assert.Equal([1, 1.45f, 1.6f, 1.45f, 1],
            chain.Children.OrderBy(halo => halo.LocalPosition.X).Select(halo => MathF.Round(halo.LocalScale.X, 2)));
    }

    [Fact]
    public void ACannonWithoutAShotEffectStillCallsBack()
    {
        int shots = 0;
        var root = new SceneObject("Cannon").Transform;
        var barrel = new SceneObject("Barrel", new SceneObject("Pitch", new SceneObject("Yaw", root).Transform).Transform);
        var cannon = root.AddComponent<CannonAnimation>(made =>
        {
            made.animator = root.AddComponent<Animator>();
            made.animator.Controller = Assets.Load<AnimatorController>("Animation/Cannon");
            made.powerVfxRoot = new SceneObject("Fuse", barrel.Transform);
        });
        cannon.PlayShotAnimations(() => shots++);
        Play(.3f);
        Assert.Equal((true, 0), (cannon.powerVfxRoot.IsActive, shots));
        Play(2);
        Assert.Equal((false, 1), (cannon.powerVfxRoot.IsActive, shots));
    }

    [Theory]
    [InlineData(0, 1, 1)]                           // no gradient: plain white
    [InlineData(3, 3, .2f)]
    [InlineData(8, 6, .5f)]
    public void AGradientFillsSixSlots(int keys, int used, float lastRed)
    {
        var background = new SceneObject("Camera").AddComponent<Camera>().AddComponent<GradientBackground>();
        background.Gradient = keys == 0 ? null : new([.. Enumerable.Range(0, keys).Select(i => (i / 10f, new Color(i / 10f, 0, 0)))]);
        background.SetDirty();
        Play();
        var material = background.Material!;
        Assert.Equal((used, lastRed), (material.GetFloat("_GradientColorsSize"), material.GetColor("_GradientColors5").R));
        Assert.Equal(keys < 6 ? 1 : .5f, material.GetFloat("_GradientTimes5"));
    }

    [Fact]
    public void ABakedGradientFollowsTheWindowAndGivesTheCameraBack()
    {
        var camera = new SceneObject("Camera").AddComponent<Camera>(made => made.Clear = ClearMode.Sky);
        var background = camera.AddComponent<GradientBackground>(made => made.UseBakedRenderTexture = true);
        Screen.Resize(300, 500);
        Play();
        Assert.Equal((300, ClearMode.Color), (background.Material!.Texture!.Width, camera.Clear));
        background.Enabled = false;
        Assert.Equal(ClearMode.Sky, camera.Clear);
    }

    [Fact]
    public void ARadialGradientKeepsItsShapeInATexture()
    {
        var camera = new SceneObject("Camera").AddComponent<Camera>();
        var background = camera.AddComponent<GradientBackground>();
        camera.Target = new(400, 100);
        Play();
        Assert.Equal(4, background.Material!.GetFloat("_ScreenRatioWidthDividedByHeight"));
    }
}

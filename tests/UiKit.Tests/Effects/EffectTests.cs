using Engine;
using Engine.Rendering;
using Modules.General.HelperClasses;
using Modules.UiKit;
using Modules.UiKit.FlowKit.Tessel;
using Modules.UiKit.FlowKit.Tessel.Pool;
using PoolManager = Modules.UiKit.FlowKit.Tessel.Pool.PoolManager;

namespace UiKit.Tests;

public sealed class EffectTests : WorldTest
{
    const string Spark = "ab_spark";

    readonly SceneObject template;
    readonly EffectManager manager;

    public EffectTests()
    {
        template = Template.Make(Spark, Build);
        manager = EffectManager.Instance;
        manager.Initialize(new() { [Spark] = template });
    }

    [Fact]
    public void InstancesAreReusedAndStrangersDestroyed()
    {
        var first = manager.PlaySystemOnce(Spark)!;
        Assert.NotSame(first, manager.PlaySystemOnce(Spark));
        manager.ReturnHandlerToPool(first);
        manager.PoolHelper!.PushObject(first);
        Assert.Same(first, manager.PlaySystemOnce(Spark));
        Assert.NotSame(first, manager.PlaySystemOnce(Spark));

        var stranger = EngineObject.Instantiate(template).GetComponent<EffectHandler>()!;
        manager.ReturnHandlerToPool(stranger);
        Play();
        Assert.True(stranger.IsDestroyed);

        manager.ClearByPrefix("ab");
        Assert.Null(manager.PlaySystemOnce(Spark));
    }

    [Fact]
    public void APooledEffectIsAsItsTemplateMadeItHoweverItWasSortedLoopedAndTinted()
    {
        var effect = manager.CreateSystem(Spark, false)!;
        effect.AddSortingOrder(3);
        manager.SortSystem(effect, 10);
        Assert.Equal([12, 10, 11], effect.ParticleSystems.Select(system => system.SortingOrder));
        effect.SetLoop(true);
        effect.Color = default;
        effect.AddFxsDelay(1);
        manager.ReturnHandlerToPool(effect);
        Assert.Equal([(7, false, Color.White, 0f), (3, false, Color.White, 0), (5, false, Color.White, 0)],
            effect.ParticleSystems.Select(system => (system.SortingOrder, system.IsLooping, system.StartColor, system.StartDelay)));
    }

    [Fact]
    public void FinishedEffectsReturnAlsoAfterASecondInitializeAndLoopsStay()
    {
        var kept = new KeptEffect { Handler = manager.PlaySystemOnce(Spark) };
        var once = kept.Handler!;
        var loop = manager.CreateSystem(Spark, true, shouldOverrideLoops: true)!;
        loop.Play();
        manager.Initialize([]);
        Play(6);
        Assert.True(once.InPool);
        Assert.Null(kept.Handler);
        Assert.True(loop.IsPlaying);
    }

    [Fact]
    public void AnEffectBelowAnInactiveObjectReturnsTooUnlessItLoops()
    {
        var hidden = new SceneObject("Hidden");
        hidden.SetActive(false);
        var effect = manager.PlaySystemOnce(Spark, parent: hidden.Transform)!;
        var loop = manager.CreateSystem(Spark, true, parent: hidden.Transform)!;
        loop.SetLoop(true);
        loop.Play();
        Play(6);
        Assert.Equal((true, false), (effect.InPool, loop.InPool));
    }

    [Fact]
    public void AnInvalidSortingLayerIsIgnoredAndAValidOneIsUndoneInThePool()
    {
        SortingLayers.Define("Front");
        int front = SortingLayers.IdOf("Front");
        var effect = manager.CreateSystem(Spark, false)!;
        int initial = effect.ParticleSystems[0].SortingLayer;
        effect.ChangeSortingLayer("Front");
        manager.SortSystem(effect, sortingLayerID: 99, order: 0);
        Assert.All(effect.ParticleSystems, system => Assert.Equal(front, system.SortingLayer));
        manager.ReturnHandlerToPool(effect);
        Assert.Equal(initial, effect.ParticleSystems[0].SortingLayer);

        manager.PlaySystemOnce(Spark, default, default, front, order: 20);
        Assert.Equal([(front, 22), (front, 20), (front, 21)], effect.ParticleSystems.Select(one => (one.SortingLayer, one.SortingOrder)));
    }

    [Fact]
    public void ABareParticleSystemIsSortedAndLoopedWithItsChildren()
    {
        var root = new SceneObject("Root").AddComponent<Particles>(particles => particles.SortingOrder = 9);
        var child = new SceneObject("Child", root.Transform).AddComponent<Particles>();
        manager.SortSystem(root, sortingLayerID: 0, order: 4);
        manager.SetLoop(root, true);
        Assert.Equal((5, 4, true), (root.SortingOrder, child.SortingOrder, child.IsLooping));
    }

    [Fact]
    public void AnIdleEffectIsCreatedOnceAndLetsGoOfItWhenStopped()
    {
        var idle = new IdleEffect { idleEffectName = "spark" };
        var effect = idle.CreateAndPlayEffect("ab", ordersToAdd: 2)!;
        Assert.Same(effect, idle.CreateAndPlayEffect("ab", ordersToAdd: 2));
        Assert.Equal(9, effect.ParticleSystems[0].SortingOrder);
        idle.SetAlpha(.5f);
        idle.PauseEffect();
        Assert.Equal((.5f, true), (effect.Color.A, effect.IsPaused));

        idle.StopEffect();
        Assert.Same(effect, manager.PlaySystemOnce(Spark));
        idle.PauseEffect();
        idle.UpdateSortingOrder(100);
        Assert.Equal((true, 7), (effect.IsPlaying, effect.ParticleSystems[0].SortingOrder));
    }

    [Fact]
    public void ADelayedEffectEmitsLaterAlsoWhenFastForwarded()
    {
        var effect = manager.CreateSystem(Spark, false)!;
        var system = effect.ParticleSystems[0];
        system.Bursts = [new(0, 5)];
        effect.AddFxsDelay(.5f);
        effect.Simulate(.4f);
        Assert.Equal(0, system.Count);
        effect.Simulate(.6f);
        Assert.Equal(5, system.Count);
    }

    [Fact]
    public void TheAliveCheckRunsInTheUpdateAfterItsDelayHasPassed()
    {
        var alive = new Modules.UiKit.Extensions.EffectAliveHandler(manager.PoolHelper!, new(CheckDelay: 5));
        var effect = manager.PoolHelper!.PopObject(Spark)!;
        effect.Stop();
        alive.BindComponent(effect);
        for (int i = 0; i < 5; i++) alive.CustomUpdate(1);
        Assert.False(effect.InPool);
        alive.CustomUpdate(1);
        Assert.True(effect.InPool);
    }

    [Fact]
    public void TheServiceLoadsLinksAndReturnsItsEffectsToo()
    {
        Assets.Register("Effects/Flash", Build);
        var service = new EffectService();
        service.Initialize(new Settings([AssetLink.To("Effects/Missing"), AssetLink.To("Effects/Flash")]));
        var effect = service.PlaySystemOnce("Flash")!;
        Assert.Null(effect.Transform.Parent);
        Assert.Null(service.PlaySystemOnce("Missing"));
        Play(4);
        Assert.True(effect.InPool);
    }

    [Fact]
    public void HousekeepingSortsAnchorsAndTrimsOnlyQuietPools()
    {
        var owner = new SceneObject("Pools").AddComponent<PoolManager>(
            made => made.components = [new PoolManagerComponentLifeTime(2), new PoolManagerComponentSorter(.5f)]);
        Play();
        int[] sizes = [2, 5, 5];
        var pools = Array.ConvertAll(sizes, size => owner.GetComponentPool(Template.Make("Fx", Build).Transform, true, size)!);
        Play(1.5f);
        Assert.Equal([2, 0, 1], pools.Select(pool => pool.Data.RootTransform.SiblingIndex));

        pools[0].Push(pools[0].Pop());
        Play(1.5f);
        Assert.Equal(sizes, pools.Select(pool => pool.Count));
        Play(1);
        Assert.Equal([1, 4, 4], pools.Select(pool => pool.Count));
    }

    static void Build(SceneObject root)
    {
        foreach (int order in new[] { 7, 3, 5 })
            new SceneObject("Part", root.Transform).AddComponent<Particles>(particles => particles.SortingOrder = order);
        root.AddComponent<EffectHandler>().FillAllFields();
    }

    sealed record Settings(List<AssetLink> EffectAssetLinks) : IEffectSettings;
}

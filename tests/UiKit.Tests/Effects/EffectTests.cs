using Engine;
using Engine.Rendering;
using Modules.General.HelperClasses;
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
    public void SortingKeepsTheOrderAndIsRestoredInThePool()
    {
        var effect = manager.CreateSystem(Spark, false)!;
        effect.AddSortingOrder(3);
        manager.SortSystem(effect, 10);
        Assert.Equal([12, 10, 11], effect.ParticleSystems.Select(system => system.SortingOrder));
        manager.ReturnHandlerToPool(effect);
        Assert.Equal([7, 3, 5], effect.ParticleSystems.Select(system => system.SortingOrder));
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

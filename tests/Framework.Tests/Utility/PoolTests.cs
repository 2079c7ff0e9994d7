using Engine;
using Modules.General.Pool;

namespace Framework.Tests.Utility;

public sealed class PoolTests : WorldTest
{
    sealed class Effect : Component, IPoolRestorable
    {
        public int Restored;

        public void Restore() => Restored++;
    }

    [Fact]
    public void ObjectsComeBackInTheOrderOfTheirReturn()
    {
        var pool = PoolManager.Instance.Pool;
        var template = Template.Make("effect", root => root.AddComponent<Effect>()).GetComponent<Effect>()!;
        Effect a = pool.TakeObject(template)!;
        Effect b = pool.TakeObject(template)!;
        Assert.Same(PoolManager.Instance.WorkAnchor, a.Transform.Parent);

        Assert.True(pool.Restore(b) && pool.Restore(a) && pool.Restore(a));
        Assert.False(a.SceneObject.IsActive);
        Assert.Equal(1, a.Restored);
        Assert.Same(b, pool.TakeObject(template));
        Assert.Same(a, pool.TakeObject(template));
        Assert.Equal(2, pool.CreatedCount);

        Assert.False(pool.Restore(new SceneObject("stranger")));
    }

    [Fact]
    public void ClearingKeepsWhatIsInUse()
    {
        var pool = PoolManager.Instance.MakePool("mine");
        var template = Template.Make("thing", _ => { });
        var used = pool.TakeObject(template)!;
        var idle = pool.TakeObject(template)!;
        pool.Restore(idle);
        PoolManager.Instance.ClearPool("mine");
        World.Advance(0);
        Assert.True(idle == null && used != null);
        Assert.Same(pool, PoolManager.Instance.GetPool("mine"));
        PoolManager.Instance.ClearPool("mine", clearWorkList: true);
        Assert.Null(PoolManager.Instance.GetPool("mine"));
    }

    [Fact]
    public void ComponentsAreRestoredByTheirGroupsSetting()
    {
        var pool = PoolManager.Instance.Pool;
        Effect[] templates = [new SceneObject("a").AddComponent<Effect>(), new SceneObject("b").AddComponent<Effect>()];
        Effect[] effects = [.. templates.Select(template => pool.TakeObject(template)!)];
        pool.SetRestoreComponentsByDefault(false);
        pool.SetRestoreComponentsForObject(templates[1], true);
        Assert.All(effects, effect => Assert.True(pool.Restore(effect)));
        Assert.Equal([0, 1], effects.Select(effect => effect.Restored));
        PoolManager.Instance.ClearGroup("Pool", templates[0]);
        Assert.Equal(1, pool.CreatedCount);
    }

    [Fact]
    public void ThePoolWorksAfterASceneLoadHasDestroyedItsInstances()
    {
        var pool = PoolManager.Instance.Pool;
        var template = Template.Make("thing", _ => { });
        pool.Restore(pool.TakeObject(template));
        World.Scenes.Register("Next", () => { });
        World.Scenes.Load("Next");
        Play();
        Assert.Equal("PoolManager/Work", pool.TakeObject(template)!.Transform.Parent!.SceneObject.Path);
        Assert.Equal(1, pool.CreatedCount);
    }

    [Fact]
    public void EqualPlainTemplatesShareAGroup()
    {
        var pool = PoolManager.Instance.Pool;
        var first = pool.TakeObject(new Plain());
        pool.Restore(first);
        Assert.Same(first, pool.TakeObject(new Plain()));
    }

    sealed record Plain;
}

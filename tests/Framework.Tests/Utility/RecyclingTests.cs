using Engine;
using Modules.General.HelperClasses;

namespace Framework.Tests.Utility;

public sealed class RecyclingTests : WorldTest
{
    [Fact]
    public void AReusedObjectIsLikeNewAndOldReferencesLetGo()
    {
        var template = MakeTemplate(poolable => poolable.sendPoolableActivateDeactivateMessages = true);
        var first = ObjectPoolController.Instantiate(template);
        var probe = first.GetComponent<Probe>()!;
        var reference = new PoolableReference<Probe>(probe);
        first.Transform.LocalScale = new(3);
        Play();
        Assert.Same(probe, reference.Get());

        ObjectPoolController.Destroy(first);
        ObjectPoolController.Destroy(first);
        Assert.Equal(("POOL:Crate", 0), (first.Transform.Parent!.Name, RegisteredComponentController.InstanceCountOfType<Probe>()));
        Assert.Same(first, ObjectPoolController.Instantiate(template, Vector3.UnitX, Quaternion.Identity));
        Assert.Equal((Vector3.UnitX, Vector3.One, true), (first.Transform.Position, first.Transform.LocalScale, first.IsActive));
        Assert.Equal(["created", "started", "destroyed", "deactivated", "created", "started", "activated"], probe.Calls);
        Assert.Null(reference.Get());
        Assert.Same(probe, Assert.Single(RegisteredComponentController.GetAllOfType<ProbeBase>()));
        Assert.Empty(RegisteredComponentController.GetAllOfType<RegisteredComponent>());
    }

    [Fact]
    public void CopiesBeyondThePoolsSizeAreDestroyedAndPooledChildrenAreNot()
    {
        var template = MakeTemplate(poolable =>
        {
            poolable.maxPoolSize = 2;
            poolable.preloadCount = 2;
        });
        ObjectPoolController.Preload(template);
        var parent = new SceneObject("Parent");
        SceneObject[] copies = [.. Enumerable.Range(0, 3).Select(_ => ObjectPoolController.Instantiate(template))];
        foreach (var copy in copies) copy.Transform.SetParent(parent.Transform);
        Play();
        ObjectPoolController.Destroy(parent);
        Play();
        Assert.Equal([false, false, true], copies.Select(copy => copy == null));
        var pooled = copies[0].GetComponent<PoolableObject>()!;
        Assert.Equal((true, 2, 0), (pooled.WasPreloaded, pooled.GetUsageCount(), pooled.GetAllPoolableObjectsOfMyKind(false)!.Length));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void APoolSurvivesASceneLoadOnlyWhenToldTo(bool doNotDestroyOnLoad)
    {
        var template = MakeTemplate(poolable => poolable.doNotDestroyOnLoad = doNotDestroyOnLoad);
        World.Scenes.Register("Next", () => { });
        var first = ObjectPoolController.Instantiate(template);
        ObjectPoolController.Destroy(first);
        World.Scenes.Load("Next");
        Play();
        var second = ObjectPoolController.Instantiate(template);
        Assert.Equal(doNotDestroyOnLoad, ReferenceEquals(first, second));
        World.Scenes.Load("Next");
        Play();
        Assert.Equal(doNotDestroyOnLoad, second != null);
    }

    [Fact]
    public void ParkingAllOfAKindSparesACopyMadeWithoutThePool()
    {
        var template = MakeTemplate(_ => { });
        ObjectPoolController.Instantiate(template);
        var second = ObjectPoolController.Instantiate(template).GetComponent<PoolableObject>()!;
        var unpooled = ObjectPoolController.InstantiateWithoutPool(template);
        Play();
        Assert.Equal((2, 2), (second.GetSerialNumber(), second.DeactivateAllPoolableObjectsOfMyKind()));
        Assert.Same(unpooled, Assert.Single(RegisteredComponentController.GetAllOfType(typeof(Probe))).SceneObject);
    }

    [Fact]
    public void ASecondCreationHookDoesNotRegisterTwice()
    {
        ObjectPoolController.Instantiate(MakeTemplate(_ => { })).BroadcastMessage(Messages.Created);
        Assert.Equal(1, RegisteredComponentController.InstanceCountOfType<Probe>());
    }

    static SceneObject MakeTemplate(Action<PoolableObject> configure) => Template.Make("Crate", root =>
    {
        root.AddComponent(configure);
        root.AddComponent<Probe>();
    });

    abstract class ProbeBase : RegisteredComponent;

    sealed class Probe : ProbeBase
    {
        public readonly List<string> Calls = [];

        protected override void OnCreated()
        {
            base.OnCreated();
            Calls.Add("created");
        }

        protected override void OnStarted() => Calls.Add("started");

        protected override void OnDestroyed()
        {
            Calls.Add("destroyed");
            base.OnDestroyed();
        }

        void OnPoolableObjectActivated() => Calls.Add("activated");

        void OnPoolableObjectDeactivated() => Calls.Add("deactivated");
    }
}

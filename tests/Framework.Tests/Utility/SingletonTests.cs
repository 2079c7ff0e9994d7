using Engine;
using Modules.General.HelperClasses;

namespace Framework.Tests.Utility;

public sealed class SingletonTests : IDisposable
{
    readonly World world = new();
    readonly List<string> log = [];

    public SingletonTests() => Log.Written += Note;

    public void Dispose()
    {
        Log.Written -= Note;
        world.Dispose();
    }

    void Note(LogLevel level, string message, EngineObject? about) => log.Add(message);

    sealed class Keeper : SingletonBehaviour<Keeper>;

    [Fact]
    public void AComponentIsMadeOnDemandUntilItsEnd()
    {
        Assert.Null(Keeper.InstanceIfExist);
        var made = Keeper.Instance;
        Assert.Equal("AutoSingletons/Keeper", made.SceneObject.Path);
        Assert.Same(made, Keeper.Instance);

        new SceneObject("second").AddComponent<Keeper>();
        Assert.Equal(["Create singleton : Keeper", "More than one awake of SingletonBehaviour Keeper"], log);
        Assert.Same(made, Keeper.Instance);

        foreach (var keeper in world.Scenes.FindAll<Keeper>()) EngineObject.Destroy(keeper.SceneObject);
        world.Advance(0);
        Assert.False(Keeper.HasFoundInstance);
        Assert.True(Keeper.Instance == null);
    }
}

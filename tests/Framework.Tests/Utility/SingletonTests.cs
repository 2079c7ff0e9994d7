using Engine;
using Modules.General.HelperClasses;

namespace Framework.Tests.Utility;

public sealed class SingletonTests : WorldTest
{
    sealed class Keeper : SingletonBehaviour<Keeper>;

    sealed class MissingSettings : ScriptableSingleton<MissingSettings>
    {
        public int amount = 5;
    }

    [Fact]
    public void SettingsWithoutAFileAreTheDefaults()
    {
        Assert.False(MissingSettings.DoesInstanceExist);
        Assert.Empty(TakeLog());
        Assert.Equal(5, MissingSettings.Instance.amount);
        Assert.Same(MissingSettings.Instance, MissingSettings.Instance);
        Assert.Equal("No instance of MissingSettings found, using default values", Assert.Single(TakeLog()));
    }

    [Fact]
    public void AComponentIsCreatedOnDemandUntilTheLastIsDestroyed()
    {
        Assert.Null(Keeper.InstanceIfExist);
        var made = Keeper.Instance;
        Assert.Equal("AutoSingletons/Keeper", made.SceneObject.Path);
        Assert.Same(made, Keeper.Instance);

        new SceneObject("second").AddComponent<Keeper>();
        Assert.Equal(["Create singleton : Keeper", "More than one awake of SingletonBehaviour Keeper"], TakeLog());
        Assert.Same(made, Keeper.Instance);

        foreach (var keeper in World.Scenes.FindAll<Keeper>()) EngineObject.Destroy(keeper.SceneObject);
        World.Advance(0);
        Assert.False(Keeper.HasFoundInstance);
        Assert.True(Keeper.Instance == null);
    }
}

using Engine;
using Engine.Rendering;
using Modules.General;
using Modules.UiKit.Builder;

namespace UiKit.Tests.Builder;

/// <summary>The kit's own service, on a world without any of the optional parts and without a screen. No show may hang for that.</summary>
public sealed class PlainWorldTests : KitTest
{
    readonly BuilderService builder;
    readonly BuilderSettings settings = new() { IsEnoughCurrency = _ => false };
    readonly List<string> events = [];

    public PlainWorldTests()
    {
        Assets.Register("Plain World", BuildWorld);
        builder = new SceneObject("Builder").AddComponent<BuilderService>(service => service.builderPrefab = "Plain World");
        Services.CreateServiceSingleton<IBuilderService, BuilderService>(builder);
        builder.Initialize(settings);
        builder.Events.ContinueButtonRequested += () => events.Add("continue");
        builder.Events.ItemUnlockPanelRequested += events.Add;
        builder.Events.LocationVisualUnlockFinished += events.Add;
    }

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void ALocationWithoutSceneryOpensAfterTheDelayOfTheSettings(float delay)
    {
        settings.LocationUnlockDelay = delay;
        builder.UnlockService.QueueLocationUnlock("bay");
        Assert.True(builder.TryShowUnlock());
        Play(.9f + delay);
        Assert.Empty(events);
        BuilderController.Instance!.FindLocationController(BuilderData.Instance.StartLocationId)!.SceneObject.SetActive(false);
        Play(.6f);
        Assert.Equal(["bay", "continue"], events);
    }

    [Fact]
    public void ATrophyALocationAndAnItemAreShownInThatOrder()
    {
        settings.IsEnoughCurrency = _ => true;
        builder.UnlockService.QueueLocationUnlock("bay");
        builder.TrophiesService.IncrementLevelTrophy("artifact_01");
        Assert.True(builder.CanUnlock() && builder.TryShowUnlock());
        for (int show = 0; show < 3; show++)
        {
            Play(6);
            builder.Events.ClickContinue();
        }
        Assert.Equal(["continue", "bay", "continue", "carousel"], events);
    }

    static void BuildWorld(SceneObject root)
    {
        var data = BuilderData.Instance;
        root.AddComponent<BuilderController>().fairCamera = new SceneObject("Camera", root.Transform).AddComponent<Camera>();
        foreach (string id in data.LocationIds)
        {
            var location = new SceneObject(id, root.Transform).AddComponent<LocationController>();
            location.locationId = id;
            location.cameraAnchor = location.Transform;
        }
        var plot = root.Transform.Find(data.StartLocationId)!.AddComponent<ItemGroup>();
        plot.itemId = data.ItemsUnlockOrder[0].Id;
        plot.cameraAnchor = plot.Transform;
        var shelf = root.AddComponent<TrophyRoots>();
        shelf.spawnVfx = new("Sparkle");
        foreach (string type in data.TrophyTypes)
        {
            var place = new SceneObject(type, root.Transform).Transform;
            var tap = new SceneObject("Target", place);
            shelf.trophyRoots.Add(new() { trophyType = type, objectAnchor = place, cameraAnchor = place, builderFreeLookTargetGo = tap });
        }
    }
}

using Engine;
using Engine.Rendering;

namespace Modules.UiKit.Builder;

/// <summary>The root of the builder's world. It must be the first component of its object: the others read its instance.</summary>
public class BuilderController : Component
{
    static readonly PerWorld<BuilderController?> instance = new(() => null);

    [Authored] public SceneObject locationUnlockVfx = null!;
    [Authored] public Camera fairCamera = null!;

    LocationController[] locationItemsControllers = [];

    /// <summary>The world that was created last; null before the first, and equal to null once it is destroyed.</summary>
    public static BuilderController? Instance => instance.Value;

    /// <summary>The template of the effect with which a location opens.</summary>
    public SceneObject LocationUnlockVfx => locationUnlockVfx;
    public Camera BuilderCamera => fairCamera;

    /// <summary>The transform that every camera move acts on: the shakes root above the camera.</summary>
    public Transform CameraRoot => fairCamera.GetOrAddShakesContainer().ShakesRoot;

    /// <summary>The parent that the game has given to the world; null for the scene root.</summary>
    public Transform? GameRoot => BuilderService.Service!.Settings?.Root;

    public LocationController? FindLocationController(string locationId) =>
        Array.Find(locationItemsControllers, location => location.LocationId == locationId);

    /// <summary>Finds an item in the first location that has it; null if none has.</summary>
    public ItemQueryData? QueryItem(string itemId)
    {
        foreach (var location in locationItemsControllers)
            if (location.FindItemGroup(itemId) is { } group) return new(itemId, location, group);
        return null;
    }

    protected override void OnCreated()
    {
        instance.Value = this;
        locationItemsControllers = [.. GetComponentsInChildren<LocationController>(includeInactive: true)];
    }
}

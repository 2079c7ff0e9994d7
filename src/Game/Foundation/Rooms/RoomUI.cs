using Engine;
using Engine.Interface;
using Engine.Rendering;

/// <summary>The base of a room's UI. It attaches itself to the current room when it is created.</summary>
public abstract class RoomUI : Component
{
    List<CanvasGroup> groups = [];
    List<Particles> particles = [];
    TextColorManager textColorManager = null!;

    public Room? Room { get; private set; }

    /// <summary>Applies <see cref="CheatOverrides.UIVisible"/>.</summary>
    public void UpdateVisibility()
    {
        bool isVisible = Env.Instance.Overrides.UIVisible;
        foreach (var group in groups) group.Alpha = isVisible ? 1 : 0;
        foreach (var system in particles) system.Enabled = isVisible;
    }

    public void UpdateTextColors() => textColorManager.UpdateColors();

    protected override void OnCreated()
    {
        if (Env.Instance == null) return;               // the controller of this scene starts the game
        textColorManager = new(SceneObject);
        groups = GetComponentsInChildren<CanvasGroup>();
        // Inner groups fade hints and effects on their own; showing the interface must not reveal those.
        groups = groups.FindAll(group => group.Transform.Parent?.GetComponentInParent<CanvasGroup>() == null);
        particles = GetComponentsInChildren<Particles>(includeInactive: true);
        UpdateVisibility();
        Room = Env.Instance.Rooms.CurrentRoom;
        Room?.OnRoomUILoaded(this);
    }
}

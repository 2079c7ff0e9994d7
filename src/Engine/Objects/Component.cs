namespace Engine;

/// <summary>
/// Base class of the components of a scene object. The world calls these life cycle hooks, where they are overridden:
/// <list type="bullet">
/// <item><see cref="OnCreated"/> once, inside the call that creates an active object (parents first); for an object that
/// is created inactive, inside the call that first activates it.</item>
/// <item><see cref="OnEnabled"/> each time the component becomes active, after all creation hooks of the same call.</item>
/// <item><see cref="OnStarted"/> once, before the first physics step or frame call.</item>
/// <item><see cref="OnPhysicsStep"/> before each fixed step, <see cref="OnFrame"/> and <see cref="OnLateFrame"/> each frame.</item>
/// <item><see cref="OnDisabled"/> when it stops being active, <see cref="OnDestroyed"/> on destruction if it was ever created.</item>
/// </list>
/// An exception in a hook is logged and does not stop other components.
/// </summary>
public abstract class Component : EngineObject
{
    internal readonly TypeHooks Hooks;
    internal bool IsCreated, IsRunning, IsStarted, HasRoutines;
    internal int Listed;                            // bit per call list that holds this component

    [Authored] bool enabled = true;

    protected Component() => Hooks = TypeHooks.Of(GetType());

    public SceneObject SceneObject { get; internal set; } = null!;

    public Transform Transform => SceneObject.Transform;

    public override string Name { get => SceneObject.Name; set => SceneObject.Name = value; }

    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value) return;
            enabled = value;
            Activation.Refresh(this);
        }
    }

    /// <summary>Whether the component is enabled and its object is active in the hierarchy.</summary>
    public bool IsActive => enabled && !IsDestroyed && SceneObject.IsActive;

    protected internal virtual void OnCreated() { }
    protected internal virtual void OnEnabled() { }
    protected internal virtual void OnStarted() { }
    protected internal virtual void OnPhysicsStep() { }
    protected internal virtual void OnFrame() { }
    protected internal virtual void OnLateFrame() { }
    protected internal virtual void OnDisabled() { }
    protected internal virtual void OnDestroyed() { }

    public T AddComponent<T>(Action<T>? prepare = null) where T : Component, new() => SceneObject.AddComponent(prepare);
    public T? GetComponent<T>() where T : class => SceneObject.GetComponent<T>();
    public T? GetComponentInChildren<T>(bool includeInactive = false) where T : class =>
        SceneObject.GetComponentInChildren<T>(includeInactive);
    public T? GetComponentInParent<T>(bool includeInactive = false) where T : class => SceneObject.GetComponentInParent<T>(includeInactive);
    public List<T> GetComponentsInChildren<T>(bool includeInactive = false) where T : class =>
        SceneObject.GetComponentsInChildren<T>(includeInactive);

    /// <summary>Starts a coroutine. Its first step runs at once, then one per frame for as long as this component is active.</summary>
    public Routine StartRoutine(System.Collections.IEnumerator steps) => World.Current.Routines.Start(this, steps);

    public void StopRoutines() => World.Current.Routines.StopAll(this);
}

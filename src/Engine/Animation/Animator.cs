using System.Collections.Concurrent;

namespace Engine.Animation;

/// <summary>
/// An animation state machine that plays a controller's states on its object's <see cref="IPosable"/> (a character), or on its
/// descendants by path. A trigger stays set until a transition consumes it; transitions are evaluated once per frame, after
/// the tweens.
/// <para>Clip events are raised through <see cref="EventFired"/>; one written with brackets, as "AnimationEvent()", calls
/// the method of that name on the components of this object.</para>
/// </summary>
public sealed class Animator : Component, IAnimated
{
    const int MaxTransitionsPerFrame = 8;
    const float SwapFade = .2f;

    static readonly ConcurrentDictionary<string, int> ids = new();

    readonly Dictionary<int, float> parameters = [];
    readonly HashSet<int> triggers = [];
    readonly Dictionary<string, StateBehaviour[]> behaviours = [];

    [Authored] AnimatorController? controller;
    AnimatorState? state;
    IPosable? poseTarget;
    bool isPoseTargetKnown;

    public Animator() => Player.EventFired += Dispatch;

    /// <summary>Raised for each clip event as its time passes, for sounds and effects.</summary>
    public event Action<ClipEvent>? EventFired;

    /// <summary>The controller, or null. Swapping it cross-fades into the new controller's start state.</summary>
    public AnimatorController? Controller
    {
        get => controller;
        set
        {
            if (ReferenceEquals(controller, value)) return;
            controller = value;
            state = null;
            triggers.Clear();
            behaviours.Clear();
            if (poseTarget is not ObjectPoser objects) return;
            objects.Restore();
            isPoseTargetKnown = false;
        }
    }

    /// <summary>Whether the state is kept while the object is inactive; otherwise the animator restarts.</summary>
    [Authored] public bool KeepsState { get; set; }

    /// <summary>Whether the animator runs on unscaled time.</summary>
    [Authored] public bool IsUnscaled { get; set; }

    public ClipPlayer Player { get; } = new();

    public AnimatorState? State => state ?? controller?.Start;

    /// <summary>The names of all triggers, in the controller's order.</summary>
    public IReadOnlyList<string> Triggers => controller?.Triggers ?? [];

    /// <summary>The id of a parameter or state name, stable for the lifetime of the process.</summary>
    public static int IdOf(string name) => ids.GetOrAdd(name, static _ => ids.Count + 1);

    public void SetTrigger(string name) => triggers.Add(IdOf(name));
    public void SetTrigger(int id) => triggers.Add(id);
    public void ResetTrigger(string name) => triggers.Remove(IdOf(name));
    public void ResetTrigger(int id) => triggers.Remove(id);

    public void SetFlag(string name, bool value) => SetFlag(IdOf(name), value);
    public void SetFlag(int id, bool value) => parameters[id] = value ? 1 : 0;
    public bool GetFlag(string name) => GetNumber(name) != 0;

    public void SetNumber(string name, float value) => SetNumber(IdOf(name), value);
    public void SetNumber(int id, float value) => parameters[id] = value;
    public float GetNumber(string name) => GetNumber(IdOf(name));
    public float GetNumber(int id) => parameters.GetValueOrDefault(id);

    /// <summary>
    /// Enters a state regardless of transitions, with a cross-fade in seconds. A state that is still playing is not restarted.
    /// </summary>
    public void Play(string name, float fade = 0)
    {
        if (controller?.Find(name) is not { } next) Log.Warning($"\"{SceneObject.Path}\" has no state \"{name}\" to play.", this);
        else if (next != state || Player.IsFinished) Enter(next, fade);
    }

    /// <summary>This animator's first state behaviour of a class, or null.</summary>
    public T? GetBehaviour<T>() where T : StateBehaviour
    {
        if (controller == null) return null;
        foreach (var at in controller.States)
            foreach (var behaviour in BehavioursOf(at)) if (behaviour is T found) return found;
        return null;
    }

    /// <summary>All state behaviours of a class, in state order.</summary>
    public IEnumerable<T> GetBehaviours<T>() where T : StateBehaviour => controller?.States.SelectMany(BehavioursOf).OfType<T>() ?? [];

    /// <summary>Resets to the start state and its pose, and clears all triggers and parameters.</summary>
    public void Rebind()
    {
        Reset();
        parameters.Clear();
        Advance(0);
    }

    /// <summary>Evaluates transitions and applies the pose after a time step in seconds. The world calls this every frame.</summary>
    public void Advance(float seconds)
    {
        if (controller == null) return;
        if (state == null) Enter(controller.Start, SwapFade);
        TakeTransitions();
        if (state?.Rate is { } rate) Player.Rate = GetNumber(rate);
        var target = PoseTarget;
        if (!Player.IsAtRest || target.HasProceduralMotion)
        {
            Player.Update(seconds);
            target.ApplyPose(Player.Pose, seconds);
        }
        Player.RaiseEvents();
    }

    protected internal override void OnEnabled() => AnimationRunner.Add(this);

    protected internal override void OnDisabled()
    {
        AnimationRunner.Remove(this);
        if (!SceneObject.IsActive && !KeepsState) Reset();
    }

    IPosable PoseTarget
    {
        get
        {
            if (isPoseTargetKnown) return poseTarget!;
            isPoseTargetKnown = true;
            return poseTarget = GetComponent<IPosable>()
                ?? new ObjectPoser(Transform, controller!.Name, controller.States.Select(state => state.Clip));
        }
    }

    void Reset()
    {
        state = null;
        triggers.Clear();
        Player.Stop();
    }

    void TakeTransitions()
    {
        for (int i = 0; i < MaxTransitionsPerFrame && FindTransition() is { } transition; i++) Enter(transition.To, transition.Fade);
    }

    Transition? FindTransition()
    {
        if (controller == null) return null;
        foreach (var transition in controller.Transitions)
        {
            if (transition.From != null && transition.From != state) continue;
            if (transition.Trigger is { } trigger && !triggers.Contains(trigger)) continue;
            if (transition.AtEnd && Player.Time < state!.Clip.Length) continue;
            if (!Holds(transition.Conditions)) continue;
            if (transition.Trigger is { } used) triggers.Remove(used);
            if (transition.To != state || transition.Again) return transition;
        }
        return null;
    }

    bool Holds(Condition[] conditions)
    {
        foreach (var condition in conditions) if (!condition.Holds(GetNumber(condition.Parameter))) return false;
        return true;
    }

    void Enter(AnimatorState next, float fade)
    {
        var last = state;
        state = next;
        float rate = next.Rate == null ? 1 : GetNumber(next.Rate), offset = next.Offset == null ? 0 : GetNumber(next.Offset);
        Player.Play(next.Clip, fade, rate, offset * next.Clip.Length);
        if (last != null) foreach (var behaviour in BehavioursOf(last)) CallGuarded(behaviour.OnLeave);
        // A behaviour's OnLeave may already have entered another state.
        if (state == next) foreach (var behaviour in BehavioursOf(next)) CallGuarded(behaviour.OnEnter);
    }

    StateBehaviour[] BehavioursOf(AnimatorState at)
    {
        if (at.Behaviours.Count == 0) return [];
        if (behaviours.TryGetValue(at.Name, out var created)) return created;
        return behaviours[at.Name] = [.. at.Behaviours.Select(Make).OfType<StateBehaviour>()];

        StateBehaviour? Make(string name)
        {
            var behaviour = TypeRegistry.Create<StateBehaviour>(name);
            if (behaviour == null) Log.Error($"\"{controller!.Name}\": \"{at.Name}\" names \"{name}\", which is no state behaviour.", this);
            else behaviour.Animator = this;
            return behaviour;
        }
    }

    void Dispatch(ClipEvent clipEvent)
    {
        try
        {
            EventFired?.Invoke(clipEvent);
            if (clipEvent.IsCall) MethodCalls.Call(SceneObject, clipEvent.Name, clipEvent.Text);
        }
        catch (Exception error)
        {
            Log.Unhandled(error, this);
        }
    }

    void CallGuarded(Action call)
    {
        try
        {
            call();
        }
        catch (Exception error)
        {
            Log.Unhandled(error, this);
        }
    }
}

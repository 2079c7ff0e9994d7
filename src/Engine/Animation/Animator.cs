using System.Collections.Concurrent;

namespace Engine.Animation;

/// <summary>
/// Plays the states of a controller on its object: on the component there that takes poses (a character), or on the
/// objects below, by their paths. A trigger waits until a way uses it up; the ways are looked through once a frame, after
/// the tweens.
/// <para>Events of the clips are told by <see cref="EventFired"/>; one written with brackets, as "AnimationEvent()", calls
/// the method of that name on the components of this object.</para>
/// </summary>
public sealed class Animator : Component, IMoving
{
    const int MostWaysAtOnce = 8;
    const float SwapFade = .2f;

    static readonly ConcurrentDictionary<string, int> ids = new();

    readonly Dictionary<int, float> numbers = [];
    readonly HashSet<int> triggers = [];
    readonly Dictionary<string, StateBehaviour[]> behaviours = [];

    [Authored] AnimatorController? controller;
    AnimatorState? state;
    IPosable? body;
    bool isBodyKnown;

    public Animator() => Player.EventFired += Tell;

    /// <summary>Each event of the clips as its moment passes: for sound and dust.</summary>
    public event Action<ClipEvent>? EventFired;

    /// <summary>May be swapped at any time; the new one begins at its start, and the movement goes over into it.</summary>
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
            if (body is not ObjectPoser objects) return;
            objects.Release();
            isBodyKnown = false;
        }
    }

    /// <summary>Goes on where it was after the object was inactive, instead of beginning anew.</summary>
    [Authored] public bool KeepsState { get; set; }

    /// <summary>Runs in real time, whatever the time scale.</summary>
    [Authored] public bool IsUnscaled { get; set; }

    public ClipPlayer Player { get; } = new();

    public AnimatorState? State => state ?? controller?.Start;

    /// <summary>Names of all triggers, in the order of the controller.</summary>
    public IReadOnlyList<string> Triggers => controller?.Triggers ?? [];

    /// <summary>A number that stands for the name of a parameter or state, the same for as long as the program runs.</summary>
    public static int IdOf(string name) => ids.GetOrAdd(name, static _ => ids.Count + 1);

    public void SetTrigger(string name) => triggers.Add(IdOf(name));
    public void SetTrigger(int id) => triggers.Add(id);
    public void ResetTrigger(string name) => triggers.Remove(IdOf(name));
    public void ResetTrigger(int id) => triggers.Remove(id);

    public void SetFlag(string name, bool value) => SetFlag(IdOf(name), value);
    public void SetFlag(int id, bool value) => numbers[id] = value ? 1 : 0;
    public bool GetFlag(string name) => GetNumber(name) != 0;

    public void SetNumber(string name, float value) => SetNumber(IdOf(name), value);
    public void SetNumber(int id, float value) => numbers[id] = value;
    public float GetNumber(string name) => GetNumber(IdOf(name));
    public float GetNumber(int id) => numbers.GetValueOrDefault(id);

    /// <summary>Goes to a state whatever the ways say. One that is still playing goes on.</summary>
    public void Play(string name, float fade = 0)
    {
        if (controller?.Find(name) is not { } next) Log.Warning($"\"{SceneObject.Path}\" has no state \"{name}\" to play.", this);
        else if (next != state || Player.IsFinished) Enter(next, fade);
    }

    public void Play(int id, float fade = 0)
    {
        if (controller != null) foreach (var next in controller.States) if (IdOf(next.Name) == id) Play(next.Name, fade);
    }

    /// <summary>The behaviour of that class that a state of this animator carries.</summary>
    public T? GetBehaviour<T>() where T : StateBehaviour
    {
        if (controller == null) return null;
        foreach (var at in controller.States)
            foreach (var behaviour in BehavioursOf(at)) if (behaviour is T found) return found;
        return null;
    }

    /// <summary>All behaviours of that class, in the order of the states.</summary>
    public IEnumerable<T> GetBehaviours<T>() where T : StateBehaviour => controller?.States.SelectMany(BehavioursOf).OfType<T>() ?? [];

    /// <summary>Back to the start state and its pose; triggers and numbers are forgotten.</summary>
    public void Rebind()
    {
        Reset();
        numbers.Clear();
        Advance(0);
    }

    /// <summary>Uses up triggers and shows the pose at once; the world does this each frame with the time gone by.</summary>
    public void Advance(float seconds)
    {
        if (controller == null) return;
        if (state == null) Enter(controller.Start, SwapFade);
        TakeWays();
        if (state?.Rate is { } rate) Player.Rate = GetNumber(rate);
        var target = Body;
        if (!Player.IsAtRest || target.IsAlive)
        {
            Player.Update(seconds);
            target.Take(Player.Pose, seconds);
        }
        Player.Report();
    }

    protected internal override void OnEnabled() => AnimationRunner.Add(this);

    protected internal override void OnDisabled()
    {
        AnimationRunner.Remove(this);
        if (!SceneObject.IsActive && !KeepsState) Reset();
    }

    IPosable Body
    {
        get
        {
            if (isBodyKnown) return body!;
            isBodyKnown = true;
            return body = GetComponent<IPosable>()
                ?? new ObjectPoser(Transform, controller!.Name, controller.States.Select(state => state.Clip));
        }
    }

    void Reset()
    {
        state = null;
        triggers.Clear();
        Player.Stop();
    }

    void TakeWays()
    {
        for (int i = 0; i < MostWaysAtOnce && FindWay() is { } way; i++) Enter(way.To, way.Fade);
    }

    Transition? FindWay()
    {
        if (controller == null) return null;
        foreach (var way in controller.Transitions)
        {
            if (way.From != null && way.From != state) continue;
            if (way.Trigger is { } trigger && !triggers.Contains(trigger)) continue;
            if (way.AtEnd && Player.Time < state!.Clip.Length) continue;
            if (!Holds(way.Conditions)) continue;
            if (way.Trigger is { } used) triggers.Remove(used);
            if (way.To != state || way.Again) return way;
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
        if (last != null) foreach (var behaviour in BehavioursOf(last)) Guard(behaviour.OnLeave);
        // Leaving may have led elsewhere already.
        if (state == next) foreach (var behaviour in BehavioursOf(next)) Guard(behaviour.OnEnter);
    }

    StateBehaviour[] BehavioursOf(AnimatorState at)
    {
        if (at.Behaviours.Count == 0) return [];
        if (behaviours.TryGetValue(at.Name, out var made)) return made;
        return behaviours[at.Name] = [.. at.Behaviours.Select(Make).OfType<StateBehaviour>()];

        StateBehaviour? Make(string name)
        {
            var behaviour = TypeRegistry.Create<StateBehaviour>(name);
            if (behaviour == null) Log.Error($"\"{controller!.Name}\": \"{at.Name}\" names \"{name}\", which is no state behaviour.", this);
            else behaviour.Animator = this;
            return behaviour;
        }
    }

    void Tell(ClipEvent happened)
    {
        try
        {
            EventFired?.Invoke(happened);
            if (happened.IsCall) MethodCalls.Call(SceneObject, happened.Name, happened.Text);
        }
        catch (Exception error)
        {
            Log.Unhandled(error, this);
        }
    }

    void Guard(Action call)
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

namespace Engine.Sound;

/// <summary>The ears: sounds with a place in the world are heard from here. The one switched on last counts.</summary>
public sealed class SoundListener : Component
{
    static readonly PerWorld<List<SoundListener>> listeners = new(() => []);

    public static SoundListener? Current => listeners.Value is { Count: > 0 } all ? all[^1] : null;

    protected internal override void OnEnabled() => listeners.Value.Add(this);

    protected internal override void OnDisabled() => listeners.Value.Remove(this);
}

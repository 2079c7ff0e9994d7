namespace Engine.Sound;

/// <summary>The audio listener, from whose position spatial sounds are heard. The most recently enabled one is used.</summary>
public sealed class SoundListener : Component
{
    static readonly PerWorld<List<SoundListener>> listeners = new(() => []);

    public static SoundListener? Current => listeners.Value is { Count: > 0 } all ? all[^1] : null;

    protected internal override void OnEnabled() => listeners.Value.Add(this);

    protected internal override void OnDisabled() => listeners.Value.Remove(this);
}

using Engine;

/// <summary>Reports when its object is disabled.</summary>
public sealed class DisableDetector : Component
{
    Action? callback;

    public void Init(Action? callback) => this.callback = callback;

    protected override void OnDisabled() => callback?.Invoke();
}

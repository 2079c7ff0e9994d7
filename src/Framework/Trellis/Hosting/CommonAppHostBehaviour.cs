using Engine;
using Engine.Hosting;

namespace Modules.Trellis;

/// <summary>
/// The component that forwards the engine's events to a host: minimising pauses it, and destroying the component quits it.
/// </summary>
public sealed class CommonAppHostBehaviour : Component
{
    internal CommonAppHost? appHost;

    protected override void OnCreated() => Visibility.Changed += OnVisibilityChanged;

    protected override void OnFrame() => appHost?.ProcessUpdate();

    protected override void OnDestroyed()
    {
        Visibility.Changed -= OnVisibilityChanged;
        appHost?.ProcessAppQuit();
    }

    void OnVisibilityChanged(bool isVisible)
    {
        if (isVisible) appHost?.ProcessAppResume();
        else appHost?.ProcessAppPause();
    }
}

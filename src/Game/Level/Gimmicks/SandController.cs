using Engine;

namespace Gameplay;

/// <summary>Sand to dig in.</summary>
public sealed class SandController : Component
{
    /// <summary>The level is over.</summary>
    public void StopActivity() { }
}

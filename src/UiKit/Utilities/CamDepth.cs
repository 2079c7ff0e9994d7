using Engine;
using Engine.Rendering;

namespace Modules.UiKit;

/// <summary>Makes the camera on its object render a depth texture.</summary>
public sealed class CamDepth : Component
{
    protected override void OnStarted() => GetComponent<Camera>()?.DepthTextureMode = DepthTextureMode.Depth;
}

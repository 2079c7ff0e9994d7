using Engine;

namespace Modules.UiKit.Builder;

/// <summary>Something that free look can zoom to. To be tapped it needs a collider on the same object.</summary>
public class BuilderFreeLookTarget : Component
{
    [Authored] public Transform anchor = null!;

    /// <summary>The pose that the camera flies to.</summary>
    public Transform Anchor => anchor;
}

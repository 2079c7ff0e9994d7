using Engine;

namespace Modules.UiKit.Builder;

/// <summary>The place of one trophy type on the shelf.</summary>
[Authored]
public sealed class TrophyRoot
{
    public string trophyType = "";
    public Transform objectAnchor = null!, cameraAnchor = null!;

    /// <summary>The tap target of this place, active only while a trophy stands there.</summary>
    public SceneObject builderFreeLookTargetGo = null!;

    /// <summary>The values that <see cref="trophyType"/> may take.</summary>
    public string[] GetAllTrophies() => BuilderData.Instance.TrophyTypes;
}

using Engine;

namespace DevMenu;

/// <summary>A recorded pose and lens of a camera.</summary>
[Authored]
public sealed class CameraPreset
{
    /// <summary>In the world.</summary>
    public Vector3 position;

    /// <summary>Euler angles in degrees.</summary>
    public Vector3 rotation;
    public bool isOrthographic;

    /// <summary>The orthographic half-height, or the vertical field of view in degrees.</summary>
    public float cameraSize;

    /// <summary>The display name; may be empty.</summary>
    public string alias = "";
}

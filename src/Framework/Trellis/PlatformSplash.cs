using Engine.Rendering;

namespace Modules.Trellis.Utilities;

public enum PlatformSplashOrientation { Universal = 0, Portrait = 1, Landscape = 2 }

/// <summary>Describes one splash image of a platform.</summary>
public sealed class PlatformSplash(string serializedPropertyName, string? description, int width, int height, int targetDevice,
    PlatformSplashOrientation orientation = PlatformSplashOrientation.Universal)
{
    /// <summary>An image without a fixed size.</summary>
    public PlatformSplash(string serializedPropertyName, string? description, int targetDevice,
        PlatformSplashOrientation orientation = PlatformSplashOrientation.Universal)
        : this(serializedPropertyName, description, 0, 0, targetDevice, orientation) { }

    public string SerializedPropertyName => serializedPropertyName;

    public string? Description => description;

    /// <summary>In pixels; 0 without a fixed size.</summary>
    public int Width => width;

    /// <inheritdoc cref="Width"/>
    public int Height => height;

    /// <summary>The platform's code of a device family.</summary>
    public int TargetDevice => targetDevice;

    public PlatformSplashOrientation Orientation => orientation;

    public Texture? Texture { get; set; }

    public bool HasFixedSize => Width > 0 && Height > 0;

    /// <summary>For example "Phone (1080x1920, Portrait)".</summary>
    public override string ToString()
    {
        var details = new List<string>();
        if (HasFixedSize) details.Add($"{Width}x{Height}");
        if (Orientation != PlatformSplashOrientation.Universal) details.Add(Orientation.ToString());
        string name = string.IsNullOrWhiteSpace(Description) ? "" : $"{Description} ";
        return details.Count == 0 ? name : $"{name}({string.Join(", ", details)})";
    }
}

namespace Engine.Rendering;

/// <summary>The light of a scene: sky, sun, shade and mist.</summary>
public sealed record LightingPreset
{
    /// <summary>Where no scene says otherwise.</summary>
    public static readonly LightingPreset Plain = new();

    public Color SkyHigh { get; init; } = new(.50f, .77f, .91f);
    public Color SkyMiddle { get; init; } = new(.72f, .82f, .85f);
    public Color SkyLow { get; init; } = new(1, .89f, .76f);
    public Color SunGlow { get; init; } = new(1, .96f, .89f);

    /// <summary>Place on the picture, from the lower left.</summary>
    public Vector2 SunSpot { get; init; } = new(.18f, .80f);

    /// <summary>Towards the sun.</summary>
    public Vector3 SunDirection { get; init; } = Vector3.Normalize(new(-.40f, .84f, -.52f));

    public Color SunTint { get; init; } = new(1.05f, 1.01f, .93f);
    public Color ShadeTint { get; init; } = new(.60f, .58f, .78f);
    public Color Fog { get; init; } = new(.65f, .76f, .80f);
    public float FogStart { get; init; } = 3;
    public float FogDensity { get; init; } = .030f;
    public float MaxFog { get; init; } = .86f;
    public Color WaterShallow { get; init; } = new(.18f, .62f, .72f);
    public Color WaterDeep { get; init; } = new(.12f, .44f, .56f);
    public Color WaterFoam { get; init; } = new(.91f, .96f, .95f);

    /// <summary>Colours the mountains, as much as it is opaque.</summary>
    public Color FarTint { get; init; } = Color.Clear;
}

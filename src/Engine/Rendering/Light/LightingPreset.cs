namespace Engine.Rendering;

/// <summary>Lighting settings: sky, sun, shadow tint, fog and water colours.</summary>
public sealed record LightingPreset
{
    /// <summary>The default, for scenes without a <see cref="SceneLighting"/>.</summary>
    public static readonly LightingPreset Plain = new();

    public Color SkyHigh { get; init; } = new(.50f, .77f, .91f);
    public Color SkyMiddle { get; init; } = new(.72f, .82f, .85f);
    public Color SkyLow { get; init; } = new(1, .89f, .76f);
    public Color SunGlow { get; init; } = new(1, .96f, .89f);

    /// <summary>The sun's position in the sky, normalized from the target's lower left.</summary>
    public Vector2 SunSpot { get; init; } = new(.18f, .80f);

    /// <summary>The unit vector towards the sun.</summary>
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

    /// <summary>The tint of distant mountains; its alpha is the strength.</summary>
    public Color FarTint { get; init; } = Color.Clear;

    /// <summary>A colour laid over the materials that set "_IsCloud"; its alpha is the strength.</summary>
    public Color CloudOverlay { get; init; } = Color.Clear;

    /// <summary>A colour laid over the materials that set "_IsRiver"; its alpha is the strength.</summary>
    public Color RiverOverlay { get; init; } = Color.Clear;

    /// <summary>A colour laid over all other distant meshes, in views with a lens; its alpha is the strength.</summary>
    public Color DistanceOverlay { get; init; } = Color.Clear;
}

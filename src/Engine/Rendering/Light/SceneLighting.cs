namespace Engine.Rendering;

/// <summary>The lighting of a scene. The most recently enabled one is used.</summary>
public sealed class SceneLighting : Component
{
    static readonly PerWorld<List<SceneLighting>> active = new(() => []);

    public static SceneLighting? Current => active.Value is [.., var last] ? last : null;

    [Authored] public LightingPreset Preset { get; set; } = new();

    /// <summary>The centre and width of the region that the shadow map covers, in world space.</summary>
    [Authored] public Vector3 ShadowCenter { get; set; }

    [Authored] public float ShadowSize { get; set; } = 26;

    /// <summary>The position and range of a single point light, such as a fire.</summary>
    [Authored] public Vector3 LampPosition { get; set; }

    [Authored] public float LampRange { get; set; }

    [Authored] public Color LampTint { get; set; }

    /// <summary>A factor on the speed of all that drifts across the sky.</summary>
    [Authored] public float SkySpeed { get; set; } = 1;

    protected internal override void OnEnabled() => active.Value.Add(this);

    protected internal override void OnDisabled() => active.Value.Remove(this);
}

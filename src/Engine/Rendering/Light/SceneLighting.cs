namespace Engine.Rendering;

/// <summary>The light that a scene stands in. The last active one counts.</summary>
public sealed class SceneLighting : Component
{
    static readonly PerWorld<List<SceneLighting>> active = new(() => []);

    public static SceneLighting? Current => active.Value is [.., var last] ? last : null;

    [Authored] public LightingPreset Preset { get; set; } = new();

    /// <summary>Middle and width of what throws and catches shadows.</summary>
    [Authored] public Vector3 ShadowCenter { get; set; }

    [Authored] public float ShadowSize { get; set; } = 26;

    /// <summary>A small warm light, like a fire's: its place, and how far it reaches.</summary>
    [Authored] public Vector3 LampPosition { get; set; }

    [Authored] public float LampRange { get; set; }

    [Authored] public Color LampTint { get; set; }

    /// <summary>A factor on the speed of all that drifts across the sky.</summary>
    [Authored] public float SkySpeed { get; set; } = 1;

    protected internal override void OnEnabled() => active.Value.Add(this);

    protected internal override void OnDisabled() => active.Value.Remove(this);
}

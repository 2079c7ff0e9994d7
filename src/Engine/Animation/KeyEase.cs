namespace Engine.Animation;

/// <summary>The interpolation towards a key. Clip files write these names in lower case.</summary>
enum KeyEase
{
    /// <summary>The default: a smooth curve through all keys, slow at turning points.</summary>
    Flow,
    /// <summary>Leaves almost at once, arrives softly: reactions.</summary>
    Snap,
    /// <summary>Leaves softly, arrives at full speed: weight, punches.</summary>
    Fall,
    /// <summary>Snaps past the key and settles back: surprise, joy.</summary>
    Pop,
    /// <summary>Constant speed: feet that stay on the ground.</summary>
    Even,
    /// <summary>Waits, then jumps.</summary>
    Hold,
}

static class KeyEases
{
    /// <summary>The eased progress for a normalized time. Flow is handled by the track, which knows the neighbouring keys.</summary>
    public static float At(this KeyEase ease, float t) => ease switch
    {
        KeyEase.Snap => 1 - MathF.Pow(1 - MathF.Pow(t, 1.6f), 3),
        KeyEase.Fall => MathF.Pow(t, 1.8f),
        KeyEase.Pop => 1 + 2.9f * MathF.Pow(t - 1, 3) + 1.9f * MathF.Pow(t - 1, 2),
        KeyEase.Hold => t < 1 ? 0 : 1,
        _ => t,
    };
}

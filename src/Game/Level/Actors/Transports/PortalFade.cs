namespace Gameplay.Character;

/// <summary>The fade and the two sounds of a transport that passes through a portal.</summary>
sealed class PortalFade
{
    // Metres along the path from the portal.
    const float FadeDistance = 1.5f, TeleportInDistance = 1.4f, TeleportOutDistance = .3f;

    float cachedTeleportDelta;

    /// <summary>Plays the sound whose distance was just crossed, and returns the fade from 0 (visible) to 1 (gone).</summary>
    /// <param name="distanceToPortal">Metres ahead to the portal, negative behind it; null on a stage without one.</param>
    /// <param name="position">The world position of the sounds.</param>
    public float Update(float? distanceToPortal, Vector3 position)
    {
        float previous = cachedTeleportDelta;
        cachedTeleportDelta = distanceToPortal ?? 0;
        if (distanceToPortal is not { } distance) return 0;
        if (Crossed(TeleportInDistance)) Env.Instance.Sound.TeleportIn.Play(position);
        else if (Crossed(TeleportOutDistance)) Env.Instance.Sound.TeleportOut.Play(position);
        return Math.Clamp(1 - MathF.Abs(distance) / FadeDistance, 0, 1);

        bool Crossed(float threshold) => distance <= threshold && previous > threshold;
    }
}

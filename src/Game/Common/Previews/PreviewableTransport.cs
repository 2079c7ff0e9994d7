using Engine;
using Engine.Rendering;
using Modules.General;
using Modules.General.Abstraction;

/// <summary>The preview of a transport.</summary>
public sealed class PreviewableTransport : Component, IPreviewableItem
{
    /// <summary>The transform to move by <see cref="offset"/>, in world space.</summary>
    [Authored] public Transform rootPosition = null!;
    [Authored] public Vector3 offset;
    [Authored] public string soundKey = "unlock_sound_05";
    [Authored] public Sprite? spriteForUnlock;

    /// <summary>The local scale in the preview; zero keeps the template's.</summary>
    [Authored] public Vector3 customScale;

    /// <summary>How far <see cref="rootPosition"/> turns for the preview, in degrees.</summary>
    [Authored] public Vector3 customRotation;
    [Authored] public bool disableAllParticles, disableDefaultAnimation;

    public Sprite? unlockSprite => spriteForUnlock;
    public bool IsOnlyPreviewableAnimation => disableDefaultAnimation;
    public IAudioSourceWrapper? sound { get; set; }

    public void StartPreviewableAnimation()
    {
        Env.Instance.Taptic.Make(HapticPreset.LightImpact);
        Services.SoundManager?.PauseAll();
        sound = Services.SoundManager?.Play(soundKey);
        if (customScale != Vector3.Zero) Transform.LocalScale = customScale;
        if (disableAllParticles)
        {
            foreach (var system in GetComponentsInChildren<Particles>(includeInactive: true)) system.SceneObject.SetActive(false);
        }
        rootPosition.Position += offset;
        rootPosition.LocalRotation *= Euler.FromAngles(customRotation);
    }
}

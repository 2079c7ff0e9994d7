using Engine;
using Engine.Rendering;
using Modules.General;
using Modules.General.Abstraction;

/// <summary>A new transport shows itself off.</summary>
public sealed class PreviewableTransport : Component, IPreviewableItem
{
    /// <summary>Moves this part, in the world.</summary>
    [Authored] public Transform rootPosition = null!;
    [Authored] public Vector3 offset;
    [Authored] public string soundKey = "unlock_sound_05";
    [Authored] public Sprite? spriteForUnlock;

    /// <summary>Its size on show; zero for its own.</summary>
    [Authored] public Vector3 customScale;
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
    }
}

using Engine;
using Engine.Animation;
using Engine.Physics;
using Engine.Rendering;
using Modules.General;
using Modules.General.Abstraction;

/// <summary>The preview of a skin: the hero dances.</summary>
public sealed class PreviewableSkin : Component, IPreviewableItem
{
    /// <summary>The controller with the dance; it replaces that of <see cref="characterAnimator"/>.</summary>
    [Authored] public AnimatorController? itemAnimator;
    [Authored] public Animator characterAnimator = null!;

    /// <summary>The body's renderer, for whoever presents the skin; the dance doesn't need it.</summary>
    [Authored] public MeshRenderer? mainMesh;
    [Authored] public string danceKey = "";
    [Authored] public Sprite? spriteForUnlock;

    /// <summary>The object to rotate by <see cref="customRotation"/>, in degrees; optional.</summary>
    [Authored] public SceneObject? character;
    [Authored] public Vector3 customRotation;

    public Sprite? unlockSprite => spriteForUnlock;
    public bool IsOnlyPreviewableAnimation => true;
    public IAudioSourceWrapper? sound { get; set; }

    public void StartPreviewableAnimation()
    {
        if (character != null) character.Transform.LocalRotation *= Euler.FromAngles(customRotation);
        Env.Instance.Taptic.Make(HapticPreset.LightImpact);
        Services.SoundManager?.PauseAll();
        sound = Services.SoundManager?.Play(danceKey);
        foreach (var body in SceneObject.GetComponentsInChildren<Body>(includeInactive: true)) body.Kinematic = true;
        characterAnimator.Controller = itemAnimator;
        characterAnimator.Rebind();
    }
}

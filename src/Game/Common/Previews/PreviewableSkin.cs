using Engine;
using Engine.Animation;
using Engine.Physics;
using Engine.Rendering;
using Modules.General;
using Modules.General.Abstraction;

/// <summary>A new skin shows itself off with a dance.</summary>
public sealed class PreviewableSkin : Component, IPreviewableItem
{
    /// <summary>The dance, and who dances it.</summary>
    [Authored] public AnimatorController? itemAnimator;
    [Authored] public Animator characterAnimator = null!;

    /// <summary>The body's renderer, for whoever presents the skin; the dance doesn't need it.</summary>
    [Authored] public MeshRenderer? mainMesh;
    [Authored] public string danceKey = "";
    [Authored] public Sprite? spriteForUnlock;

    /// <summary>Is turned by these degrees, if it is set.</summary>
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

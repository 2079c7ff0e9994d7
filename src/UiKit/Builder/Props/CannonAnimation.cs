using Engine;
using Engine.Animation;

namespace Modules.UiKit.Builder;

/// <summary>Plays a cannon's shot. It sits on the animator's object, where the clip's events arrive.</summary>
public class CannonAnimation : Component
{
    const float ShotVfxLifetime = 3;

    static readonly int Shot = Animator.IdOf("Shot");

    [Authored] public Animator animator = null!;
    [Authored] public Transform shotVfxRoot = null!;

    /// <summary>Shown while the shot builds up.</summary>
    [Authored] public SceneObject powerVfxRoot = null!;

    /// <summary>The template of the shot's effect; may be null.</summary>
    [Authored] public SceneObject? shotVfx;

    Action? shotCallback;

    /// <param name="callback">Called at the moment of the shot.</param>
    public void PlayShotAnimations(Action? callback)
    {
        shotCallback = callback;
        animator.SetTrigger(Shot);
    }

    /// <summary>An animation event.</summary>
    public void ShotStart() => powerVfxRoot.SetActive(true);

    /// <summary>An animation event.</summary>
    public void ShotEnd()
    {
        powerVfxRoot.SetActive(false);
        if (shotVfx != null) Destroy(Instantiate(shotVfx, shotVfxRoot), ShotVfxLifetime);
        shotCallback?.Invoke();
    }

    protected override void OnCreated() => powerVfxRoot.SetActive(false);
}

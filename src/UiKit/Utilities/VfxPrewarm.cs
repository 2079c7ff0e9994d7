using Engine;
using Engine.Rendering;

namespace Modules.UiKit;

/// <summary>Loops the particle system on its object, optionally prewarmed.</summary>
public class VfxPrewarm : Component
{
    [Authored] public bool usePrewarm;

    Particles? particle;

    protected override void OnStarted()
    {
        particle = GetComponent<Particles>();
        particle?.IsLooping = true;
        Restart();
    }

    public virtual void Restart()
    {
        if (particle == null) return;
        particle.Stop();
        particle.Clear();
        particle.IsPrewarmed = usePrewarm;
        particle.Play();
    }
}

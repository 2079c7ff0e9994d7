using Engine;
using Engine.Rendering;

namespace Modules.UiKit;

/// <summary>Lets particles go round endlessly, if wanted as though they had for a while.</summary>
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

using Engine;
using Engine.Rendering;

namespace Gameplay;

/// <summary>Lets the particles of its object go on for ever, from the first frame on in full flow if wanted.</summary>
public sealed class PartsPrewarm : Component
{
    [Authored] public bool usePrewarm;

    Particles? ps;

    public void Restart()
    {
        if (ps == null) return;
        ps.Stop();
        ps.Clear();
        ps.IsPrewarmed = usePrewarm;
        ps.Play();
    }

    protected override void OnStarted()
    {
        if ((ps = GetComponent<Particles>()) == null) return;
        ps.IsLooping = true;
        Restart();
    }
}

using Engine;

namespace Gameplay.Construction;

/// <summary>A decor object that plays a sound; a blank name plays nothing.</summary>
public sealed class ConstructionWorldThingSound : ConstructionWorldThing
{
    [Authored] public string TrackName = "";

    protected override void OnMakeAction() => Env.Instance.Sound.Play(TrackName);
}

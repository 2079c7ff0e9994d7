using Engine;

namespace Gameplay.Construction;

/// <summary>Plays a sound by its name in the catalogue of recipes.</summary>
public sealed class ConstructionWorldThingSound : ConstructionWorldThing
{
    [Authored] public string TrackName = "";

    protected override void OnMakeAction() => Env.Instance.Sound.Play(TrackName);
}

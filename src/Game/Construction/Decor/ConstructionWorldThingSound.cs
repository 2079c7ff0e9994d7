using Engine;

namespace Gameplay.Construction;

public sealed class ConstructionWorldThingSound : ConstructionWorldThing
{
    [Authored] public string TrackName = "";

    protected override void OnMakeAction() => Env.Instance.Sound.Play(TrackName);
}

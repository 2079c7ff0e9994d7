using Engine;

namespace Gameplay.Character;

/// <summary>The skins that a hero can have, what he can ride on, and the puffs and splashes around them.</summary>
sealed class ActorContent : ContentModule
{
    public override void Register()
    {
        SkinTemplates.Register("skin_00", "Traveller");
        SkinTemplates.Register("skin_01", "PotKnight");
        SkinTemplates.Register("skin_02", "Sleepwalker");
        TransportTemplates.Register("transport_00", "Soapbox", (-.30f, .17f), (.30f, .17f), new(1, .42f, .5f), .34f);
        TransportTemplates.Register("transport_01", "HighWheel", (-.44f, .15f), (.26f, .42f), new(.7f, .2f, .3f), .72f);
        TransportTemplates.Register("transport_02", "Kettle", (-.24f, .17f), (.24f, .17f), new(.9f, .42f, .8f), .34f);
        ActorEffects.Register();
    }
}

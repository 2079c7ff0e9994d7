/*
 * Fills the skin and transport tables, one independent call per entry. A skin has an identifier
 * and a name. A transport adds two points, a vector and a number, then a gait where the call names
 * one; a call without a gait takes the parameter's default.
 */
using Engine;

namespace Gameplay.Character;

/// <summary>Registers the skins, the transports, and the effects around them.</summary>
sealed class ActorContent : ContentModule
{
    public override void Register()
    {
        SkinTemplates.Register("skin_00", "Traveller");
        SkinTemplates.Register("skin_01", "PotKnight");
        SkinTemplates.Register("skin_02", "Sleepwalker");
        SkinTemplates.Register("skin_03", "Beaver");
        SkinTemplates.Register("skin_04", "Pessimist");
        SkinTemplates.Register("skin_05", "Optimist");
        SkinTemplates.Register("skin_06", "ConeWizard");
        SkinTemplates.Register("skin_07", "Chicken");
        SkinTemplates.Register("skin_08", "Sunflower");
        SkinTemplates.Register("skin_09", "Clockwork");
        SkinTemplates.Register("skin_10", "Captain");
        SkinTemplates.Register("skin_11", "SharkSnack");
        TransportTemplates.Register("transport_00", "Soapbox", (-.30f, .17f), (.30f, .17f), new(1, .42f, .5f), .34f);
        // The one transport whose two points differ in their second number, .15 against .42; the
        // others keep both points level.
        TransportTemplates.Register("transport_01", "HighWheel", (-.44f, .15f), (.26f, .42f), new(.7f, .2f, .3f), .72f);
        TransportTemplates.Register("transport_02", "Kettle", (-.24f, .17f), (.24f, .17f), new(.9f, .42f, .8f), .34f, Gaits.Steaming);
        TransportTemplates.Register("transport_03", "Boots", (-.1f, .1f), (.1f, .1f), new(.3f, .2f, .3f), .12f, Gaits.OnFoot);
        TransportTemplates.Register("transport_04", "Frog", (-.28f, .17f), (.26f, .17f), new(.9f, .4f, .6f), .3f, Gaits.Hopping);
        // The preview turn is passed by name because it is optional, and only this entry sets it.
        TransportTemplates.Register("transport_05", "Carpet", (-.3f, .12f), (.3f, .12f), new(1, .12f, .6f), .27f, Gaits.Floating,
            previewTurn: new(-28, 22, 0));
        TransportTemplates.Register("transport_06", "Cloud", (-.3f, .17f), (.3f, .17f), new(1, .36f, .5f), .38f, Gaits.Floating);
        TransportTemplates.Register("transport_07", "Bath", (-.3f, .15f), (.3f, .15f), new(1, .4f, .6f), .35f);
    }
}

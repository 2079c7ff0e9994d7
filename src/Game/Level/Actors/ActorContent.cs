using Content;
using Engine;
using Gameplay.Character;

/// <summary>The skins that a hero can have, and what he can ride on.</summary>
sealed class ActorContent : ContentModule
{
    public override void Register()
    {
        Assets.Register("skins/skin_00", root =>
        {
            root.AddComponent<SkinAsset>(asset => asset.Info = new() { AssetID = "skin_00" });
            root.AddComponent<CharController>();
        });
        Assets.Register("transports/transport_00", root =>
        {
            root.AddComponent<TransportAsset>(asset => asset.Info = new() { AssetID = "transport_00" });
            root.AddComponent<TransportController>();
        });
    }
}

using Art;
using Engine;
using Engine.Rendering;
using Gameplay;
using Gameplay.Character;

namespace Metagame;

/// <summary>The templates of the lobby's decorations. "content/Upgrades.json" says which stage brings which.</summary>
sealed class UpgradesContent : ContentModule
{
    public override void Register()
    {
        Add("camp_lantern", CampDecor.Lantern, CampDecor.LanternPlace);
        Add("camp_twin_lanterns", CampDecor.TwinLanterns, CampDecor.LanternPlace);
        Add("camp_pennant", CampDecor.Pennant, CampDecor.FlagPlace);
        Add("camp_flag_mast", CampDecor.FlagMast, CampDecor.FlagPlace);
        Add("camp_pumpkins", CampDecor.Pumpkins, CampDecor.GardenPlace);
    }

    static void Add(string id, Action<MeshBuilder> model, Vector3 place) => Assets.Register($"upgrades/{id}", root =>
    {
        root.Transform.Show("Model", model, Materials.Toy(glow: .2f));
        root.AddComponent<UpgradableAsset>(asset =>
        {
            asset.Info = new() { AssetID = id };
            asset.NeedSpawnAnimation = true;
            // A mesh's z points at the viewer, the world's away.
            asset.pivot = place with { Z = -place.Z };
            asset.fx = Assets.Load<SceneObject>(ActorEffects.Spawn);
        });
    });
}

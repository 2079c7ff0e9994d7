using Engine;
using Engine.Animation;

namespace Art;

/// <summary>
/// Everyone who appears in the game, as templates: "Cast/Traveller" and so on. Each has an <see cref="Animator"/> whose
/// states and clips are the files of "content/Animation".
/// </summary>
sealed class CastContent : ContentModule
{
    public override void Register()
    {
        Add<Figure>("Traveller", "Hero", Heroes.Traveller);
        Add<Figure>("PotKnight", "Hero", Heroes.PotKnight);
        Add<Figure>("Sleepwalker", "Hero", Heroes.Sleepwalker);
        Add<Figure>("Princess", "Princess", Princess.Build);
        Add<Figure>("Goblin", "Goblin", Goblins.Big);
        Add<Figure>("GoblinThief", "Goblin", Goblins.Small);
        Add<Figure>("Shopkeeper", "Shopkeeper", Shopkeeper.Build);
        Add<Figure>("PigBank", "PigBank", PigBank.Build);
        Add<Rig>("Chest", "Chest", Chest.Build);
        Add<Rig>("Sword", "Weapons", Weapons.Sword);
        Add<Rig>("Hammer", "Weapons", Weapons.Hammer);
        Add<Vehicle>("Soapbox", "Vehicles", Vehicles.Soapbox);
        Add<Vehicle>("HighWheel", "Vehicles", Vehicles.HighWheel);
        Add<Vehicle>("Kettle", "Vehicles", Vehicles.Kettle);
    }

    static void Add<T>(string name, string controller, Action<T> build) where T : Rig, new() => Assets.Register($"Cast/{name}", root =>
    {
        var rig = root.AddComponent<T>();
        build(rig);
        rig.Finish();
        root.AddComponent<Animator>(animator => animator.Controller = Assets.Load<AnimatorController>($"Animation/{controller}"));
    });
}

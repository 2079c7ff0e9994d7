/*
 * Registers the templates for characters, vehicles and props, and the face materials, under asset
 * paths. Register names each rig with its animator controller and its modelling method, and the
 * private Add turns that into a callback that models the rig and then attaches an Animator. Rigs
 * that share a controller also share its clips.
 */
using Engine;
using Engine.Animation;

namespace Art;

/// <summary>
/// The templates of all characters, vehicles and animated props: "Rigs/Traveller" and so on. Each has an <see cref="Animator"/> whose
/// states and clips are in "content/Animation". Facial expressions are materials: "Faces/Joy", "Faces/Laugh".
/// </summary>
sealed class RigContent : ContentModule
{
    const string Folder = "Faces/";

    public override void Register()
    {
        // The first function lists the paths and the second resolves one: "Faces/Joy" loses its
        // six-letter prefix and Faces.Find gets "Joy". Any other path yields null. The prefix may
        // be in any case.
        Assets.AddMany(() => Faces.Names.Select(name => Folder + name),
            path => path.StartsWith(Folder, StringComparison.OrdinalIgnoreCase) ? Faces.Find(path[Folder.Length..]) : null);
        // Makes "Rigs/Traveller", driven by "Animation/Hero". The twelve rows with "Hero" use one
        // controller, so their bones must suit the same clips.
        Add<Figure>("Traveller", "Hero", Heroes.Traveller);
        Add<Figure>("PotKnight", "Hero", Heroes.PotKnight);
        Add<Figure>("Sleepwalker", "Hero", Heroes.Sleepwalker);
        Add<Figure>("Beaver", "Hero", Costumes.Beaver);
        Add<Figure>("Pessimist", "Hero", Costumes.Pessimist);
        Add<Figure>("Optimist", "Hero", Costumes.Optimist);
        Add<Figure>("ConeWizard", "Hero", Costumes.ConeWizard);
        Add<Figure>("Chicken", "Hero", Costumes.Chicken);
        Add<Figure>("Sunflower", "Hero", Costumes.Sunflower);
        Add<Figure>("Clockwork", "Hero", Costumes.Clockwork);
        Add<Figure>("Captain", "Hero", Costumes.Captain);
        Add<Figure>("SharkSnack", "Hero", Costumes.SharkSnack);
        Add<Figure>("Princess", "Princess", Princess.Build);
        Add<Figure>("Goblin", "Goblin", Goblins.Big);
        Add<Figure>("GoblinBoss", "Goblin", Goblins.Boss);
        Add<Figure>("GoblinThief", "Goblin", Goblins.Small);
        Add<Figure>("Shopkeeper", "Shopkeeper", Shopkeeper.Build);
        Add<Figure>("PigBank", "PigBank", PigBank.Build);
        Add<Rig>("Chest", "Chest", Chest.Build);
        Add<Rig>("Sword", "Weapons", Weapons.Sword);
        Add<Rig>("Hammer", "Weapons", Weapons.Hammer);
        // The type argument picks the component: a Vehicle rolls its wheels and has a seat, which
        // a plain Rig lacks.
        Add<Vehicle>("Soapbox", "Vehicles", Vehicles.Soapbox);
        Add<Vehicle>("HighWheel", "Vehicles", Vehicles.HighWheel);
        Add<Vehicle>("Kettle", "Vehicles", Vehicles.Kettle);
        Add<Vehicle>("Boots", "Boots", Mounts.Boots);
        Add<Vehicle>("Frog", "Frog", Mounts.Frog);
        Add<Vehicle>("Carpet", "Carpet", Mounts.Carpet);
        Add<Vehicle>("Cloud", "Cloud", Mounts.Cloud);
        Add<Vehicle>("Bath", "Vehicles", Mounts.Bath);
        Add<Rig>("Mallet", "Mallet", Mallet.Build);
    }

    public override void WarmUp() => Faces.WarmUp();

    /// <summary>
    /// The model is built first, because the animator poses the rig on the same object. A missing
    /// controller throws when this callback runs, with both names in the message.
    /// </summary>
    static void Add<T>(string name, string controller, Action<T> build) where T : Rig, new() => Assets.Register($"Rigs/{name}", root =>
    {
        Model.Build(root, build);
        root.AddComponent<Animator>(animator => animator.Controller = Assets.Load<AnimatorController>($"Animation/{controller}")
            ?? throw new InvalidOperationException($"The content has no animator \"{controller}\" for \"{name}\"."));
    });
}

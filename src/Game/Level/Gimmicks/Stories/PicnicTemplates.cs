using Art;
using Engine;
using Engine.Animation;
using Engine.Physics;
using Engine.Rendering;
using Gameplay.Character;
using Gameplay.Movable;
using static Gameplay.Construction.BonusTemplate;

namespace Gameplay.Construction;

/// <summary>Builds the cart and the final scene of the picnic story.</summary>
static class PicnicTemplates
{
    /// <summary>The cart's distance from the hero: on a road, and while it waits for one.</summary>
    const float CartAhead = 1.35f, CartBehind = 1.4f;

    const float PropScale = 1.15f;

    /// <summary>The barrow with the cake.</summary>
    public static void BuildCart(SceneObject root)
    {
        var model = root.Transform.Show("Look", StoryProps.CakeCart, Materials.Toy()).Transform;
        model.LocalScale = new(PropScale);
        model.AddComponent<CartHop>();
        var fallingBody = root.AddComponent<Body>(body =>
        {
            body.Kinematic = true;
            body.IsFlat = true;
            body.Mass = .3f;
            body.Friction = .05f;
        });
        root.AddComponent<BoxCollider>(box =>
        {
            box.Size = new(.8f, .6f, .6f);
            box.Center = new(0, .3f, 0);
            box.Enabled = false;
        });
        root.AddComponent<MovableCart>(cart =>
        {
            cart.physicsBody = fallingBody;
            cart.cartOffset = CartAhead;
            cart.invalidPathOffset = new(-CartBehind, 0, 0);
            cart.postFinalMultiplier = 1;
            cart.config.VerticalOffset = 0;
            cart.config.AngleSpeed = 90;
            cart.config.PressureConstantAmplitude = 0;
        });
    }

    /// <summary>The cart stops one step ahead of the hero, so the cake stands between the two.</summary>
    public static void BuildFinalScene(SceneObject root) => root.AddComponent<ConstructionFinalSceneTimeline>(scene =>
    {
        scene.StartStateTimeDuration = 1.8f;
        scene.StartCameraPosition = new(1.9f, 1.3f);
        scene.StartCameraHeight = 7;
        scene.FinalCameraPosition = new(1.3f, 1.6f);
        scene.FinalCameraHeight = 8.2f;
        root.Transform.Show("Blanket", StoryProps.Blanket, Materials.Toy(1.6f), Materials.SignalOrder - 1)
            .Transform.LocalPosition = new(1.9f, 0, Depths.Middle);
        var princess = EngineObject.Instantiate(Assets.Load<SceneObject>("Rigs/Princess")!, root.Transform);
        princess.Transform.LocalPosition = new(2.6f, 0, Depths.Middle);
        princess.Transform.LocalScale = new(TransportTemplates.Size);
        var feast = Add(root.Transform, "Feast");
        Lay("Basket", StoryProps.Basket, new(.75f, .28f, -.1f));
        Lay("Honey", StoryProps.Honey, new(1.95f, .3f, -.12f));
        Lay("Flowers", StoryProps.Flowers, new(.55f, .75f, .1f));
        var laying = feast.AddComponent<Animator>(player => player.Controller = Assets.Load<AnimatorController>("Animation/Picnic"));
        scene.skinBindingName = "Hero";
        scene.firstSound = "CharHappy";
        scene.secondSound = "PrincessKiss";
        scene.director = root.AddComponent<SequencePlayer>(player =>
        {
            player.sequence = Assets.Load<SequenceAsset>("Sequences/Picnic")!;
            player.outputs = new() { ["Princess"] = princess.GetComponent<Animator>()!, ["Feast"] = laying };
        });

        void Lay(string name, Action<MeshBuilder> build, Vector3 position)
        {
            var prop = feast.Show(name, build, Materials.Toy()).Transform;
            prop.LocalPosition = position;
            prop.LocalScale = new(PropScale);
        }
    });
}

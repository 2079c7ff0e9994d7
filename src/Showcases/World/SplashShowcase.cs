using Art;
using Art.Controls;
using Engine;
using Engine.Animation;
using Engine.Interface;
using Engine.Rendering;

namespace Showcases;

/// <summary>
/// The scene of the splash screen. "Splash.jpg" in the content is a shot of this scene at 1920x1080 in high detail; an upright
/// window shows its middle.
/// </summary>
public sealed class SplashShowcase : Showcase
{
    const float Deck = -.55f;

    public override void Build()
    {
        var lens = new Lens { Horizon = 3.4f };
        Diorama.AddCamera(LightingPresets.Golden, new(0, .9f), 7.2f, lens);
        Land.Make(null, lens, LightingPresets.Golden);
        AddBridge(lens);

        var cart = EngineObject.Instantiate(Assets.Load<Vehicle>("Rigs/Soapbox")!, new(0, Deck + .12f, Depths.Middle), Quaternion.Identity);
        cart.Transform.LocalScale = new(1.9f);
        var hero = EngineObject.Instantiate(Assets.Load<Animator>("Rigs/Traveller")!, cart.Seat);
        hero.Controller = Assets.Load<AnimatorController>("Animation/HeroRiding");

        var canvas = Canvas.Make("Title");
        var title = TextStyles.Title.At(94) with { Arch = .34f, OutlineWidth = 8.5f, Drop = 8 };
        Kit.Text(Kit.DesignFrame(canvas.Transform), "GAPWRIGHT", title, 640).Rect.At(Anchors.Top, 0, -235);
    }

    /// <summary>Six planks that hang through, and struts below them.</summary>
    static void AddBridge(Lens lens)
    {
        var road = new SceneObject("Road").Transform;
        Vector2[] deck = [.. Enumerable.Range(-3, 7).Select(x => new Vector2(x, Deck * (1 - x * x / 9f)))];
        road.Show("Planks", mesh =>
        {
            for (int i = 1; i < deck.Length; i++) Blocks.Plank(mesh, deck[i - 1], deck[i], i);
        }, Materials.Toy());
        road.Show("Struts", mesh =>
        {
            for (int i = 1; i < deck.Length; i++) Blocks.Connector(mesh, Below(deck[i - 1]), Below(deck[i]));
            for (int i = 1; i < deck.Length - 1; i++) Blocks.Connector(mesh, deck[i], Below(deck[i]));
        }, Materials.Toy());
        road.Show("Joints", mesh =>
        {
            foreach (var end in new[] { deck[0], deck[^1] })
            {
                Blocks.Anchor(mesh, end, lens.Tilt);
                Blocks.Anchor(mesh, Below(end), lens.Tilt);
            }
            foreach (var joint in deck[1..^1])
            {
                Blocks.Joint(mesh, joint);
                Blocks.Joint(mesh, Below(joint));
            }
        }, Materials.Toy(1.8f));

        static Vector2 Below(Vector2 joint) => joint - Vector2.UnitY;
    }
}

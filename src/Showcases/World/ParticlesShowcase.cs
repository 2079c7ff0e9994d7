/*
 * Shows particles around an open chest with a dancer beside it. Build sets up the light, the land
 * and the actors, then AddLight adds the glows, the rays and the glitter, and AddCoins the flying
 * coins and the dust at the dancer's feet. The emitters are made by Add, which sets common values
 * before it runs the caller's settings.
 */
using Art;
using Engine;
using Engine.Rendering;

namespace Showcases;

/// <summary>Billboard and mesh particles from box, cone and sphere emitters, with light rays and a point light.</summary>
public sealed class ParticlesShowcase : Showcase
{
    /// <summary>
    /// The lamp, glows, rays, glitter and coins are placed from this point, so they follow if the
    /// chest is moved; the camera, the shadow's centre and the dancer have their own numbers.
    /// </summary>
    static readonly Vector3 chest = new(5.95f, 0, Depths.Middle);
    static readonly Color warm = Palette.Mix(Palette.GoldDark, Palette.Coat, .30f);

    public override void Build()
    {
        var lens = new Lens { Horizon = 3.2f };
        Diorama.AddCamera(LightingPresets.Golden, new(5.25f, 1.8f), 4.5f, lens, light =>
        {
            light.ShadowCenter = new(5, 0, 2);
            light.ShadowSize = 20;
            light.LampPosition = new(chest.X, .95f, Depths.Middle - .35f);
            light.LampRange = 3.2f;
            // The factor dims the mixed colour to .42 of its strength.
            light.LampTint = Palette.Mix(Palette.GoldDark, Palette.Coat, .2f) * .42f;
        });
        Land.Make(null, lens, LightingPresets.Golden, 5.25f);
        var toys = new SceneObject("Toys").Transform;
        toys.Show("Road", mesh => Blocks.Plank(mesh, new(2, 0), new(3, 0), 3), Materials.Toy(2.6f));
        Diorama.AddActor("Traveller", new(4.28f, .04f, Depths.Middle), 24, 1.5f, "DanceChest1");
        Diorama.AddActor("Chest", chest, -14, 1.55f, "Open");
        AddLight(toys);
        AddCoins(toys);
    }

    static void AddLight(Transform toys)
    {
        var haze = Palette.Mix(Palette.Gold, Palette.Horizon, .55f).WithAlpha(.95f);
        // The glow is made with size 1 and then stretched, wider than high, to spread behind the
        // chest.
        toys.Glow(new(chest.X, 2.7f, 0), 1, haze, Materials.SignalOrder, light: false).Transform.LocalScale = new(3.75f, 2.8f, 1);
        var rays = new SceneObject("Rays", toys).AddComponent<LightRays>(beams =>
        {
            beams.Length = 5.4f;
            beams.Color = warm.WithAlpha(.40f);
            // From 14 and an opening of 152 bring the fan to 166, so it lies evenly about 90.
            beams.From = 14;
            beams.Opening = 152;
            beams.SortingOrder = Materials.SignalOrder + 1;
        });
        rays.Transform.LocalPosition = new(chest.X, .7f, 0);
        rays.Transform.Sways(7, new(0, 0, 6));
        toys.Glow(new(chest.X, 1.25f, 0), .95f, warm.WithAlpha(.38f));
        Add(toys, "Glitter", new(chest.X - .3f, 2.4f, 0), glitter =>
        {
            glitter.Shape = EmitterShape.Box;
            // No depth: the glitter starts on a flat sheet.
            glitter.ShapeSize = new(5.2f, 4.4f, 0);
            glitter.Speed = (.05f, .25f);
            glitter.Rate = 18;
            glitter.Lifetime = (1, 3);
            glitter.Size = (.06f, .26f);
            glitter.StartColor = Palette.Gold;
            glitter.ColorOverLifetime = Gradient.FadeInOut;
            glitter.IsAdditive = true;
            glitter.SortingOrder = Materials.GlowOrder;
        });
    }

    static void AddCoins(Transform toys)
    {
        // Starts .9 above the chest's origin, so the coins don't come out of its foot.
        Add(toys, "Coins", chest + new Vector3(0, .9f, 0), coins =>
        {
            coins.Mesh = new(mesh => Treasure.Coin(mesh, Vector3.Zero));
            coins.Material = Materials.Toy(2.2f, 0, .06f);
            coins.Shape = EmitterShape.Cone;
            coins.ShapeSize = new(.4f, 0, 0);
            coins.Angle = 42;
            coins.Speed = (3.2f, 5.4f);
            coins.Rate = 11;
            coins.Lifetime = (1.2f, 1.9f);
            coins.Size = (.46f, .78f);
            coins.Gravity = new(0, -4.6f, 0);
            coins.StartRotation = (0, 360);
            coins.Spin = (-220, 220);
        });
        Add(toys, "Puffs", new(4.3f, .05f, .2f), dust =>
        {
            dust.Shape = EmitterShape.Sphere;
            dust.ShapeSize = new(.25f, 0, 0);
            dust.Speed = (.3f, .8f);
            dust.Drag = .8f;
            dust.Bursts = [new(0, 7)];
            // Replaces the 3 set by Add, so the burst of seven comes round every .8. The longest
            // life is .7, which means that one puff is gone before the next.
            dust.Duration = .8f;
            dust.Lifetime = (.4f, .7f);
            dust.Size = (.15f, .35f);
            dust.StartColor = Palette.Cream.WithAlpha(.6f);
            dust.SortingOrder = Materials.GlowOrder;
        });
    }

    static void Add(Transform toys, string name, Vector3 position, Action<Particles> settings) =>
        new SceneObject(name, toys).AddComponent<Particles>(one =>
        {
            one.Transform.LocalPosition = position;
            one.IsLooping = true;
            one.IsPrewarmed = true;
            one.Duration = 3;
            // The settings come last so that they can overrule the values above, as the puffs do
            // with Duration.
            settings(one);
        });
}

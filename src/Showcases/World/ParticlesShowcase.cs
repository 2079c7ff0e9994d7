using Art;
using Engine;
using Engine.Rendering;

namespace Showcases;

/// <summary>The reward: the hero dances beside an open chest in warm light, and coins fly.</summary>
public sealed class ParticlesShowcase : Showcase
{
    static readonly Vector3 chest = new(5.95f, 0, Depths.Middle);
    static readonly Color warm = Palette.Mix(Palette.GoldDark, Palette.Coat, .30f);

    public override void Build()
    {
        var lens = new Lens { Horizon = 3.2f };
        Diorama.Look(LightingPresets.Golden, new(5.25f, 1.8f), 4.5f, lens, light =>
        {
            (light.ShadowCenter, light.ShadowSize) = (new(5, 0, 2), 20);
            (light.LampPosition, light.LampRange) = (new(chest.X, .95f, Depths.Middle - .35f), 3.2f);
            light.LampTint = Palette.Mix(Palette.GoldDark, Palette.Coat, .2f) * .42f;
        });
        Land.Make(null, lens, LightingPresets.Golden, 5.25f);
        var toys = new SceneObject("Toys").Transform;
        toys.Show("Road", mesh => Art.Blocks.Plank(mesh, new(2, 0), new(3, 0), 3), Materials.Toy(2.6f));
        Diorama.AddActor("Traveller", new(4.28f, .04f, Depths.Middle), 24, 1.5f, "DanceChest1");
        Diorama.AddActor("Chest", chest, -14, 1.55f, "Open");
        AddLight(toys);
        AddCoins(toys);
    }

    static void AddLight(Transform toys)
    {
        var haze = Palette.Mix(Palette.Gold, Palette.Horizon, .55f).WithAlpha(.95f);
        toys.Glow(new(chest.X, 2.7f, 0), 1, haze, Materials.SignalOrder, light: false).Transform.LocalScale = new(3.75f, 2.8f, 1);
        var rays = new SceneObject("Rays", toys).AddComponent<LightRays>(beams =>
        {
            (beams.Length, beams.Color, beams.From, beams.Opening) = (5.4f, warm.WithAlpha(.40f), 14, 152);
            beams.SortingOrder = Materials.SignalOrder + 1;
        });
        rays.Transform.LocalPosition = new(chest.X, .7f, 0);
        rays.AddComponent<Rocking>(rocking => (rocking.Angle, rocking.Seconds) = (6, 7));
        toys.Glow(new(chest.X, 1.25f, 0), .95f, warm.WithAlpha(.38f));
        Add(toys, "Glitter", new(chest.X - .3f, 2.4f, 0), glitter =>
        {
            (glitter.Source, glitter.SourceSize, glitter.Speed) = (ParticleSource.Box, new(5.2f, 4.4f, 0), (.05f, .25f));
            (glitter.Rate, glitter.Lifetime, glitter.Size) = (18, (1, 3), (.06f, .26f));
            (glitter.StartColor, glitter.Fade, glitter.IsAdditive, glitter.SortingOrder) =
                (Palette.Gold, Gradient.FadeInOut, true, Materials.GlowOrder);
        });
    }

    static void AddCoins(Transform toys)
    {
        Add(toys, "Coins", chest + new Vector3(0, .9f, 0), coins =>
        {
            (coins.Mesh, coins.Material) = (new(mesh => Treasure.Coin(mesh, Vector3.Zero)), Materials.Toy(2.2f, 0, .06f));
            (coins.Source, coins.SourceSize, coins.Angle, coins.Speed) = (ParticleSource.Cone, new(.4f, 0, 0), 42, (3.2f, 5.4f));
            (coins.Rate, coins.Lifetime, coins.Size) = (11, (1.2f, 1.9f), (.46f, .78f));
            (coins.Gravity, coins.StartRotation, coins.Spin) = (new(0, -4.6f, 0), (0, 360), (-220, 220));
        });
        Add(toys, "Puffs", new(4.3f, .05f, .2f), dust =>
        {
            (dust.Source, dust.SourceSize, dust.Speed, dust.Drag) = (ParticleSource.Ball, new(.25f, 0, 0), (.3f, .8f), .8f);
            (dust.Bursts, dust.Duration, dust.Lifetime, dust.Size) = ([new(0, 7)], .8f, (.4f, .7f), (.15f, .35f));
            (dust.StartColor, dust.SortingOrder) = (Palette.Cream.WithAlpha(.6f), Materials.GlowOrder);
        });
    }

    static void Add(Transform toys, string name, Vector3 place, Action<Engine.Rendering.Particles> settings) =>
        new SceneObject(name, toys).AddComponent<Engine.Rendering.Particles>(one =>
        {
            one.Transform.LocalPosition = place;
            (one.IsLooping, one.IsPrewarmed, one.Duration) = (true, true, 3);
            settings(one);
        });
}

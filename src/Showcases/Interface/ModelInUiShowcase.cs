/*
 * Stacks a 3D chest, light rays and particles between two canvases. Everything that belongs to the
 * prize hangs under one scaled transform on the back canvas, so it moves and grows as a whole.
 * Sorting numbers settle the depth: the chest has 1, the sparks 2 and the front canvas 3.
 */
using Art;
using Art.Controls;
using Engine;
using Engine.Interface;

namespace Showcases;

/// <summary>A 3D model sorted into a UI screen: in front of the panel, and behind the sparks and the text.</summary>
public sealed class ModelInUiShowcase : Showcase
{
    public override void Build()
    {
        var back = Canvas.Make("Back");
        Kit.Backdrop(back.Transform, static paint => paint.Box(paint.Area.Widen(2), 0, Palette.Night, Palette.Hat));
        var prize = new SceneObject("Prize", back.Transform).Transform;
        prize.LocalPosition = new(0, -60, 0);
        // The models are about one unit in size and the canvas counts in far smaller steps.
        // Offsets of the children grow too: the rays' .3 becomes 99 canvas units.
        prize.LocalScale = new(330);
        var chest = prize.Show("Chest", mesh =>
        {
            Treasure.ChestBox(mesh);
            Treasure.ChestLid(mesh);
        }, Materials.Toy(3), 1);
        chest.AddComponent<Rotator>(rotator => rotator.speed = new(0, 50, 0));
        var rays = new SceneObject("Rays", prize).AddComponent<LightRays>(beams =>
        {
            beams.Length = 1.5f;
            beams.Color = Palette.Gold.WithAlpha(.35f);
        });
        rays.Transform.LocalPosition = new(0, .3f, 0);
        rays.AddComponent<Rotator>(rotator => rotator.speed = new(0, 0, 12));
        new SceneObject("Sparks", prize).AddComponent<Engine.Rendering.Particles>(sparks =>
        {
            sparks.Rate = 14;
            sparks.IsLooping = true;
            // Fills the stream in advance, so that the sparks do not start from nothing.
            sparks.IsPrewarmed = true;
            sparks.IsLocal = true;
            // Must stay above the chest's 1 and below the front canvas's 3.
            sparks.SortingOrder = 2;
            sparks.ShapeSize = new(.7f, 0, 0);
            sparks.Speed = (.1f, .4f);
            sparks.Size = (.06f, .2f);
            sparks.Lifetime = (.6f, 1.4f);
            sparks.StartColor = Palette.Gold;
            sparks.IsAdditive = true;
            sparks.ColorOverLifetime = Gradient.FadeInOut;
        });
        // Runs after the chest, rays and sparks have been attached to the prize.
        prize.SceneObject.SetLayer(Layers.Interface);
        Kit.Sign(Canvas.Make("Front", 3).Rect, "TAP TO OPEN", 420, 84).SignRoot().LocalPosition = new(0, -130, 0);
    }
}

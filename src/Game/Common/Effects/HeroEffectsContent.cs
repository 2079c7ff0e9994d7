/*
 * Registers the effects that a hero or a transport carries, after those of ActorEffects. Poof is a
 * copy of the Spawn effect, changed to be drawn with the interface, and Glitter is a looping trail
 * that MovingDustEffect switches like the dust.
 */
using Art;
using Engine;
using Engine.Rendering;
using Gameplay.Character;
using Modules.UiKit;

namespace Gameplay;

/// <summary>The templates of the actors' effects, a new skin's puff and a transport's glitter.</summary>
public sealed class HeroEffectsContent : ContentModule
{
    public const string Poof = "effects/Poof", Glitter = "effects/Glitter";

    public override void Register()
    {
        ActorEffects.Register();
        // A child of the hero's root, so its particles are simulated in local space.
        Assets.Register(Poof, static root =>
        {
            // The changes below touch only this copy, so Spawn itself keeps its order and
            // simulation space in the levels. The copy has to exist before the loop looks for its
            // particle systems.
            EngineObject.Instantiate(Assets.Load<SceneObject>(ActorEffects.Spawn)!, root.Transform);
            root.SetLayer(Layers.Interface);
            foreach (var part in root.GetComponentsInChildren<Particles>(includeInactive: true))
            {
                part.IsLocal = true;
                // Replaces the glow order that ActorEffects gave each system, which would not
                // place it relative to the screens.
                part.SortingOrder = UiRoot.ScreenOrder + RewardEffects.SortingOrder;
            }
        });
        Assets.Register(Glitter, static root =>
        {
            root.AddComponent<MovingDustEffect>();
            new SceneObject("Sparks", root.Transform).AddComponent<Particles>(trail =>
            {
                trail.Transform.LocalPosition = new(-.5f, .26f, 0);
                // Loops without an end of its own; SetMovingStatus on the root's MovingDustEffect
                // stops and restarts the emission.
                trail.IsLooping = true;
                trail.Rate = 14;
                trail.Lifetime = (.5f, 1);
                trail.Size = (.1f, .26f);
                trail.Speed = (.05f, .3f);
                trail.Shape = EmitterShape.Sphere;
                trail.ShapeSize = new(.16f, 0, 0);
                trail.Gravity = new(0, -.4f, 0);
                trail.Texture = RewardEffects.SparkTexture;
                trail.StartColor = Palette.Gold;
                trail.OtherColor = Color.Hex(0xFFE9A0);
                trail.SortingOrder = Materials.GlowOrder;
            });
        });
    }
}

using Art;
using Content;
using Engine;
using Engine.Animation;
using Engine.Physics;

namespace Gameplay.Character;

/// <summary>Builder of the transports' templates from the vehicles in "Rigs".</summary>
static class TransportTemplates
{
    public const float Size = 1.38f;

    const float Speed = .7f, PreviewSize = 1.15f;

    /// <summary>In the reward popup a low transport is lifted into the rays, by this many units for each that it is too low.</summary>
    const float PreviewMiddle = .72f, PreviewLift = 2.8f;

    /// <param name="id">The content item's id.</param>
    /// <param name="vehicle">The name of the vehicle's rig.</param>
    /// <param name="rear">The position and radius of the rear wheels.</param>
    /// <param name="front">The same for the front wheels.</param>
    /// <param name="body">The size of the box collider that falls.</param>
    /// <param name="height">The height of that box's centre.</param>
    /// <param name="gait">One of <see cref="Gaits"/>, or null for a plain cart.</param>
    /// <param name="previewTurn">How far the reward popup turns it, in degrees. It shows the side of most.</param>
    public static void Register(string id, string vehicle, (float X, float Radius) rear, (float X, float Radius) front, Vector3 body,
        float height, Action<TransportController>? gait = null, Vector3 previewTurn = default) =>
        Assets.Register($"transports/{id}", () =>
        {
            var cart = EngineObject.Instantiate(Assets.Load<SceneObject>($"Rigs/{vehicle}")!);
            cart.Name = id;
            cart.Transform.LocalScale = new(Size);
            cart.AddComponent<TransportAsset>(asset => asset.Info = new() { AssetID = id });
            var rigidBody = cart.AddComponent<Body>(rigidBody =>
            {
                rigidBody.Kinematic = true;
                rigidBody.IsFlatBall = true;
                rigidBody.Mass = .6f;
                rigidBody.Friction = .05f;
            });
            cart.AddComponent<BoxCollider>(box =>
            {
                box.Size = body;
                box.Center = new(0, height, 0);
                box.Enabled = false;
            });
            cart.AddComponent<TransportController>(transport =>
            {
                transport.physicsBody = rigidBody;
                transport.characterPoint = cart.GetComponent<Vehicle>()!.Seat;
                transport.leftPoint = AddWheel(rear);
                transport.rightPoint = AddWheel(front);
                transport.transportAnimator = cart.GetComponent<Animator>();
                transport.usesComplexAnimations = true;
                transport.config.MovementSpeed = Speed;
                transport.config.VerticalOffset = 0;
                transport.config.AngleSpeed = 90;
                transport.config.ProducesDespawnVfx = true;
                transport.characterTransportConfig.OverrideAnimationController = Assets.Load<AnimatorController>("Animation/HeroRiding");
                transport.movingDustEffectPrefab = Assets.Load<MovingDustEffect>(ActorEffects.Dust);
                gait?.Invoke(transport);
            });
            cart.AddComponent<PreviewableTransport>(preview =>
            {
                preview.rootPosition = cart.Transform;
                preview.customScale = new(PreviewSize);
                preview.customRotation = previewTurn;
                preview.offset = new(0, (PreviewMiddle - height) * PreviewLift, 0);
            });
            return cart;

            Transform AddWheel((float X, float Radius) wheel)
            {
                var contact = new SceneObject("Wheel", cart.Transform);
                contact.Transform.LocalPosition = new(wheel.X, 0, 0);
                contact.AddComponent<SphereCollider>(ball =>
                {
                    ball.Radius = wheel.Radius;
                    ball.Center = new(0, wheel.Radius, 0);
                    ball.Enabled = false;
                });
                return contact.Transform;
            }
        });
}

using Engine;
using Gameplay.Movable;

namespace Gameplay.Construction;

/// <summary>
/// Measures a road for the proofs of levels and for the benchmarks: a bare weight moves over it the way vehicles do, and tells
/// how it went. All that decides the outcome happens in physics steps, so that the same road gives the same verdict at any
/// frame rate and any time scale.
/// </summary>
public sealed class TrialRide : Component
{
    public enum Verdict { NoRoad, Riding, Arrived, Fallen }

    ConstructionStage stage = null!;
    RideStyle style;
    MovableCart? cart;
    float distance, speedCoeff;

    public Verdict Outcome { get; private set; }

    /// <summary>Physics steps that the ride took.</summary>
    public int Steps { get; private set; }

    /// <summary>The worst strain of any joint on the way; 1 breaks.</summary>
    public float WorstStrain { get; private set; }

    public Vector2 Place { get; private set; }

    /// <summary>Leaves the road to the physics, and sets off.</summary>
    /// <param name="cart">The template of a story's cart, which is a second load ahead of the rider; null for none.</param>
    public static TrialRide Begin(ConstructionStage stage, RideStyle style, MovableCart? cart = null)
    {
        stage.PrecalculateControlPoints();
        stage.CalculatePath(highlightPathByWandy: false);
        var ride = new SceneObject("Trial ride").AddComponent<TrialRide>();
        ride.stage = stage;
        ride.style = style;
        ride.cart = cart;
        ride.Outcome = stage.PathBroken ? Verdict.NoRoad : Verdict.Riding;
        ride.speedCoeff = stage.GetPathPointInfo(0).CharacterSpeedCoeff;
        stage.InitPhysics();
        return ride;
    }

    protected override void OnPhysicsStep()
    {
        stage.CheckTension();
        if (Outcome != Verdict.Riding) return;
        Steps++;
        for (int i = 0; i < stage.ConnectionNodes.Count; i++) WorstStrain = MathF.Max(WorstStrain, stage.ConnectionNodes[i].Strain);
        bool isMoving = style.IsMovingAt(Steps * Time.PhysicsStep);
        if (isMoving) distance = stage.MoveAlong(distance, style.Speed * speedCoeff);
        var point = stage.GetPathPointInfo(distance);
        Place = point.WorldPosition;
        speedCoeff = point.CharacterSpeedCoeff;
        if (stage.PathBroken) Outcome = Verdict.Fallen;
        else if (distance >= stage.PathLength) Outcome = Verdict.Arrived;
        if (isMoving) stage.MakePressureByWeight(point, style.Tread, this);
        if (cart != null)
            stage.MakePressureByWeight(stage.GetPathPointInfo(distance + cart.cartOffset), cart.config.PressureConstantAmplitude, cart);
    }
}

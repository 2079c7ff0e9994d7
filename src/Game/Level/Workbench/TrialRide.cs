using Engine;
using Gameplay.Movable;

namespace Gameplay.Construction;

/// <summary>
/// A simulated ride, for the level proofs and the benchmarks: a bare load moves over a road as transports do, and records
/// the outcome. Everything that decides it happens in physics steps, so that the same road gives the same verdict at any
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

    /// <summary>The highest tension of any joint during the ride, not clamped; 1 breaks.</summary>
    public float WorstStrain { get; private set; }

    public Vector2 Position { get; private set; }

    /// <summary>Starts the stage's physics and the ride.</summary>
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
        bool isMoving = style.IsMovingAt(Steps);
        if (isMoving) distance = stage.MoveAlong(distance, style.Speed * speedCoeff);
        var point = stage.GetPathPointInfo(distance);
        Position = point.WorldPosition;
        speedCoeff = point.CharacterSpeedCoeff;
        if (stage.PathBroken) Outcome = Verdict.Fallen;
        else if (distance >= stage.PathLength) Outcome = Verdict.Arrived;
        if (isMoving) stage.MakePressureByWeight(point, style.Tread);
        if (cart != null)
            stage.MakePressureByWeight(stage.GetPathPointInfo(distance + cart.cartOffset), cart.config.PressureConstantAmplitude, cart);
    }
}

using Engine;

/// <summary>Lets a model turn and float. Each starts at a random angle and phase, so that neighbours differ.</summary>
public sealed class FunFairArtifactView : Component
{
    const float RandomStart = 100;

    [Authored] public Transform model = null!;

    /// <summary>In degrees a second.</summary>
    [Authored] public float rotationSpeed = 1;

    /// <summary>In radians a real second.</summary>
    [Authored] public float flyingSpeed = 1;
    [Authored] public float flyingAmplitude = 1;

    Vector3 defaultPosition;
    float initialFlying;

    protected override void OnStarted()
    {
        defaultPosition = model.LocalPosition;
        Turn(GameRandom.Range(0, RandomStart));
        initialFlying = GameRandom.Range(0, RandomStart);
    }

    protected override void OnFrame()
    {
        Turn(rotationSpeed * Time.Delta);
        model.LocalPosition = defaultPosition + Vector3.UnitY * (float)Math.Sin(Time.Real * flyingSpeed + initialFlying) * flyingAmplitude;
    }

    void Turn(float degrees) => model.LocalRotation = Quaternion.Normalize(model.LocalRotation * Euler.FromAngles(0, degrees, 0));
}

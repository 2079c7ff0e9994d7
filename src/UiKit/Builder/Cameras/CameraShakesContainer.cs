using Engine;
using Engine.Rendering;

namespace Modules.UiKit.Builder;

/// <summary>
/// Inserts a parent above the builder's camera. Moves act on that parent and shakes on the camera below it, so the two never
/// fight. Shakes run in real time.
/// </summary>
public class CameraShakesContainer : Component
{
    Transform cameraTransform = null!;
    Transform? shakesRoot;
    Tween? infiniteShakeTween;

    /// <exception cref="InvalidOperationException">The container has never been active.</exception>
    public Transform ShakesRoot => shakesRoot ?? throw new InvalidOperationException("The camera has no shakes root yet.");

    /// <summary>Ignored while an endless shake runs.</summary>
    public void Shake(float duration, Vector3 strength, int vibrato, float randomness)
    {
        if (infiniteShakeTween != null) return;
        PrepareShake();
        cameraTransform.ShakePosition(strength, duration, vibrato, randomness).Unscaled().WithId(this);
    }

    /// <summary>Ignored while an endless shake runs.</summary>
    public void Punch(float duration, Vector3 punch, int vibrato, float elasticity)
    {
        if (infiniteShakeTween != null) return;
        PrepareShake();
        cameraTransform.PunchPosition(punch, duration, vibrato, elasticity).Unscaled().WithId(this);
    }

    public void BeginInfiniteShake(float duration, Vector3 strength, int vibrato, float randomness)
    {
        EndInfiniteShake();
        infiniteShakeTween = cameraTransform.ShakePosition(strength, duration, vibrato, randomness).Unscaled().Looped();
    }

    public void EndInfiniteShake()
    {
        if (infiniteShakeTween == null) return;
        infiniteShakeTween.Kill();
        infiniteShakeTween = null;
        PrepareShake();
    }

    public void StopAll()
    {
        EndInfiniteShake();
        PrepareShake();
    }

    protected override void OnCreated()
    {
        cameraTransform = Transform;
        var parentBackup = cameraTransform.Parent;
        shakesRoot = new SceneObject("Shakes_root", parentBackup).Transform;
        shakesRoot.SetPose(cameraTransform.Position, cameraTransform.Rotation);
        cameraTransform.SetParent(shakesRoot);
        PrepareShake();
    }

    void PrepareShake()
    {
        Tweens.Kill(this);
        cameraTransform.LocalPosition = Vector3.Zero;
        cameraTransform.LocalRotation = Quaternion.Identity;
    }
}

public static class CameraExtension
{
    public static CameraShakesContainer GetOrAddShakesContainer(this Camera camera) =>
        camera.SceneObject.GetOrAddComponent<CameraShakesContainer>();
}

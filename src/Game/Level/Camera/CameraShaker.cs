/*
 * Shakes a camera along two authored curves. Shake starts the run and OnFrame advances it, moving
 * the camera by the change in offset until the longer curve ends.
 */
using Engine;
using Engine.Rendering;

namespace Gameplay;

/// <summary>Camera shake in unscaled time. It adds to whatever else moves the camera. Both curves must end at 0.</summary>
public sealed class CameraShaker : Component
{
    [Authored] public float speed = 1, cameraAmplitude = 1;
    [Authored] public Curve moveXCurve = new(new CurveKey(0, 0)), moveYCurve = new(new CurveKey(0, 0));
    [Authored] public Camera shakedCamera = null!;

    Vector3 offset;
    float shakingTime, curvesLength, amplitude = 1;
    bool inShaking;

    public void Shake(float amplitude)
    {
        curvesLength = MathF.Max(0, MathF.Max(moveXCurve.LastTime, moveYCurve.LastTime));
        this.amplitude = amplitude;
        // The old offset is kept, so a restart during a shake takes it back in the next frame.
        shakingTime = 0;
        inShaking = true;
    }

    protected override void OnFrame()
    {
        if (!inShaking) return;
        shakingTime += Time.UnscaledDelta * speed;
        if (shakingTime > curvesLength)
        {
            // Clamping makes the last frame evaluate the curves' end, which returns the camera to
            // rest.
            shakingTime = curvesLength;
            inShaking = false;
        }
        var move = new Vector3(moveXCurve.Evaluate(shakingTime), moveYCurve.Evaluate(shakingTime), 0) * (amplitude * cameraAmplitude);
        // Adds only the difference: going from offset 0.3 to 0.5 moves the camera by 0.2.
        shakedCamera.Transform.LocalPosition += move - offset;
        offset = move;
    }
}

using Engine;

namespace Gameplay;

/// <summary>Moves a camera from one place to another, once for each call.</summary>
public sealed class CameraAnimation : Component
{
    [Authored] public Transform cameraTransform = null!;

    // Seen from what the camera hangs on.
    [Authored] public Vector3 sourceCameraPosition, destinationCameraPosition;
    [Authored] public float transitionAnimationDuration = .25f;

    /// <summary>When the callback is due.</summary>
    [Authored] public float transitionTriggerTime = .1f;

    /// <summary>Share of the way over seconds.</summary>
    [Authored] public Curve curve = Curve.Line(0, 1, .25f, 1);

    Action? transitionCallback;
    double transitionStartTime;
    bool isCallbackTriggered;

    public bool IsTransitionAnimationInProgress { get; private set; }

    /// <summary>Nothing happens while it moves already.</summary>
    public void DoTransitionAnimation(Action? callback)
    {
        if (IsTransitionAnimationInProgress) return;
        transitionCallback = callback;
        transitionStartTime = Time.Game;
        IsTransitionAnimationInProgress = true;
    }

    protected override void OnFrame()
    {
        if (!IsTransitionAnimationInProgress) return;
        float t = (float)(Time.Game - transitionStartTime);
        cameraTransform.LocalPosition = Vector3.Lerp(sourceCameraPosition, destinationCameraPosition, Math.Clamp(curve.Evaluate(t), 0, 1));
        if (t > transitionTriggerTime && !isCallbackTriggered)
        {
            isCallbackTriggered = true;
            transitionCallback?.Invoke();
        }
        if (t > transitionAnimationDuration) IsTransitionAnimationInProgress = false;
    }
}

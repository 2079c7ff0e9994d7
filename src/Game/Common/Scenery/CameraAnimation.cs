using Engine;

namespace Gameplay;

/// <summary>A camera move between two local positions, in game time.</summary>
public sealed class CameraAnimation : Component
{
    [Authored] public Transform cameraTransform = null!;

    // In the space of the camera's parent.
    [Authored] public Vector3 sourceCameraPosition, destinationCameraPosition;
    [Authored] public float transitionAnimationDuration = .25f;

    /// <summary>Seconds until the callback runs. Only a component's first transition calls back.</summary>
    [Authored] public float transitionTriggerTime = .1f;

    /// <summary>The progress from 0 to 1, over seconds.</summary>
    [Authored] public Curve curve = Curve.Line(0, 1, .25f, 1);

    Action? transitionCallback;
    double transitionStartTime;
    bool isCallbackTriggered;

    public bool IsTransitionAnimationInProgress { get; private set; }

    /// <summary>Starts the move; ignored while one is running.</summary>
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

using Engine;

/// <summary>The press, release and idle animations of a <see cref="CustomButton"/>.</summary>
public sealed class ButtonPressingBouncer : Component
{
    /// <summary>Seconds before it starts to animate, which leave time for the button's entrance.</summary>
    [Authored] public float StartWorkingTimeOffset = .4f;

    /// <summary>An entrance animation, whose length is added to the delay.</summary>
    [Authored] public UIAnimationSet? StartAfterAnimationSet;
    [Authored] public UIAnimationSet OnPressAnimationSet = new();
    [Authored] public UIAnimationSet OnReleaseAnimationSet = new();
    [Authored] public UIAnimationSet IdleAnimationSet = new();

    /// <summary>Seconds from released to pressed.</summary>
    [Authored] public float AnimationTime = .25f;

    /// <summary>Seconds to blend between the release and the press animation.</summary>
    [Authored] public float MixTime = .05f;
    [Authored] public float IdleAnimationSpeed = 1;
    [Authored] public float IdleMixTime = .05f;

    Vector3 position, scale;
    double workingTime;
    float pressingStage, mixingStage, idleStage;
    bool isPressed;

    public bool worksPulsing { get; private set; } = true;
    public bool worksPressing { get; private set; } = true;

    public void SetCanPulsing(bool turnedOnPulsing) => worksPulsing = turnedOnPulsing;

    public void SetCanPressing(bool turnedOnPressing) => worksPressing = turnedOnPressing;

    protected override void OnCreated()
    {
        position = Transform.LocalPosition;
        scale = Transform.LocalScale;
    }

    protected override void OnStarted()
    {
        if (GetComponent<CustomButton>() is not { } button)
        {
            Log.Error($"ButtonPressingBouncer on {Name} need for CustomButton!", this);
            return;
        }
        button.PointerDown += () => isPressed = true;
        button.PointerUp += () => isPressed = false;
        workingTime = Time.Real + StartWorkingTimeOffset + (StartAfterAnimationSet?.Length ?? 0);
    }

    protected override void OnFrame()
    {
        if (Time.Real < workingTime) return;
        float delta = Time.UnscaledDelta, signedDelta = isPressed ? delta : -delta;
        pressingStage = worksPressing ? Math.Clamp(pressingStage + signedDelta / AnimationTime, 0, 1) : 0;
        mixingStage = worksPressing ? Math.Clamp(mixingStage + signedDelta / MixTime, 0, 1) : 0;
        idleStage = worksPulsing ? Math.Clamp(idleStage + (isPressed || pressingStage > 1e-4f ? -delta : delta) / IdleMixTime, 0, 1) : 0;

        var idle = IdleAnimationSet.Evaluate(IdleAnimationSpeed * (float)Time.Real);
        var press = OnPressAnimationSet.Evaluate(pressingStage);
        var release = OnReleaseAnimationSet.Evaluate(pressingStage);
        Transform.LocalPosition = position + Vector3.UnitY * Mix(release.MoveY, press.MoveY, idle.MoveY);
        Transform.LocalScale = scale * new Vector3(
            Mix(release.ScaleX, press.ScaleX, idle.ScaleX), Mix(release.ScaleY, press.ScaleY, idle.ScaleY), 1);
    }

    float Mix(float release, float press, float idle) => float.Lerp(float.Lerp(release, press, mixingStage), idle, idleStage);
}

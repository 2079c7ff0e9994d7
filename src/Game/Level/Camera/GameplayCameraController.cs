using Engine;
using Engine.Rendering;
using InterpolatedValue;

namespace Gameplay;

/// <summary>Frames the level: a middle and a height that must be seen. The camera itself hangs before this object.</summary>
[CallOrder(-35)]
public sealed class GameplayCameraController : Component
{
    /// <summary>How far above the middle of the picture the horizon lies, as a share of its height.</summary>
    const float HorizonShare = .25f;

    /// <summary>Width to height of the screen that framings are made for. On a narrower one they keep their width.</summary>
    const float UsualAspect = 9 / 16f;

    [Authored] public Camera Camera = null!;
    [Authored] public Skybox? skybox;

    /// <summary>Seconds of the way to the first sub-level, and to each other one.</summary>
    [Authored] public float firstMovingDuration = 1.6f, movingDuration = 1.2f;
    [Authored] public CurvedFloatingValue? curvedTracker;
    [Authored] public CameraShaker? shaker;

    float? overrideFirstMovingDuration;
    float cachedScreenheight = 1, aspect;

    public CameraShaker? Shaker => shaker;

    /// <summary>Shows this at once.</summary>
    public void SetCameraParams(float x, float y, float height)
    {
        Transform.Position = new(x, y, 0);
        cachedScreenheight = height;
        if (skybox != null) skybox.Follow(new(x, 0, 0));
        UpdateCameraSize();
    }

    public void MoveToImmediately(float x, float y, float height) => SetCameraParams(x, y, height);

    /// <summary>Goes there smoothly, in place of where it was going.</summary>
    public void MoveTo(float x, float y, float height, Action? onFinished, bool firstMoving, float movingSpeed)
    {
        var from = Transform.Position;
        var way = new Vec4(new(from.X, from.Y, cachedScreenheight, 0), new(x, y, height, 0));
        curvedTracker!.InterpolatedV4_A = way;
        curvedTracker.Play(firstMoving ? GetFirstMovingDuration() : movingDuration / movingSpeed, step =>
        {
            var framing = way.Get(step);
            SetCameraParams(framing.X, framing.Y, framing.Z);
        }, onFinished);
    }

    public void OverrideFirstMovingDuration(float seconds) => overrideFirstMovingDuration = seconds;

    public float GetFirstMovingDuration() => overrideFirstMovingDuration ?? firstMovingDuration;

    /// <summary>Takes over a new scale of the developers'.</summary>
    public void UpdateCameraSize()
    {
        aspect = Camera.Aspect;
        float height = cachedScreenheight * MathF.Max(1, UsualAspect / aspect);
        Camera.Size = height * Env.Instance.Overrides.CameraScale * .5f;
        if (Camera.Lens is { } lens) lens.Horizon = Transform.Position.Y + HorizonShare * height;
    }

    public void SetBackgroundSkybox(Material? material)
    {
        if (skybox != null) skybox.Material = material;
    }

    /// <summary>Takes over new colours of the developers'.</summary>
    public void UpdateColors() => skybox?.UpdateColors();

    /// <summary>The window may change while one plays.</summary>
    protected override void OnFrame()
    {
        if (Camera.Aspect != aspect) UpdateCameraSize();
    }
}

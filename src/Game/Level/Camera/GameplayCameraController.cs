using Engine;
using Engine.Interface;
using Engine.Rendering;
using InterpolatedValue;

namespace Gameplay;

/// <summary>Controller of the level's camera rig. A framing is a centre (x, y) and a visible height, in world units.</summary>
[CallOrder(-35)]
public sealed class GameplayCameraController : Component
{
    /// <summary>The horizon's offset above the centre of the view, as a fraction of the view's height.</summary>
    const float HorizonShare = .25f;

    /// <summary>World units that stay in view ahead of the rider's centre.</summary>
    const float MarginAheadOfRider = 1.15f;

    /// <summary>The pan's smoothing time, in seconds.</summary>
    const float PanTime = .3f;

    const float PanPrecision = .002f;

    /// <summary>Overrides by shader property. The water has no material of its own: its colour is a property of the sky's.</summary>
    static readonly Dictionary<string, Func<Color?>> colorOverrides = new()
    {
        ["_Color"] = static () => Env.Instance.Overrides.SkyboxColor1,
        ["_Color1"] = static () => Env.Instance.Overrides.SkyboxColor2,
        ["_ColorCloud"] = static () => Env.Instance.Overrides.SkyboxColor3,
        ["_ColorBack"] = static () => Env.Instance.Overrides.SkyboxColor4,
        ["_ColorBack2"] = static () => Env.Instance.Overrides.SkyboxColor5,
        ["_ColorFull"] = static () => Env.Instance.Overrides.SkyboxColorFull,
        ["_OverrideColor"] = static () => Env.Instance.Overrides.WaterColor,
    };

    [Authored] public Camera Camera = null!;
    [Authored] public Skybox? skybox;

    /// <summary>Seconds of the move to the first sub-level, and of any other move at speed 1.</summary>
    [Authored] public float firstMovingDuration = 1.6f, movingDuration = 1.2f;
    [Authored] public CurvedFloatingValue? curvedTracker;
    [Authored] public CameraShaker? shaker;

    CheatOverridedHelperColors? skyboxColors;
    float ownSkyboxSpeed;
    float? overrideFirstMovingDuration;
    float cachedScreenheight = 1, pan, panSpeed;
    (int WindowWidth, int WindowHeight, int ViewHeight) windowSize;

    /// <summary>The last requested framing as (x, y, height), before it is fitted to the window.</summary>
    Vector3 requestedFraming = new(0, 0, 1);

    public CameraShaker? Shaker => shaker;

    /// <summary>The stage whose framings are fitted to the window; null uses framings as they are given.</summary>
    public StageFraming? Stage { get; set; }

    /// <summary>
    /// The object that the camera pans after, on a stage, when it would leave the view at the right. While it is null, the pan stays.
    /// </summary>
    public Transform? Rider { get; set; }

    Vector3 FittedFraming => Stage?.Fit(requestedFraming) ?? requestedFraming;

    /// <summary>Applies a framing immediately.</summary>
    public void SetCameraParams(float x, float y, float height)
    {
        requestedFraming = new(x, y, height);
        ApplyFraming(FittedFraming);
    }

    public void MoveToImmediately(float x, float y, float height) => SetCameraParams(x, y, height);

    /// <summary>Starts a smooth move to a framing, in real time. It replaces a running move, whose callback is dropped.</summary>
    public void MoveTo(float x, float y, float height, Action? onFinished, bool firstMoving, float movingSpeed)
    {
        var from = Transform.Position with { Z = cachedScreenheight };
        requestedFraming = new(x, y, height);
        pan = 0;
        panSpeed = 0;
        var path = new Vec4(new(from, 0), new(FittedFraming, 0));
        curvedTracker!.InterpolatedV4_A = path;
        float duration = firstMoving ? GetFirstMovingDuration() : movingDuration / movingSpeed;
        curvedTracker.Play(duration, step => ApplyFraming(path.Get(step).AsVector3()), () =>
        {
            // The tracker never evaluates the end of its curve for a duration of 0.
            ApplyFraming(path.Get(1).AsVector3());
            onFinished?.Invoke();
        });
    }

    public void OverrideFirstMovingDuration(float seconds) => overrideFirstMovingDuration = seconds;

    public float GetFirstMovingDuration() => overrideFirstMovingDuration ?? firstMovingDuration;

    /// <summary>Recomputes the camera's size from the framing, the aspect ratio and the camera scale override.</summary>
    public void UpdateCameraSize()
    {
        float height = cachedScreenheight * MathF.Max(1, StageFraming.UsualAspect / Camera.Aspect);
        Camera.Size = height * Env.Instance.Overrides.CameraScale * .5f;
        if (Camera.Lens is { } lens) lens.Horizon = Transform.Position.Y + HorizonShare * height;
    }

    public void SetBackgroundSkybox(Material? material)
    {
        if (skybox == null) return;
        skybox.Material = material;
        InitColorOverrides();
    }

    /// <summary>Gives the sky a copy of its material, so that the asset stays as it is, and applies the developers' overrides.</summary>
    public void InitColorOverrides()
    {
        skyboxColors = null;
        if (skybox == null || skybox.Material == null) return;
        var copy = new Material(skybox.Material);
        skyboxColors = new(copy, colorOverrides);
        ownSkyboxSpeed = copy.GetFloat(Skybox.SpeedProperty);
        UpdateSkyboxSpeed(copy);
        skybox.Material = copy;
    }

    /// <summary>Applies the cloud speed override, if there is one, to a material; null stands for the sky's.</summary>
    public void UpdateSkyboxSpeed(Material? material = null)
    {
        if (Env.Instance.Overrides.SkyboxSpeed is not { } speed || skybox == null) return;
        (material ?? skybox.Material)?.SetFloat(Skybox.SpeedProperty, speed);
        skybox.Refresh();
    }

    /// <summary>Gives the clouds the speed that they had before any override.</summary>
    public void ResetSkyboxSpeed()
    {
        if (skyboxColors == null) return;
        skyboxColors.Material.SetFloat(Skybox.SpeedProperty, ownSkyboxSpeed);
        skybox!.Refresh();
    }

    /// <summary>Reapplies the sky and water colour overrides.</summary>
    public void UpdateColors()
    {
        if (skyboxColors == null) return;
        skyboxColors.UpdateSelf();
        skybox!.Refresh();
    }

    /// <summary>Applies the developers' switch for particles to all that this camera draws.</summary>
    public void UpdateParticles() => Camera.ShowsParticles = Env.Instance.Overrides.IngameParticlesEnabled;

    protected override void OnStarted()
    {
        UpdateParticles();
        if (skyboxColors == null) InitColorOverrides();
    }

    /// <summary>Follows window resizes and the rider.</summary>
    protected override void OnFrame()
    {
        bool isResized = windowSize != (Screen.WindowWidth, Screen.WindowHeight, Screen.Height);
        windowSize = (Screen.WindowWidth, Screen.WindowHeight, Screen.Height);
        if (isResized) UpdateCameraSize();
        if (Stage == null || curvedTracker is { IsRunning: true }) return;
        var framing = FittedFraming;
        if (Rider != null)
        {
            float overshoot = Rider.Position.X + MarginAheadOfRider - (framing.X + StageFraming.HalfWidthOf(framing));
            pan = Damper.SmoothDamp(pan, MathF.Max(overshoot, 0), ref panSpeed, PanTime, Time.Delta);
            if (overshoot <= 0 && pan < PanPrecision) pan = 0;
        }
        framing.X += pan;
        if (framing != Transform.Position with { Z = cachedScreenheight }) ApplyFraming(framing);
    }

    void ApplyFraming(Vector3 framing)
    {
        Transform.Position = framing with { Z = 0 };
        cachedScreenheight = framing.Z;
        if (skybox != null) skybox.Follow(new(framing.X, 0, 0));
        UpdateCameraSize();
    }
}

using Engine;
using Engine.Interface;
using Engine.Rendering;
using InterpolatedValue;

namespace Gameplay;

/// <summary>Frames the level: a middle and a height that must be seen. The camera itself hangs before this object.</summary>
[CallOrder(-35)]
public sealed class GameplayCameraController : Component
{
    /// <summary>How far above the middle of the picture the horizon lies, as a share of its height.</summary>
    const float HorizonShare = .25f;

    /// <summary>World units that stay in the picture ahead of the rider's middle, and the seconds that the camera lags.</summary>
    const float RoomBeforeRider = 1.15f, PanTime = .3f;

    const float PanPrecision = .002f;

    /// <summary>The water has no material of its own to tint: its colour is a property of the sky's.</summary>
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

    /// <summary>Seconds of the way to the first sub-level, and to each other one.</summary>
    [Authored] public float firstMovingDuration = 1.6f, movingDuration = 1.2f;
    [Authored] public CurvedFloatingValue? curvedTracker;
    [Authored] public CameraShaker? shaker;

    CheatOverridedHelperColors? skyboxColors;
    float ownSkyboxSpeed;
    float? overrideFirstMovingDuration;
    float cachedScreenheight = 1, pan, panSpeed;
    (int, int, int) windowSize;

    /// <summary>The framing that was asked for last, as x, y and height, before it is fitted to the window.</summary>
    Vector3 wanted = new(0, 0, 1);

    public CameraShaker? Shaker => shaker;

    /// <summary>Fits the framings that follow to the window. Null shows them as they are given.</summary>
    public StageFraming? Stage { get; set; }

    /// <summary>On a stage, the camera pans along where this would leave the picture at the right.</summary>
    public Transform? Rider { get; set; }

    Vector3 Fitted => Stage?.Fit(wanted) ?? wanted;

    /// <summary>Shows this at once.</summary>
    public void SetCameraParams(float x, float y, float height)
    {
        wanted = new(x, y, height);
        Show(Fitted);
    }

    public void MoveToImmediately(float x, float y, float height) => SetCameraParams(x, y, height);

    /// <summary>Goes there smoothly, in place of where it was going.</summary>
    public void MoveTo(float x, float y, float height, Action? onFinished, bool firstMoving, float movingSpeed)
    {
        var from = Transform.Position with { Z = cachedScreenheight };
        wanted = new(x, y, height);
        pan = 0;
        panSpeed = 0;
        var way = new Vec4(new(from, 0), new(Fitted, 0));
        curvedTracker!.InterpolatedV4_A = way;
        float duration = firstMoving ? GetFirstMovingDuration() : movingDuration / movingSpeed;
        curvedTracker.Play(duration, step => Show(way.Get(step).AsVector3()), () =>
        {
            // A move without a duration is never told the end of its curve.
            Show(way.Get(1).AsVector3());
            onFinished?.Invoke();
        });
    }

    public void OverrideFirstMovingDuration(float seconds) => overrideFirstMovingDuration = seconds;

    public float GetFirstMovingDuration() => overrideFirstMovingDuration ?? firstMovingDuration;

    /// <summary>Takes over a new scale of the developers'.</summary>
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

    /// <summary>Applies the developers' speed of the clouds, if they set one, to a material or else to that of the sky.</summary>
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

    /// <summary>Applies the developers' colours of sky and water again.</summary>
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

    /// <summary>Follows the window, which may change while one plays, and the rider.</summary>
    protected override void OnFrame()
    {
        bool isResized = windowSize != (Screen.WindowWidth, Screen.WindowHeight, Screen.Height);
        windowSize = (Screen.WindowWidth, Screen.WindowHeight, Screen.Height);
        if (isResized) UpdateCameraSize();
        if (Stage == null || curvedTracker is { IsRunning: true }) return;
        var framing = Fitted;
        float beyond = Rider == null ? 0 : Rider.Position.X + RoomBeforeRider - (framing.X + StageFraming.HalfWidthOf(framing));
        pan = Damper.Follow(pan, MathF.Max(beyond, 0), ref panSpeed, PanTime, Time.Delta);
        if (beyond <= 0 && pan < PanPrecision) pan = 0;
        framing.X += pan;
        if (framing != Transform.Position with { Z = cachedScreenheight }) Show(framing);
    }

    void Show(Vector3 framing)
    {
        Transform.Position = framing with { Z = 0 };
        cachedScreenheight = framing.Z;
        if (skybox != null) skybox.Follow(new(framing.X, 0, 0));
        UpdateCameraSize();
    }
}

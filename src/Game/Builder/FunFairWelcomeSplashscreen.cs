using Engine;
using Engine.Interface;

/// <summary>The splash that greets the player in the builder, once in a lifetime. It runs by the wall clock.</summary>
public sealed class FunFairWelcomeSplashscreen : Component
{
    public const string BUILDER_ALREADY_SHOWN_FLAG = "BUILDER_ALREADY_SHOWN_FLAG";

    [Authored] public CanvasGroup CanvasGroup = null!;
    [Authored] public SceneObject AnnouncerImage = null!;

    /// <summary>Over seconds. The last key of the fading curve ends the splash.</summary>
    [Authored] public Curve FadingCurve = Curve.Smooth, ScalingCurve = Curve.Smooth;

    DateTime startTime;

    public static bool alreadyShown
    {
        get => Preferences.HasKey(BUILDER_ALREADY_SHOWN_FLAG);
        set
        {
            if (value) Preferences.SetString(BUILDER_ALREADY_SHOWN_FLAG, "1");
            else Preferences.DeleteKey(BUILDER_ALREADY_SHOWN_FLAG);
            Preferences.Flush();
        }
    }

    protected override void OnStarted()
    {
        if (alreadyShown)
        {
            SceneObject.SetActive(false);
            return;
        }
        alreadyShown = true;
        startTime = Time.UtcNow;
    }

    protected override void OnFrame()
    {
        float seconds = (float)(Time.UtcNow - startTime).TotalSeconds;
        if (seconds > FadingCurve.LastTime)
        {
            SceneObject.SetActive(false);
            return;
        }
        float scale = ScalingCurve.Evaluate(seconds);
        AnnouncerImage.Transform.LocalScale = new(scale, scale, 0);
        CanvasGroup.Alpha = FadingCurve.Evaluate(seconds);
    }
}

using Engine;
using Engine.Interface;
using Modules.General.Utilities;

namespace Modules.UiKit;

/// <summary>
/// The start-up splash screen. It exists before the UI manager, so it is a plain component that the start-up code shows and
/// hides itself.
/// </summary>
public class LoaderScreen : Component
{
    [Authored] public RawImage loaderImage = null!;
    [Authored] public Graphic backImage = null!;
    [Authored] public Graphic spinner = null!;

    /// <summary>Seconds in which splash and spinner fade in; 0 shows them at once.</summary>
    [Authored] public float fadeInDuration;

    /// <summary>Seconds in which everything fades out; 0 hides it at once.</summary>
    [Authored] public float fadeOutDuration;
    [Authored] public Curve fadeCurve = Curve.Linear;
    [Authored] public LayoutElement loaderLayoutElement = null!;
    [Authored] public LayoutElement backLayoutElement = null!;

    // The splash grows slowly while it is seen.
    [Authored] public float scaleMultiplier = 1.5f, scaleDuration = 10;
    [Authored] public bool hideSpinner;
    [Authored] public bool destroyOnHide;

    ISplashHelper? splashHelper;
    Sequence? showSequence;

    /// <summary>Raised when the hide has completed.</summary>
    public event Action? OnLoaderHide;

    protected virtual ISplashHelper SplashHelper => splashHelper ??= new SplashHelper();

    public virtual void Show()
    {
        loaderImage.SceneObject.SetActive(true);
        loaderImage.Texture = SplashHelper.LoadSplash();
        if (loaderImage.Texture != null) SetSize(loaderLayoutElement, SplashHelper.SplashSize);
        backImage.SceneObject.SetActive(true);
        SetSize(backLayoutElement, new(Engine.Rendering.Screen.Width, Engine.Rendering.Screen.Height));
        if (!hideSpinner) spinner.SceneObject.SetActive(true);
        loaderImage.Transform.ScaleTo(scaleMultiplier, scaleDuration).WithId(this);
        if (fadeInDuration <= 0) return;
        showSequence = CreateShowSequence();
        showSequence.IsPaused = false;
    }

    public virtual void Hide()
    {
        showSequence?.Kill();
        if (fadeOutDuration <= 0)
        {
            OnComplete();
            return;
        }
        FadeOut(backImage);
        if (!hideSpinner) FadeOut(spinner);
        FadeOut(loaderImage).OnComplete(OnComplete);
    }

    /// <summary>Fades splash and spinner in, once it is played.</summary>
    protected virtual Sequence CreateShowSequence()
    {
        var sequence = new Sequence().WithId(this).Paused();
        sequence.Append(FadeIn(loaderImage));
        if (!hideSpinner) sequence.Join(FadeIn(spinner));
        return sequence;
    }

    protected override void OnDestroyed()
    {
        Tweens.Kill(this);
        SplashHelper.UnloadSplash(loaderImage.Texture);
    }

    protected virtual void OnComplete()
    {
        backImage.SceneObject.SetActive(false);
        loaderImage.SceneObject.SetActive(false);
        spinner.SceneObject.SetActive(false);
        OnLoaderHide?.Invoke();
        if (destroyOnHide) Destroy(SceneObject);
    }

    static void SetSize(LayoutElement element, Vector2 pixels) => element.PreferredSize = pixels / Canvas.PixelsPerUnit;

    Tween FadeIn(Graphic graphic)
    {
        graphic.Alpha = 0;
        return graphic.FadeTo(1, fadeInDuration).Eased(fadeCurve);
    }

    Tween FadeOut(Graphic graphic) => graphic.FadeTo(0, fadeOutDuration).Eased(fadeCurve).WithId(this);
}

using Engine;
using Engine.Interface;

/// <summary>One slide of the countdown. It destroys itself when its longest curve ends.</summary>
public sealed class Countdowner : Component
{
    public enum Slide { None = 0, Num3 = 1, Num2 = 2, Num1 = 3, TextGo = 4 }

    [Authored] public Curve MoveYCurve = new();
    [Authored] public Curve ScaleXCurve = new(new CurveKey(0, 1)), ScaleYCurve = new(new CurveKey(0, 1));
    [Authored] public Curve AlphaCurve = new(new CurveKey(0, 1));
    [Authored] public SceneObject SlideNum3 = null!, SlideNum2 = null!, SlideNum1 = null!, SlideTextGo = null!;
    [Authored] public Transform TransformedRoot = null!;
    [Authored] public CanvasGroup TransformedAlphaGroup = null!;

    Vector3 position, scale;
    double startTime;
    float length;
    bool isPlaying;

    /// <summary>Instantiates the item as its sibling, and plays one slide.</summary>
    public static Countdowner Create(Countdowner originalCountdownItem, Slide slide)
    {
        var item = Instantiate(originalCountdownItem, originalCountdownItem.Transform.Parent);
        item.Transform.LocalPosition = Vector3.Zero;
        item.Transform.LocalRotation = Quaternion.Identity;
        item.Transform.LocalScale = Vector3.One;
        item.SlideNum3.SetActive(slide == Slide.Num3);
        item.SlideNum2.SetActive(slide == Slide.Num2);
        item.SlideNum1.SetActive(slide == Slide.Num1);
        item.SlideTextGo.SetActive(slide == Slide.TextGo);
        item.Play();
        return item;
    }

    public void Play()
    {
        SceneObject.SetActive(true);
        isPlaying = true;
        startTime = Time.Real;
        position = TransformedRoot.LocalPosition;
        scale = TransformedRoot.LocalScale;
        length = MathF.Max(MathF.Max(MoveYCurve.LastTime, AlphaCurve.LastTime), MathF.Max(ScaleXCurve.LastTime, ScaleYCurve.LastTime));
        Show(0);
    }

    protected override void OnFrame()
    {
        if (!isPlaying) return;
        float t = (float)(Time.Real - startTime);
        Show(t);
        if (t < length) return;
        Enabled = false;
        Destroy(SceneObject);
    }

    void Show(float t)
    {
        TransformedRoot.LocalPosition = position + Vector3.UnitY * MoveYCurve.Evaluate(t);
        TransformedRoot.LocalScale = scale * new Vector3(ScaleXCurve.Evaluate(t), ScaleYCurve.Evaluate(t), 1);
        TransformedAlphaGroup.Alpha = AlphaCurve.Evaluate(t);
    }
}

using Engine;
using Engine.Interface;

namespace Gameplay;

/// <summary>A card of the palette. Without blocks it shrinks away, and grows again when some come back.</summary>
public sealed class ScrollItem : Component, IPointerDown
{
    const float Gone = .01f, HopTime = .3f;

    static readonly Vector3 hop = new(0, 14, 0), swelling = new(.4f, .4f, 0);

    [Authored] public Label countText = null!;
    [Authored] public Image IconImage = null!;

    /// <summary>Size over seconds.</summary>
    [Authored] public Curve showAnimationCurve = Curve.Smooth, hideAnimationCurve = Curve.Line(0, 1, 1, 0);

    /// <summary>Marks the card whose block is in the player's hand.</summary>
    [Authored] public SceneObject glowObject = null!;

    BlockObjectItem blockObjectItem = null!;
    Curve? actualVisibleAnimationCurve;
    float timeVisibleProcess;

    public object Item => blockObjectItem.Item;

    public new RectTransform Transform => (RectTransform)base.Transform;

    /// <summary>Its place in the strip. It appears with the card and then stays, so that the other cards don't move.</summary>
    public RectTransform Slot => (RectTransform)Transform.Parent!;

    public bool IsAnimating => actualVisibleAnimationCurve != null;

    public void Init(BlockObjectItem item)
    {
        blockObjectItem = item;
        IconImage.Sprite = item.Icon;
        SetScale(item.Count > 0 ? 1 : 0);
        SceneObject.SetActive(item.Count > 0);
        Refresh();
    }

    public int GetCount() => blockObjectItem.Count;

    public bool HasItem(object item) => blockObjectItem.Item.Equals(item);

    public void SetCount(int count, bool withAnimation)
    {
        if (withAnimation && count != blockObjectItem.Count) Jolt(countText, static it => it.PunchScale(swelling, HopTime, vibrato: 4));
        blockObjectItem.Count = count;
        if (count >= 0 && withAnimation)
        {
            if (count > 0) Show();
            else Hide();
        }
        else if (count >= 0)
        {
            actualVisibleAnimationCurve = null;
            SetScale(count > 0 ? 1 : 0);
            SceneObject.SetActive(count > 0);
        }
        Refresh();
    }

    public void Refresh() => countText.Text = $"×{blockObjectItem.Count}";

    public void ShowGlow() => glowObject.SetActive(true);

    public void HideGlow() => glowObject.SetActive(false);

    /// <summary>From the size that it has.</summary>
    public void Show()
    {
        Slot.SceneObject.SetActive(true);
        SceneObject.SetActive(true);
        if (actualVisibleAnimationCurve == null && Transform.LocalScale.X >= 1) return;
        Begin(showAnimationCurve, Transform.LocalScale.X);
    }

    public void Hide()
    {
        if (SceneObject.ActiveSelf) Begin(hideAnimationCurve, 1 - Transform.LocalScale.X);
    }

    public float GetActualAnimationTimeLength() => actualVisibleAnimationCurve?.LastTime ?? 0;

    /// <summary>The block hops towards where it can be dragged.</summary>
    public void OnPointerDown(PointerEvent e) => Jolt(IconImage, static it => it.PunchPosition(hop, HopTime, vibrato: 4));

    protected override void OnFrame()
    {
        if (actualVisibleAnimationCurve is not { } curve) return;
        timeVisibleProcess += Time.UnscaledDelta;
        SetScale(Math.Clamp(curve.Evaluate(timeVisibleProcess), 0, 1));
        if (timeVisibleProcess < GetActualAnimationTimeLength()) return;
        actualVisibleAnimationCurve = null;
        timeVisibleProcess = 0;
        if (Transform.LocalScale.Length() < Gone) SceneObject.SetActive(false);
    }

    void Begin(Curve curve, float share)
    {
        actualVisibleAnimationCurve = curve;
        timeVisibleProcess = share * curve.LastTime;
    }

    /// <summary>One that still goes on ends first, so that they don't add up.</summary>
    static void Jolt(Graphic part, Func<Transform, Tween> start)
    {
        Tweens.Kill(part.Transform, complete: true);
        start(part.Transform).Unscaled();
    }

    void SetScale(float scale)
    {
        Transform.LocalScale = new(scale);
        if (scale > 0) Slot.SceneObject.SetActive(true);
    }
}

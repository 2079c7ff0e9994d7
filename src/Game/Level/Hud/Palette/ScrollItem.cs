using Engine;
using Engine.Interface;

namespace Gameplay;

/// <summary>A card of the palette. It shrinks away when its count reaches 0, and grows again when blocks come back.</summary>
public sealed class ScrollItem : Component, IPointerDown
{
    const float HiddenScale = .01f, PunchTime = .3f;

    static readonly Vector3 iconPunch = new(0, 14, 0), countPunch = new(.4f, .4f, 0);

    [Authored] public Label countText = null!;
    [Authored] public Image IconImage = null!;

    /// <summary>The scale over seconds.</summary>
    [Authored] public Curve showAnimationCurve = Curve.Smooth, hideAnimationCurve = Curve.Line(0, 1, 1, 0);

    /// <summary>The highlight shown while this card's block is dragged.</summary>
    [Authored] public SceneObject glowObject = null!;

    BlockObjectItem blockObjectItem = null!;
    Curve? actualVisibleAnimationCurve;
    float timeVisibleProcess;

    public object Item => blockObjectItem.Item;

    public new RectTransform Transform => (RectTransform)base.Transform;

    /// <summary>Its cell in the strip, which appears with the card and then stays, so that the other cards don't move.</summary>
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
        if (withAnimation && count != blockObjectItem.Count)
            Punch(countText, static it => it.PunchScale(countPunch, PunchTime, vibrato: 4));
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

    /// <summary>Grows the card from its current scale.</summary>
    public void Show()
    {
        Slot.SceneObject.SetActive(true);
        SceneObject.SetActive(true);
        if (actualVisibleAnimationCurve == null && Transform.LocalScale.X >= 1) return;
        StartCurve(showAnimationCurve, Transform.LocalScale.X);
    }

    public void Hide()
    {
        if (SceneObject.ActiveSelf) StartCurve(hideAnimationCurve, 1 - Transform.LocalScale.X);
    }

    public float GetActualAnimationTimeLength() => actualVisibleAnimationCurve?.LastTime ?? 0;

    /// <summary>Makes the icon hop upwards, the direction in which it can be dragged.</summary>
    public void OnPointerDown(PointerEvent e) => Punch(IconImage, static it => it.PunchPosition(iconPunch, PunchTime, vibrato: 4));

    protected override void OnFrame()
    {
        if (actualVisibleAnimationCurve is not { } curve) return;
        timeVisibleProcess += Time.UnscaledDelta;
        SetScale(Math.Clamp(curve.Evaluate(timeVisibleProcess), 0, 1));
        if (timeVisibleProcess < GetActualAnimationTimeLength()) return;
        actualVisibleAnimationCurve = null;
        timeVisibleProcess = 0;
        if (Transform.LocalScale.Length() < HiddenScale) SceneObject.SetActive(false);
    }

    void StartCurve(Curve curve, float progress)
    {
        actualVisibleAnimationCurve = curve;
        timeVisibleProcess = progress * curve.LastTime;
    }

    /// <summary>Starts a punch tween. A running one is completed first, so that their offsets don't add up.</summary>
    static void Punch(Graphic graphic, Func<Transform, Tween> start)
    {
        Tweens.Kill(graphic.Transform, complete: true);
        start(graphic.Transform).Unscaled();
    }

    void SetScale(float scale)
    {
        Transform.LocalScale = new(scale);
        if (scale > 0) Slot.SceneObject.SetActive(true);
    }
}

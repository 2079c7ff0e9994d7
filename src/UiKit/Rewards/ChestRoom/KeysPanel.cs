using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Modules.UiKit;

/// <summary>The row of keys that the player has left to spend. Times are in seconds.</summary>
public sealed class KeysPanel : Component
{
    [Authored] public CanvasGroup canvasGroup = null!;
    [Authored] public List<Image> keyIcons = [];
    [Authored] public List<Particles> keyEffects = [];
    [Authored] public Curve keysScaleUpCurve = Curve.Smooth, keysScaleDownCurve = Curve.Smooth;
    [Authored] public float keysScaleUpDuration = .3f, keysScaleDownDuration = .3f, keysTimeOffset = .1f;
    [Authored] public Curve fadeInCurve = Curve.Linear, fadeOutCurve = Curve.Linear;
    [Authored] public float fadeInDuration = .15f, fadeOutDuration = .15f;

    int activeKeysCount, currentKeysCount;
    Sequence? showing;

    /// <summary>Fades in, then lets the keys appear one after another.</summary>
    public void Show(int keysCount, Action? callback = null)
    {
        Tweens.Kill(this);
        currentKeysCount = keysCount;
        Reset();
        int count = Math.Min(currentKeysCount, keyIcons.Count);
        showing = NewSequence().Append(canvasGroup.FadeTo(1, fadeInDuration).Eased(fadeInCurve)).Call(() => activeKeysCount = count);
        for (int i = 0; i < count; i++)
        {
            var grow = keyIcons[i].Transform.ScaleTo(1, keysScaleUpDuration).Eased(keysScaleUpCurve);
            if (keyEffects.ElementAtOrDefault(i) is { } effect) grow.OnComplete(() => effect.Play());
            showing.Insert(fadeInDuration + i * keysTimeOffset, grow);
        }
        if (callback != null) showing.OnComplete(callback);
    }

    /// <summary>Takes the remaining keys away from the last to the first, then fades out.</summary>
    public void Hide(Action? callback = null)
    {
        FinishShowing();
        var hiding = NewSequence();
        for (int i = 0; i < activeKeysCount; i++) hiding.Insert(i * keysTimeOffset, Shrink(activeKeysCount - 1 - i));
        activeKeysCount = 0;
        hiding.Append(canvasGroup.FadeTo(0, fadeOutDuration).Eased(fadeOutCurve)).OnComplete(() =>
        {
            Reset();
            callback?.Invoke();
        });
    }

    /// <summary>Takes the last key away; false if none is shown.</summary>
    public bool TrySpendKey()
    {
        FinishShowing();
        if (activeKeysCount == 0) return false;
        activeKeysCount--;
        Shrink(activeKeysCount).Unscaled().WithId(this);
        return true;
    }

    protected override void OnDisabled() => Tweens.Kill(this);

    Sequence NewSequence() => new Sequence().Unscaled().WithId(this);

    Tween Shrink(int key) => keyIcons[key].Transform.ScaleTo(0, keysScaleDownDuration).Eased(keysScaleDownCurve);

    /// <summary>A key that is still growing would otherwise come back after it was spent.</summary>
    void FinishShowing()
    {
        if (showing is { IsRunning: true }) showing.Complete();
    }

    void Reset()
    {
        activeKeysCount = 0;
        canvasGroup.Alpha = 0;
        foreach (var icon in keyIcons)
        {
            icon.SceneObject.SetActive(true);
            icon.Transform.LocalScale = Vector3.Zero;
        }
    }
}

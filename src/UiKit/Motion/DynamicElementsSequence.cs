using Engine;
using Engine.Interface;

namespace Modules.UiKit;

/// <summary>
/// Shows and hides a screen or popup by lists of dynamic elements, by fading it, or by both. It reports once, when the
/// longest of them is over. Endless elements don't count.
/// </summary>
public class DynamicElementsSequence : UiItemTransition
{
    [Authored] public bool canPlayShowDynamic = true;
    [Authored] public float showDelay;
    [Authored] public List<DynamicElementDelay> showDynamicElementDelays = [];

    [Authored] public bool canPlayHideDynamic = true;
    [Authored] public float hideDelay;
    [Authored] public List<DynamicElementDelay> hideDynamicElementDelays = [];

    /// <summary>The idle list starts together with the show list and runs until the hide.</summary>
    [Authored] public bool canPlayIdleDynamic = true;
    [Authored] public float idleDelay;
    [Authored] public List<DynamicElementDelay> idleDynamicElementDelays = [];

    [Authored] public bool canUseFade;
    [Authored] public float fadeTime;
    [Authored] public float hideFadeDelay;
    [Authored] public CanvasGroup? canvasGroup;

    public override void Initialize()
    {
        base.Initialize();
        foreach (var element in showDynamicElementDelays.Concat(hideDynamicElementDelays).Concat(idleDynamicElementDelays))
            element.animationTween.Initialize();
    }

    public override void PlayShowTransition()
    {
        Tweens.Kill(this);
        float wait = canPlayShowDynamic ? RunSequence(showDynamicElementDelays, showDelay) : 0;
        if (canUseFade)
        {
            ShowFadeTransition();
            wait = MathF.Max(wait, fadeTime);
        }
        if (canPlayIdleDynamic) RunSequence(idleDynamicElementDelays, idleDelay);
        this.CallAfter(wait, OnShown);
    }

    public override void PlayHideTransition()
    {
        Tweens.Kill(this);
        // First, since an element may stand in both lists.
        foreach (var element in showDynamicElementDelays) element.animationTween.Stop();
        foreach (var element in idleDynamicElementDelays) element.animationTween.Stop();
        float wait = canPlayHideDynamic ? RunSequence(hideDynamicElementDelays, hideDelay) : 0;
        if (canUseFade)
        {
            this.CallAfter(hideFadeDelay, HideFadeTransition);
            wait = MathF.Max(wait, hideFadeDelay + fadeTime);
        }
        this.CallAfter(wait, OnHidden);
    }

    protected virtual void ShowFadeTransition()
    {
        if (canvasGroup == null) return;
        canvasGroup.Alpha = 0;
        canvasGroup.FadeTo(1, fadeTime).Unscaled().WithId(this);
    }

    protected virtual void HideFadeTransition() => canvasGroup?.FadeTo(0, fadeTime).Unscaled().WithId(this);

    /// <summary>Seconds until the last element of a list has finished; 0 if all are endless.</summary>
    protected virtual float CalculateSequenceDelay(List<DynamicElementDelay> list, float sequenceDelay)
    {
        float longest = 0;
        foreach (var element in list)
            if (element.loops >= 1)
                longest = MathF.Max(longest, element.delay + sequenceDelay + element.animationTween.FullDuration * element.loops);
        return longest;
    }

    protected override void OnDisabled() => Tweens.Kill(this);

    float RunSequence(List<DynamicElementDelay> list, float sequenceDelay)
    {
        foreach (var element in list)
            element.animationTween.StartAnimationFromStartValue().Looped(element.loops).Delayed(element.delay + sequenceDelay);
        return CalculateSequenceDelay(list, sequenceDelay);
    }

    [Authored]
    public sealed class DynamicElementDelay
    {
        public DynamicElement animationTween = null!;
        public float delay;

        /// <summary>The loop count; 0 or less loops for ever.</summary>
        public int loops = 1;
    }
}

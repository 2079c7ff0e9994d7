using Engine;
using Engine.Animation;
using Engine.Interface;
using Engine.Rendering;
using Modules.General;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>
/// The currency bar. While it is active, each entry counts to the amount that the data-state store holds under its key. It only
/// shows amounts and never changes one. <see cref="CurrencyBarLayout.AddHud"/> builds it.
/// </summary>
public class UiCurrencyHud : Component
{
    /// <summary>Seconds between a change in the store and the start of the count.</summary>
    [Authored] public float delayBeforeCurrencyUpdate;

    /// <summary>Seconds of the count.</summary>
    [Authored] public float currencyUpdateDuration;
    [Authored] public CanvasGroup? canvasGroup;

    /// <summary>From the hidden alpha to the shown one.</summary>
    [Authored] public FactorAnimation defaultFactorAnimation = new() { endValue = 1 };
    [Authored] public CurrencyData[] currencyData = [];
    [Authored] public VectorAnimation trailAnimation = new();

    /// <summary>The two halves of an entry's pulse. They start together, so their delays must order them.</summary>
    [Authored] public VectorAnimation scaleInCurrencyAnimation = new(), scaleOutCurrencyAnimation = new();

    string[] excludedTypes = [];

    /// <summary>Raised with the currency and its amount at the start and at the end of each count.</summary>
    public event Action<string, int>? OnCurrencyUpdated;

    public IDataStateService DataState => DataStateService.Instance;

    public void SetActive(bool isActive)
    {
        if (SceneObject.IsActive != isActive) SceneObject.SetActive(isActive);
    }

    /// <summary>Names the currencies to leave out from the next <see cref="UpdateAllCurrencies"/> on.</summary>
    public void SetupExcludedTypes(string[] excludedTypes) => this.excludedTypes = excludedTypes;

    /// <summary>Leaves an amount that is about to be credited out of the count, until it is released or the bar is disabled.</summary>
    public void Withhold(string currencyType, int amount) => Find(currencyType)?.withheld += amount;

    /// <summary>Counts up by an amount that was withheld.</summary>
    public void Release(string currencyType, int amount)
    {
        if (Find(currencyType) is not { withheld: > 0 } entry) return;
        entry.withheld = Math.Max(entry.withheld - amount, 0);
        Count(entry, entry.counted, AmountOf(entry));
    }

    public void UpdateAllCurrencies(float duration = 0)
    {
        foreach (var entry in currencyData)
        {
            // Also switched on again: a pooled screen may have been shown with other exclusions before.
            entry.currencyRoot.SceneObject.SetActive(!excludedTypes.Contains(entry.currencyType));
            int amount = AmountOf(entry);
            entry.counted = amount;
            UpdateCertainCurrency(entry.currencyType, amount, amount, duration);
        }
    }

    /// <summary>Counts an entry's text from one amount to another in <paramref name="duration"/> seconds; 0 shows it at once.</summary>
    public void UpdateCertainCurrency(string currencyType, float previousValue, float actualValue, float duration)
    {
        if (Find(currencyType) is { } entry)
        {
            Tweens.Complete(entry.currencyCountText);
            if (duration <= 0 || previousValue == actualValue) entry.Write(actualValue);
            else Tween.Value(previousValue, actualValue, duration, entry.Write).WithId(this).WithTarget(entry.currencyCountText)
                .OnComplete(() => entry.Write(actualValue));
        }
        OnCurrencyUpdated?.Invoke(currencyType, (int)actualValue);
    }

    public void PlayCurrencyAnimation(string currencyType, string trigger)
    {
        if (Find(currencyType) is { } entry && entry.currencyAnimator != null) entry.currencyAnimator.SetTrigger(trigger);
    }

    /// <summary>Null for a currency without an entry.</summary>
    public Transform? FindCurrencyRootTransform(string currencyType) => Find(currencyType)?.currencyRoot;

    /// <summary>Null for a currency without an entry.</summary>
    public Transform? FindCurrencyTextTransform(string currencyType) => Find(currencyType)?.currencyCountText.Transform;

    public void Show() => Fade(isReversed: false);

    public void Hide() => Fade(isReversed: true);

    /// <summary>Flies a trail to a currency's entry, which pulses. Without an entry nothing happens, not even the callback.</summary>
    /// <param name="currencyType">The key of the entry.</param>
    /// <param name="startPosition">In world space.</param>
    /// <param name="callback">Called on arrival, also if the bar was hidden meanwhile.</param>
    /// <param name="additionalTrailHideDelay">Seconds from the arrival until the trail is destroyed.</param>
    /// <param name="trailData">Null draws it as its template says.</param>
    public void PlayCurrencyTrailFx(string currencyType, Vector3 startPosition, Action? callback = null, float additionalTrailHideDelay = 1,
        TrailData? trailData = null)
    {
        if (Find(currencyType) is not { } entry) return;
        scaleInCurrencyAnimation.Play(entry.Scale, this);
        scaleOutCurrencyAnimation.Play(entry.Scale, this);

        var trail = Instantiate(entry.currencyTrailPrefab, Transform);
        trail.SetActive(true);
        Scheduler.Instance.CallMethodWithDelay(this, () => Destroy(trail), trailAnimation.Time + additionalTrailHideDelay);
        trail.Transform.Position = startPosition;
        trail.Transform.LocalScale = Vector3.One;
        foreach (var system in trail.GetComponentsInChildren<Particles>()) system.Play();
        trailData?.ApplyTo(trail);

        trailAnimation.SetupBeginValue(startPosition);
        trailAnimation.SetupEndValue(entry.currencyCountText.Transform.Position);
        trailAnimation.Play(position => trail.Transform.Position = position, Transform, callback);
    }

    protected override void OnEnabled()
    {
        // Before it listens: the first read of a saved amount is reported as a change from 0.
        UpdateAllCurrencies();
        foreach (var entry in currencyData)
        {
            entry.listener ??= (_, actual) => Count(entry, entry.counted, ((int?)actual ?? 0) - entry.withheld);
            DataState.AddListener(entry.currencyType, entry.listener);
        }
    }

    protected override void OnDisabled()
    {
        // By callback: another bar may listen to the same currency.
        foreach (var entry in currencyData) DataState.RemoveListener(entry.currencyType, entry.listener!);
        foreach (var entry in currencyData) entry.withheld = 0;
        Tweens.Complete(this, withCallbacks: false);
    }

    CurrencyData? Find(string currencyType) => Array.Find(currencyData, entry => entry.currencyType == currencyType);

    int AmountOf(CurrencyData entry) => DataState.Get(entry.currencyType, 0) - entry.withheld;

    void Count(CurrencyData entry, int previous, int actual)
    {
        entry.counted = actual;
        // Left running, an earlier count would end by showing its older amount over this one.
        entry.count?.Complete();
        entry.count = new Sequence().Wait(delayBeforeCurrencyUpdate)
            .Call(() => UpdateCertainCurrency(entry.currencyType, previous, actual, currencyUpdateDuration))
            .Wait(currencyUpdateDuration).WithId(this)
            .OnComplete(() => UpdateCertainCurrency(entry.currencyType, previous, actual, 0));
    }

    void Fade(bool isReversed)
    {
        if (canvasGroup is not { } group)
        {
            CustomDebug.Log("UiHud requires unassigned component: canvasGroup");
            return;
        }
        Tweens.Complete(this, withCallbacks: false);

        // A count that was still waiting has just been dropped with the rest.
        foreach (var entry in currencyData) entry.Write(AmountOf(entry));
        defaultFactorAnimation.Play(alpha => group.Alpha = alpha, this, isReversed);
    }

    /// <summary>One entry of the bar.</summary>
    [Authored]
    public sealed class CurrencyData
    {
        /// <summary>The path of its amount in the data-state store.</summary>
        public string currencyType = "";
        public Label currencyCountText = null!;
        public Transform currencyRoot = null!;
        public Animator? currencyAnimator;
        public SceneObject currencyTrailPrefab = null!;

        internal Action<object?, object?>? listener;
        internal Sequence? count;

        /// <summary>The amount that the text shows or is counting to, and the part of the stored one that it leaves out.</summary>
        internal int counted, withheld;

        internal void Write(float amount) => currencyCountText.Text = amount.ToShortFormat(isThreeDigits: false);

        internal void Scale(Vector3 scale) => currencyRoot.LocalScale = scale;
    }
}

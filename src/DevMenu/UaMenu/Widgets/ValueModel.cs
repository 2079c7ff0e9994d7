namespace UaMenu.V2;

/// <summary>Base of the models that hold one value. A new value is shown and then announced; without a view it is only stored.</summary>
public abstract class ValueModel<TValue, TView> : LabeledModel<TView> where TView : WidgetView
{
    TValue value = default!;
    bool isStale;

    public TValue Value
    {
        get => value;
        set
        {
            if (!isStale && AreEqual(this.value, value)) return;
            isStale = false;
            this.value = Normalize(value);
            if (View is not { } view) return;
            Show(view);
            if (!IsValid) return;
            RaiseChange();
            onWidgetValueChanged?.Invoke();
        }
    }

    protected override string[] PersistedProperties => [nameof(Label), nameof(Value)];

    /// <summary>False keeps the callbacks from being raised for the current value.</summary>
    protected virtual bool IsValid => true;

    public override void MarkStale() => isStale = true;

    protected virtual bool AreEqual(TValue a, TValue b) => EqualityComparer<TValue>.Default.Equals(a, b);

    /// <summary>The value to store in place of the given one.</summary>
    protected virtual TValue Normalize(TValue given) => given;

    protected abstract void Show(TView view);

    /// <summary>Raises the kind's own callbacks.</summary>
    protected abstract void RaiseChange();
}

/*
 * Shows a boolean as one of two indicators and flips it on a click. The click only sets the
 * model's Value, whose setter calls back into SetState and then raises onChange, so a value set
 * from code updates the indicators in the same way.
 */
using Engine;
using Engine.Interface;

namespace UaMenu.V2;

/// <summary>An on/off switch.</summary>
public sealed class TumblerModel : ValueModel<bool, TumblerView>
{
    public Action<bool>? onChange;

    protected override void Show(TumblerView view) => view.SetState(Value);

    protected override void RaiseChange() => onChange?.Invoke(Value);
}

public sealed class TumblerView : WidgetView
{
    [Authored] public SceneObject onIndicator = null!, offIndicator = null!;
    [Authored] public Button button = null!;

    public override void Init(WidgetModel model)
    {
        if (model is not TumblerModel widget) return;
        ShowCaption(widget.Label);
        SetState(widget.Value);
        button.Clicked += () => widget.Value = !widget.Value;
    }

    public void SetState(bool state)
    {
        onIndicator.SetActive(state);
        offIndicator.SetActive(!state);
    }
}

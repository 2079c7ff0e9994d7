using System.Diagnostics.CodeAnalysis;

namespace UaMenu.V2;

/// <summary>An optional value: a widget in a group, which counts as null while the group is collapsed.</summary>
public sealed class NullableWidget<T> where T : WidgetModel
{
    readonly WidgetGroupModel? group;
    readonly T? widget;

    /// <summary>Adds the group and the widget to the menu.</summary>
    /// <param name="label">The group's caption.</param>
    /// <param name="nullAtStart">Whether the group starts collapsed.</param>
    /// <param name="widgetModel">The widget inside the group.</param>
    /// <param name="onChange">Called when the group is collapsed or expanded, and when the widget's value changes.</param>
    /// <param name="tabIndex">The page; negative for the default one.</param>
    public NullableWidget(string label, bool nullAtStart, T widgetModel, Action? onChange = null, int tabIndex = -1)
    {
        var frame = new WidgetGroupModel { Label = label, IsCollapsed = nullAtStart, onChange = _ => onChange?.Invoke() };
        group = DevContent.Instance.AddWidget(frame, tabIndex);
        widgetModel.onWidgetValueChanged += onChange;
        widget = group?.AddWidget(widgetModel);
    }

    /// <summary>False, with a null widget, while the group is collapsed.</summary>
    public bool TryGetWidget([NotNullWhen(true)] out T? outWidget)
    {
        outWidget = group is { IsCollapsed: false } ? widget : null;
        return outWidget != null;
    }
}

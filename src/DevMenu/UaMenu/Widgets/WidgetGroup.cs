using Engine;
using Engine.Interface;

namespace UaMenu.V2;

/// <summary>A collapsible group of widgets.</summary>
public sealed class WidgetGroupModel : LabeledModel<WidgetGroupView>
{
    /// <summary>Gets <see cref="IsCollapsed"/> whenever it is set, changed or not.</summary>
    public Action<bool>? onChange;

    bool isCollapsed;

    public override bool ShouldBeSerialized { get; set; }

    public bool IsCollapsed
    {
        get => isCollapsed;
        set
        {
            isCollapsed = value;
            if (View is not { } view) return;
            view.ShowCollapsed(value);
            onChange?.Invoke(value);
        }
    }

    /// <summary>Adds a widget to the menu inside this group. Null, and nothing is added, while the group has no view.</summary>
    public T? AddWidget<T>(T widget) where T : WidgetModel =>
        View is { } view ? DevContent.Instance.AddWidget(widget, view.container) : null;
}

public sealed class WidgetGroupView : WidgetView
{
    const float CollapsedArrowDegrees = 90;

    /// <summary>The parent of the group's widgets.</summary>
    [Authored] public Transform container = null!;
    [Authored] public SceneObject groupObject = null!;
    [Authored] public Button headerButton = null!;
    [Authored] public Transform arrow = null!;

    WidgetGroupModel? groupModel;

    public override void Init(WidgetModel model)
    {
        if (model is not WidgetGroupModel widget) return;
        groupModel = widget;
        ShowCaption(widget.Label);
        ShowCollapsed(widget.IsCollapsed);
        headerButton.Clicked += () => SetActive(widget.IsCollapsed);
    }

    /// <summary>Expands or collapses the group.</summary>
    public void SetActive(bool state) => groupModel?.IsCollapsed = !state;

    internal void ShowCollapsed(bool isCollapsed)
    {
        groupObject.SetActive(!isCollapsed);
        arrow.LocalAngles = new(0, 0, isCollapsed ? CollapsedArrowDegrees : 0);
    }
}

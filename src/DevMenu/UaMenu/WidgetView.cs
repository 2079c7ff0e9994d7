using DevMenu.Controls;
using Engine;
using Engine.Interface;

namespace UaMenu.V2;

/// <summary>Base of the widget views: shows a model, and writes the operator's edits back into it.</summary>
public abstract class WidgetView : Component
{
    /// <summary>The caption; null for a view without one.</summary>
    [Authored] public Label? label;

    /// <summary>Shows the model's values and subscribes to the controls. A model of another kind is ignored.</summary>
    public abstract void Init(WidgetModel model);

    /// <summary>Does nothing unless the caption carries an outline effect.</summary>
    public virtual void SetOutline(Color color, Vector2 distance)
    {
        if (label != null) label.GetComponent<TextOutline>()?.Set(color, distance);
    }

    /// <summary>Makes this the model's view and initializes it. Returns the model.</summary>
    public T Bind<T>(T model) where T : WidgetModel
    {
        model.widgetInstance = this;
        Init(model);
        return model;
    }

    internal void ShowCaption(string? caption)
    {
        if (label != null) label.Text = caption ?? "";
    }
}

using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace UaMenu.V2;

/// <summary>Base of the widget models: the values and callbacks of one widget. Callbacks are raised only while a view is bound.</summary>
public class WidgetModel
{
    /// <summary>The widget's key in the saved file. The menu generates one if it is null or empty.</summary>
    public string? id;

    /// <summary>The bound view; null until the model is added to the menu.</summary>
    public WidgetView? widgetInstance;

    /// <summary>Raised after the kind's own callbacks, for every change of the value that reached a view.</summary>
    internal Action? onWidgetValueChanged;

    protected WidgetModel() { }

    /// <summary>Whether the model takes part in the saved file.</summary>
    public virtual bool ShouldBeSerialized { get; set; } = true;

    /// <summary>Names of the public properties that the saved file holds, in the order in which they are written.</summary>
    protected virtual string[] PersistedProperties => [];

    /// <summary>Tells the model that its target was reset elsewhere: the next value raises the callbacks even if it is equal.</summary>
    public virtual void MarkStale() { }

    /// <summary>Called after the model was filled from the file.</summary>
    internal virtual void OnDataPopulated() { }

    internal virtual JObject WriteEntry(JsonSerializer serializer)
    {
        var entry = new JObject();
        foreach (string name in PersistedProperties)
            entry[name] = GetType().GetProperty(name)!.GetValue(this) is { } value ? JToken.FromObject(value, serializer) : null;
        return entry;
    }

    /// <summary>Sets the properties in the entry's order. What was set before an exception stays set.</summary>
    internal virtual void ReadEntry(JObject entry, JsonSerializer serializer)
    {
        foreach (var member in entry.Properties())
        {
            if (!PersistedProperties.Contains(member.Name)) continue;
            var property = GetType().GetProperty(member.Name)!;
            property.SetValue(this, UaDataFile.ReadValue(member.Value, property.PropertyType, serializer));
        }
    }

    /// <summary>The bound view if it is a T and still exists; else null.</summary>
    protected T? ViewAs<T>() where T : WidgetView => widgetInstance == null ? null : widgetInstance as T;
}

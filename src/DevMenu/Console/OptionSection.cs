using System.Reflection;
using Engine;
using UaMenu.V2;

namespace DevMenu;

/// <summary>The console's rows for one option container: its name, a widget for each property, and a button for each method.</summary>
sealed class OptionSection
{
    const BindingFlags OwnPublicMembers = BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly;

    readonly object container;
    readonly Transform parent;
    readonly List<Action> readers = [];

    /// <summary>Set while values go from the container to the widgets, so that they aren't written back.</summary>
    bool isReading;

    public OptionSection(object container, Transform parent)
    {
        this.container = container;
        this.parent = parent;
        var type = container.GetType();
        Add(new SeparatorModel { Label = type.Name });
        foreach (var property in type.GetProperties(OwnPublicMembers))
            if (property.GetMethod is { IsPublic: true } && property.GetIndexParameters().Length == 0) AddProperty(property);
        foreach (var method in type.GetMethods(OwnPublicMembers))
            if (method is { IsSpecialName: false, IsGenericMethod: false } && method.GetParameters().Length == 0) AddMethod(method);
        Refresh();
    }

    /// <summary>Shows the current values of the properties.</summary>
    public void Refresh()
    {
        isReading = true;
        try
        {
            foreach (var read in readers) read();
        }
        finally
        {
            isReading = false;
        }
    }

    T Add<T>(T model) where T : WidgetModel =>
        EngineObject.Instantiate(WidgetsConfigStorage.Instance.GetPrefab<T>()!, parent).Bind(model);

    void AddMethod(MethodInfo method) => Add(new ButtonModel { Label = method.Name, onClick = () => method.Invoke(container, null) });

    void AddProperty(PropertyInfo property)
    {
        var type = property.PropertyType;
        if (property.SetMethod is not { IsPublic: true }) AddReadOnly(property);
        else if (type == typeof(bool)) Follow(property, Add(new TumblerModel { onChange = value => Write(property, value) }));
        else if (type == typeof(int)) Follow(property, Add(new IntInputModel { onChange = value => Write(property, value) }));
        else if (type == typeof(float)) Follow(property, Add(new FloatInputModel { onChange = value => Write(property, value) }));
        else if (type == typeof(string)) Follow(property, Add(new InputModel { onChange = value => Write(property, value) }));
        else if (type.IsEnum) AddChoice(property);
        else AddReadOnly(property);
    }

    void Follow<TValue, TView>(PropertyInfo property, ValueModel<TValue, TView> model) where TView : WidgetView
    {
        model.Label = property.Name;
        readers.Add(() => model.Value = (TValue)property.GetValue(container)!);
    }

    void AddChoice(PropertyInfo property)
    {
        var model = Add(new DropdownModel { Label = property.Name, Options = Enum.GetNames(property.PropertyType) });
        model.onValueChange = name => Write(property, Enum.Parse(property.PropertyType, name));
        readers.Add(() => model.Value = Array.IndexOf(model.Options, property.GetValue(container)!.ToString()));
    }

    void AddReadOnly(PropertyInfo property)
    {
        var model = Add(new ButtonModel { Label = property.Name, Interactable = false });
        readers.Add(() => model.Button = $"{property.GetValue(container)}" is { Length: > 0 } text ? text : "-");
    }

    void Write(PropertyInfo property, object value)
    {
        if (!isReading) property.SetValue(container, value);
    }
}

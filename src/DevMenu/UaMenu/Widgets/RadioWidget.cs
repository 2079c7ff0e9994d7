using DevMenu.Controls;
using Engine;
using Engine.Interface;

namespace UaMenu.V2;

/// <summary>One of several options, each with a radio button.</summary>
public sealed class RadioModel : ValueModel<int, RadioView>
{
    public Action<int>? onChange;

    string[] options = [];

    public string[] Options
    {
        get => options;
        set
        {
            options = value;
            View?.SetOptions(value);
        }
    }

    protected override void Show(RadioView view) => view.SetToggleOn(Value);

    protected override void RaiseChange() => onChange?.Invoke(Value);
}

public sealed class RadioView : WidgetView
{
    [Authored] public Toggle togglePrefab = null!;
    [Authored] public ToggleGroup toggleGroup = null!;

    readonly List<Toggle> toggles = [];
    RadioModel? radioModel;

    public override void Init(WidgetModel model)
    {
        if (model is not RadioModel widget) return;
        radioModel = widget;
        ShowCaption(widget.Label);
        SetOptions(widget.Options);
        SetToggleOn(widget.Value);
    }

    /// <summary>Adds and destroys toggles at the end until there is one for each option.</summary>
    public void SetOptions(string[] options)
    {
        for (int i = 0; i < options.Length; i++)
        {
            if (i == toggles.Count) toggles.Add(CreateToggle());
            toggles[i].TextLabel().Text = options[i];
        }
        foreach (var surplus in toggles.Skip(options.Length))
        {
            surplus.Group = null;
            Destroy(surplus.SceneObject);
        }
        toggles.RemoveRange(options.Length, toggles.Count - options.Length);
    }

    /// <summary>An index without a toggle is ignored.</summary>
    public void SetToggleOn(int index) => toggles.ElementAtOrDefault(index)?.IsOn = true;

    Toggle CreateToggle()
    {
        var toggle = Instantiate(togglePrefab, toggleGroup.Transform);
        toggle.IsOn = false;
        toggle.Group = toggleGroup;
        toggle.Changed += isOn =>
        {
            if (isOn) radioModel?.Value = toggles.IndexOf(toggle);
        };
        return toggle;
    }
}

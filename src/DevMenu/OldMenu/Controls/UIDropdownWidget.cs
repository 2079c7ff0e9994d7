using DevMenu.Controls;
using Engine;
using Engine.Interface;

namespace DevMenu;

public sealed class UIDropdownWidget : Component
{
    [Authored] public Label label = null!;
    [Authored] public Dropdown dropdown = null!;

    /// <summary>The first selection is not reported.</summary>
    public void Init(string label, string[] options, Action<int>? callback, int selectedIndex)
    {
        this.label.Text = label;
        SetOptions(options);
        dropdown.Changed += callback;
        dropdown.SetSilently(selectedIndex);
    }

    /// <summary>Replaces the entries and leaves none of them selected.</summary>
    public void SetOptions(string[] options) => dropdown.Refill(options, selected: -1);
}

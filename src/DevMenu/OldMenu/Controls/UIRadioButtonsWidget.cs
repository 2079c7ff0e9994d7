/*
 * Builds one toggle per option in a shared group and reports the index of the chosen one. One
 * handler serves all toggles: it looks for the one that is on and compares its index with the
 * last.
 */
using DevMenu.Controls;
using Engine;
using Engine.Interface;

namespace DevMenu;

public sealed class UIRadioButtonsWidget : Component
{
    [Authored] public ToggleGroup togglesGroup = null!;
    [Authored] public Toggle togglePrefab = null!;
    [Authored] public Label groupLabel = null!;

    readonly List<Toggle> toggles = [];
    int currentSelected = -1;
    Action<int>? onChange;

    public void Init(string label, string[] options, Action<int>? callback, int selected)
    {
        groupLabel.Text = label;
        currentSelected = selected;
        onChange = callback;
        foreach (var (index, option) in options.Index())
        {
            var toggle = Instantiate(togglePrefab, togglesGroup.Transform);
            toggle.Group = togglesGroup;
            toggle.TextLabel().Text = option;
            toggle.SetSilently(index == selected);
            toggle.Changed += OnToggleChanged;
            // Same order as the options, so a toggle's index is its option's.
            toggles.Add(toggle);
        }
    }

    void OnToggleChanged(bool _)
    {
        int index = toggles.FindIndex(toggle => toggle.IsOn);
        // Skips a change that leaves no toggle on or the same one on, so a choice is reported
        // once.
        if (index < 0 || index == currentSelected) return;
        currentSelected = index;
        onChange?.Invoke(index);
    }
}

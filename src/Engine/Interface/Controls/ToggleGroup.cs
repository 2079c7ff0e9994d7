namespace Engine.Interface;

/// <summary>A radio group: at most one of its toggles is on, including inactive ones.</summary>
public sealed class ToggleGroup : Component
{
    [Authored] List<Toggle> toggles = [];

    /// <summary>Whether the selected toggle may be switched off, leaving no selection.</summary>
    [Authored] public bool AllowsNone { get; set; }

    public Toggle? Chosen
    {
        get
        {
            foreach (var toggle in toggles) if (toggle.IsOn) return toggle;
            return null;
        }
    }

    internal void Add(Toggle toggle)
    {
        if (!toggles.Contains(toggle)) toggles.Add(toggle);
    }

    internal void Remove(Toggle toggle) => toggles.Remove(toggle);

    internal bool MaySwitchOff(Toggle toggle) => AllowsNone || !toggles.Contains(toggle);

    internal void SwitchOthersOff(Toggle chosen, bool notify)
    {
        for (int i = 0; i < toggles.Count; i++) if (toggles[i] != chosen) toggles[i].GoOff(notify);
    }
}

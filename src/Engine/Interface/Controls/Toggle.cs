namespace Engine.Interface;

/// <summary>On or off; of the toggles in a group, one at a time is on.</summary>
public class Toggle : Control, IPointerClick
{
    [Authored] bool isOn;
    [Authored] ToggleGroup? group;

    public event Action<bool>? Changed;

    public bool IsOn { get => isOn; set => Set(value, tell: true); }

    public ToggleGroup? Group
    {
        get => group;
        set
        {
            group?.Remove(this);
            group = value;
            group?.Add(this);
        }
    }

    public void SetSilently(bool on) => Set(on, tell: false);

    public void OnPointerClick(PointerEvent e)
    {
        if (AcceptsInput) IsOn = !isOn;
    }

    protected internal override void OnCreated() => group?.Add(this);

    protected internal override void OnDestroyed() => group?.Remove(this);

    void Set(bool on, bool tell)
    {
        if (isOn == on || !on && group != null && !group.MaySwitchOff(this)) return;
        isOn = on;
        // The others go off first, so that whoever hears of this one finds it alone.
        if (on && group != null) group.SwitchOthersOff(this, tell);
        if (tell) Changed?.Invoke(on);
    }

    internal void GoOff(bool tell)
    {
        if (!isOn) return;
        isOn = false;
        if (tell) Changed?.Invoke(false);
    }
}

/// <summary>Keeps one of its toggles on at a time, hidden ones included.</summary>
public sealed class ToggleGroup : Component
{
    [Authored] List<Toggle> toggles = [];

    /// <summary>The one that is on may be switched off.</summary>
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

    internal void SwitchOthersOff(Toggle chosen, bool tell)
    {
        for (int i = 0; i < toggles.Count; i++) if (toggles[i] != chosen) toggles[i].GoOff(tell);
    }
}

namespace Engine.Interface;

/// <summary>A toggle (checkbox). In a <see cref="ToggleGroup"/> it acts as a radio button.</summary>
public class Toggle : Control, IPointerClick
{
    [Authored] bool isOn;
    [Authored] ToggleGroup? group;

    public event Action<bool>? Changed;

    public bool IsOn { get => isOn; set => Set(value, notify: true); }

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

    public void SetSilently(bool on) => Set(on, notify: false);

    public void OnPointerClick(PointerEvent e)
    {
        if (AcceptsInput) IsOn = !isOn;
    }

    protected internal override void OnCreated() => group?.Add(this);

    protected internal override void OnDestroyed() => group?.Remove(this);

    void Set(bool on, bool notify)
    {
        if (isOn == on || !on && group != null && !group.MaySwitchOff(this)) return;
        isOn = on;
        // The others are switched off first, so that this toggle's listeners see only it on.
        if (on && group != null) group.SwitchOthersOff(this, notify);
        if (notify) Changed?.Invoke(on);
    }

    internal void GoOff(bool notify)
    {
        if (!isOn) return;
        isOn = false;
        if (notify) Changed?.Invoke(false);
    }
}

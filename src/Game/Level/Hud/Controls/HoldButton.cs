using Engine;
using Engine.Interface;

namespace Gameplay;

/// <summary>Something to hold down, with one finger or several.</summary>
public sealed class HoldButton : Component, IPointerDown, IPointerUp
{
    int taps;                                       // fingers on it

    public event Action? OnHoldStart;
    public event Action? OnHoldEnd;

    public void OnPointerDown(PointerEvent e)
    {
        if (taps++ == 0) OnHoldStart?.Invoke();
    }

    public void OnPointerUp(PointerEvent e)
    {
        if (taps > 0 && --taps == 0) OnHoldEnd?.Invoke();
    }

    /// <summary>Hidden under a finger, it never hears that one leave.</summary>
    protected override void OnDisabled()
    {
        if (taps == 0) return;
        taps = 0;
        OnHoldEnd?.Invoke();
    }
}

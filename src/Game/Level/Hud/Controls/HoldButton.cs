using Engine;
using Engine.Interface;

namespace Gameplay;

/// <summary>Press-and-hold button. Several pointers on it give one start and one end.</summary>
public sealed class HoldButton : Component, IPointerDown, IPointerUp
{
    /// <summary>The number of pointers that are down on it.</summary>
    int taps;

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

    /// <summary>Ends the hold: a disabled button would never get the pointer's release.</summary>
    protected override void OnDisabled()
    {
        if (taps == 0) return;
        taps = 0;
        OnHoldEnd?.Invoke();
    }
}

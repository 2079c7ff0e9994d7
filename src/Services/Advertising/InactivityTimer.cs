using Engine;
using Modules.General.HelperClasses;

namespace Modules.Advertising;

/// <summary>Counts the game time since the player last touched the screen.</summary>
public sealed class InactivityTimer : SingletonBehaviour<InactivityTimer>
{
    float inactivityTime;

    /// <summary>Raised in each frame in which the timer counts.</summary>
    public event Action? OnUpdateInactivityTimer;

    /// <summary>In seconds.</summary>
    public float InactivityTime => inactivityTime;

    /// <summary>While it is false the timer stands still; null always counts.</summary>
    public Func<bool>? UpdateTimerCondition { get; set; }

    public void ResetInactivityTimer() => inactivityTime = 0;

    protected override void OnFrame()
    {
        if (Pointers.Primary.IsHeld || Pointers.Primary.IsPressed)
        {
            ResetInactivityTimer();
            return;
        }
        if (UpdateTimerCondition?.Invoke() == false) return;
        inactivityTime += Time.Delta;
        OnUpdateInactivityTimer?.Invoke();
    }
}

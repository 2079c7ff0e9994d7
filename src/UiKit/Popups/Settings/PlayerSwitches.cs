/*
 * Puts the statistics manager, the sound manager and the change events behind one property per
 * switch. Setters store the value first and dispatch last, so a listener that reads the switch
 * finds the new value.
 */
using Modules.General;
using Modules.General.Abstraction;

namespace Modules.UiKit;

/// <summary>The player's switches for vibration, music and sound. Without a statistics manager each reads as on.</summary>
sealed class PlayerSwitches(IStatisticsManager? statistics)
{
    public bool IsVibrationEnabled
    {
        get => statistics?.IsVibrationEnabled ?? true;
        set
        {
            // Without a manager the write is dropped: the getter goes on reading true, while the
            // event carries the given value.
            statistics?.IsVibrationEnabled = value;
            EventDispatcher.Dispatch(new VibrationValueChanged(value));
        }
    }

    public bool IsMusicEnabled
    {
        get => statistics?.IsMusicEnabled ?? true;
        set
        {
            statistics?.IsMusicEnabled = value;
            // The sound manager has a flag of its own, which must follow the stored one.
            Services.SoundManager?.IsMusicEnabled = value;
            EventDispatcher.Dispatch(new MusicValueChanged(value));
        }
    }

    public bool IsSoundEnabled
    {
        get => statistics?.IsSoundEnabled ?? true;
        set
        {
            statistics?.IsSoundEnabled = value;
            Services.SoundManager?.IsSoundEnabled = value;
            EventDispatcher.Dispatch(new SoundValueChanged(value));
        }
    }
}

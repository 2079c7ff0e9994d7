using Modules.General;

namespace Modules.UiKit;

/// <summary>What the player can switch off. Each switch is on where nobody keeps it, and tells of its changes.</summary>
static class PlayerSwitches
{
    public static bool IsVibrationEnabled
    {
        get => Services.StatisticsManager?.IsVibrationEnabled ?? true;
        set
        {
            if (Services.StatisticsManager is { } statistics) statistics.IsVibrationEnabled = value;
            EventDispatcher.Dispatch(new VibrationValueChanged(value));
        }
    }

    public static bool IsMusicEnabled
    {
        get => Services.StatisticsManager?.IsMusicEnabled ?? true;
        set
        {
            if (Services.StatisticsManager is { } statistics) statistics.IsMusicEnabled = value;
            if (Services.SoundManager is { } sounds) sounds.IsMusicEnabled = value;
            EventDispatcher.Dispatch(new MusicValueChanged(value));
        }
    }

    public static bool IsSoundEnabled
    {
        get => Services.StatisticsManager?.IsSoundEnabled ?? true;
        set
        {
            if (Services.StatisticsManager is { } statistics) statistics.IsSoundEnabled = value;
            if (Services.SoundManager is { } sounds) sounds.IsSoundEnabled = value;
            EventDispatcher.Dispatch(new SoundValueChanged(value));
        }
    }
}

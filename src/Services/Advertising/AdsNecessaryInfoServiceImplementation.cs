using Modules.General;
using Modules.General.Abstraction;

namespace Modules.Advertising;

/// <summary>The source of the player facts that the ad rules need. The services behind it may be registered later.</summary>
public sealed class AdsNecessaryInfoServiceImplementation : IAdvertisingNecessaryInfo
{
    const int UnknownLevel = -1;

    IStatisticsManager? statisticsManager;
    Action<int>? onPlayerLevelUpdate;

    public AdsNecessaryInfoServiceImplementation() =>
        EventDispatcher.Subscribe<PrivacyPersonalDataDeletingDetected>(_ => OnPersonalDataDeletingDetect?.Invoke());

    public event Action? OnPersonalDataDeletingDetect;

    public event Action<int>? OnPlayerLevelUpdate
    {
        add
        {
            onPlayerLevelUpdate += value;
            FindStatisticsManager();
        }
        remove => onPlayerLevelUpdate -= value;
    }

    public bool IsPersonalDataDeleted => Services.PrivacyManager?.WasPersonalDataDeleted ?? false;

    public int CurrentPlayerLevel => FindStatisticsManager()?.CurrentLevelNumber ?? UnknownLevel;

    IStatisticsManager? FindStatisticsManager()
    {
        if (statisticsManager != null || Services.StatisticsManager is not { } found) return statisticsManager;
        found.OnCurrentLevelChanged += level => onPlayerLevelUpdate?.Invoke(level);
        statisticsManager = found;
        return found;
    }
}

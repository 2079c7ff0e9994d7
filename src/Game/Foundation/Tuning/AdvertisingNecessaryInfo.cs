using Modules.General;
using Modules.General.Abstraction;

/// <summary>
/// The facts that advertising needs, for a game without a privacy manager. This game hands over the advertising module's own
/// implementation instead.
/// </summary>
public sealed class AdvertisingNecessaryInfo : IAdvertisingNecessaryInfo
{
    public event Action<int>? OnPlayerLevelUpdate;

    /// <summary>Never raised.</summary>
    public event Action? OnPersonalDataDeletingDetect { add { } remove { } }

    public bool IsPersonalDataDeleted => false;

    public int CurrentPlayerLevel => Services.GetRequiredService<IStatisticsManager>().CurrentLevelNumber;

    /// <summary>Raises <see cref="OnPlayerLevelUpdate"/> with the current level.</summary>
    public void PlayerLevelUpdated() => OnPlayerLevelUpdate?.Invoke(CurrentPlayerLevel);
}

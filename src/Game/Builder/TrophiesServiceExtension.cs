using Modules.UiKit.Builder;

/// <summary>The game's additions to the trophies service.</summary>
public static class TrophiesServiceExtension
{
    /// <summary>Called when the builder opens. It always succeeds: trophies are earned in levels, not handed over here.</summary>
    public static bool TryReceiveTrophy(this TrophiesService trophiesService) => true;

    /// <summary>The first trophy type that the builder doesn't show at its highest level; null when all are complete.</summary>
    public static string? GetCurrentTrophyType(this TrophiesService trophiesService) =>
        Array.Find(BuilderData.Instance.TrophyTypes, type => !trophiesService.IsMaxLevelInLobby(type));
}

using Engine;
using Modules.General.HelperClasses;

namespace Modules.UiKit.Builder;

/// <summary>Counts how far each trophy has grown, and how much of that the builder has shown.</summary>
public sealed class TrophiesService
{
    public int GetLevelTrophy(string type) => CustomPlayerPrefs.GetInt(GetKey(type));
    public int GetLevelTrophyInLobby(string trophyType) => CustomPlayerPrefs.GetInt(GetTrophyInLobbyKey(trophyType));
    public int GetMaxLevel(string trophyType) => BuilderData.Instance.GetTrophyData(trophyType)?.Levels.Count ?? 0;

    /// <summary>Nothing grows beyond its highest level.</summary>
    public void IncrementLevelTrophy(string type)
    {
        int level = GetLevelTrophy(type);
        if (level < GetMaxLevel(type)) CustomPlayerPrefs.SetInt(GetKey(type), level + 1);
    }

    /// <summary>The builder has shown it as it is now.</summary>
    public void EqualizeLevelTrophy(string trophyType) =>
        CustomPlayerPrefs.SetInt(GetTrophyInLobbyKey(trophyType), GetLevelTrophy(trophyType));

    public bool IsMaxLevelInLobby(string trophyType) => GetLevelTrophyInLobby(trophyType) >= GetMaxLevel(trophyType);

    public SceneObject? GetPrefabTrophy(string trophyType, int level) =>
        BuilderData.Instance.GetTrophyPrefab(trophyType, level)?.GetAsset() as SceneObject;

    static string GetKey(string type) => $"trophy_{type}";
    static string GetTrophyInLobbyKey(string type) => $"{GetKey(type)}_in_lobby";
}

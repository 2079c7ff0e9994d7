using Engine;
using Modules.General.HelperClasses;

namespace Modules.UiKit.Builder;

/// <summary>The store of each trophy's earned level and of the level last shown. While they differ, a show is pending.</summary>
public sealed class TrophiesService
{
    public int GetLevelTrophy(string type) => CustomPlayerPrefs.GetInt(GetKey(type));
    public int GetLevelTrophyInLobby(string trophyType) => CustomPlayerPrefs.GetInt(GetTrophyInLobbyKey(trophyType));
    public int GetMaxLevel(string trophyType) => BuilderData.Instance.GetTrophyData(trophyType)?.Levels.Count ?? 0;

    /// <summary>Raises the earned level by one, unless it is the highest or the type is unknown.</summary>
    public void IncrementLevelTrophy(string type)
    {
        int level = GetLevelTrophy(type);
        if (level < GetMaxLevel(type)) CustomPlayerPrefs.SetInt(GetKey(type), level + 1);
    }

    /// <summary>Stores that the earned level has been shown.</summary>
    public void EqualizeLevelTrophy(string trophyType) =>
        CustomPlayerPrefs.SetInt(GetTrophyInLobbyKey(trophyType), GetLevelTrophy(trophyType));

    public bool IsMaxLevelInLobby(string trophyType) => GetLevelTrophyInLobby(trophyType) >= GetMaxLevel(trophyType);

    public SceneObject? GetPrefabTrophy(string trophyType, int level) =>
        BuilderData.Instance.GetTrophyPrefab(trophyType, level)?.GetAsset() as SceneObject;

    static string GetKey(string type) => $"trophy_{type}";
    static string GetTrophyInLobbyKey(string type) => $"{GetKey(type)}_in_lobby";
}

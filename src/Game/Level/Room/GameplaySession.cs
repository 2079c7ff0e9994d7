using Engine;

namespace Gameplay;

/// <summary>The counters of one visit of a level. Four of them are saved after each sub-level, so that the next visit resumes.</summary>
public sealed class GameplaySession
{
    public const string SAVED_SESSION_PREFSKEY = "SavedGameplaySession";

    /// <summary>The key of the saved level's id, which the record itself lacks.</summary>
    const string SavedLevelKey = SAVED_SESSION_PREFSKEY + "_level";

    /// <summary>The key of a level's quality, which is saved once its last sub-level is passed.</summary>
    const string SavedQualityKey = SAVED_SESSION_PREFSKEY + "_quality";

    const float BestQuality = 3;
    const int RecordLength = 16;

    /// <summary>A saved counter above this is damaged.</summary>
    const int MaxSavedValue = 1_000_000;

    readonly Dictionary<int, float> sublevelQuality = [];
    float savedQuality;

    /// <summary>The 1-based number of the current sub-level; before it starts, the number of passed ones.</summary>
    public int Sublevel { get; set; }

    /// <summary>Keys collected in this level. They reach the inventory only at a win.</summary>
    public int Keys { get; set; }

    public int Coins { get; set; }

    /// <summary>Falls on the current sub-level.</summary>
    public int Attempts { get; set; }

    public string LevelID { get; set; } = "";

    public string LevelName { get; set; } = "";

    public List<ContentItemDescription> ReceivedItems { get; set; } = [];

    /// <summary>Whether the level has a block palette; false in bonus levels.</summary>
    public bool IsNeedUIItemsScroller { get; set; } = true;

    /// <summary>The quality of the current sub-level, from 0 to 3.</summary>
    public float CurrentQuality => sublevelQuality[Sublevel];

    public int Stars => (int)MathF.Ceiling(RewardedQuality);

    public bool HasSave => Preferences.HasKey(SAVED_SESSION_PREFSKEY);

    /// <summary>A single sub-level counts as perfect.</summary>
    float RewardedQuality => Env.Instance.ABTestData.alwaysThreeStars || sublevelQuality.Count == 1 ? BestQuality : GetQuality();

    public void SetSublevel(int n) => Sublevel = n;

    /// <summary>Adds keys; false, without a change, if the inventory couldn't hold them all.</summary>
    public bool AddKeys(int count)
    {
        if (!IsCanAddKeys(count)) return false;
        Keys += count;
        return true;
    }

    public bool IsCanAddKeys(int count) => Env.Instance.Inventory.Keys.CanAdd(Keys + count);

    public void AddCoins(int count) => Coins += count;

    public void ResetSublevelQuality() => sublevelQuality[Sublevel] = BestQuality;

    /// <summary>Lowers the current sub-level's quality; a higher value is ignored.</summary>
    public void UpdateSublevelQuality(float quality) => sublevelQuality[Sublevel] = MathF.Min(CurrentQuality, quality);

    /// <summary>The lowest quality of this visit's sub-levels. Without any, that of the visit that it resumes, or 0.</summary>
    public float GetQuality()
    {
        if (sublevelQuality.Count == 0) return savedQuality;
        float worst = BestQuality;
        foreach (float quality in sublevelQuality.Values) worst = MathF.Min(worst, quality);
        return worst;
    }

    public void ResetAttempts() => Attempts = 0;

    public void IncreasetAttempts() => Attempts++;

    /// <summary>Whether a level's save has nothing left to build: the last visit ended before the celebration was over.</summary>
    public static bool IsSavedAsPassed(string levelID) =>
        Preferences.HasKey(SavedQualityKey) && Preferences.GetString(SavedLevelKey) == levelID;

    /// <param name="isLevelPassed">Whether the current sub-level was the last one.</param>
    public void SaveToPrefs(bool isLevelPassed = false)
    {
        var record = new DataWorker(RecordLength);
        record.Add(Sublevel, Keys, Coins, Attempts);
        Preferences.SetString(SAVED_SESSION_PREFSKEY, record.ConvertToHexString());
        Preferences.SetString(SavedLevelKey, LevelID);
        if (isLevelPassed) Preferences.SetFloat(SavedQualityKey, RewardedQuality);
        else Preferences.DeleteKey(SavedQualityKey);
        Preferences.Flush();
    }

    public void DeleteSaves()
    {
        Preferences.DeleteKey(SAVED_SESSION_PREFSKEY);
        Preferences.DeleteKey(SavedLevelKey);
        Preferences.DeleteKey(SavedQualityKey);
        Preferences.Flush();
    }

    /// <summary>Loads the save of a level; false if there is no save of it. A damaged record is deleted.</summary>
    public bool LoadFromPrefs(string levelID)
    {
        if (!HasSave || Preferences.GetString(SavedLevelKey, levelID) != levelID) return false;
        if (Preferences.Parse(SAVED_SESSION_PREFSKEY, ReadRecord, false)) return true;
        Reset();
        DeleteSaves();
        return false;

        bool ReadRecord(string text)
        {
            var record = new DataWorker(text);
            Sublevel = Next();
            Keys = Next();
            Coins = Next();
            Attempts = Next();
            savedQuality = Math.Clamp(Preferences.GetFloat(SavedQualityKey, BestQuality), 0, BestQuality);
            return true;

            int Next() => record.ReadInt() is >= 0 and <= MaxSavedValue and var number
                ? number : throw new FormatException("It is out of range.");
        }
    }

    public void OnLevelLoaded(string levelID, string levelName)
    {
        LevelID = levelID;
        LevelName = levelName.Replace("(Clone)", "");
    }

    /// <summary>Resets the saved counters to a fresh start.</summary>
    public void Reset()
    {
        Sublevel = 0;
        Keys = 0;
        Coins = 0;
        Attempts = 0;
        savedQuality = 0;
    }
}

using Engine;

namespace Gameplay;

/// <summary>What one visit of a level counts. Four of its numbers outlive the program, so that the next visit goes on there.</summary>
public sealed class GameplaySession
{
    public const string SAVED_SESSION_PREFSKEY = "SavedGameplaySession";

    /// <summary>The record itself doesn't say which level it is of.</summary>
    const string SavedLevelKey = SAVED_SESSION_PREFSKEY + "_level";

    const float BestQuality = 3;
    const int RecordLength = 16;

    /// <summary>More of anything than one visit can count; a saved number above it is damage.</summary>
    const int MostSaved = 1_000_000;

    readonly Dictionary<int, float> sublevelQuality = [];

    /// <summary>Number of the sub-level that is played, from 1; before it begins, how many were passed.</summary>
    public int Sublevel { get; set; }

    /// <summary>They are the player's only once the level is won.</summary>
    public int Keys { get; set; }

    public int Coins { get; set; }

    /// <summary>Falls on the current sub-level.</summary>
    public int Attempts { get; set; }

    public string LevelID { get; set; } = "";

    public string LevelName { get; set; } = "";

    public List<ContentItemDescription> ReceivedItems { get; set; } = [];

    /// <summary>Whether there is anything to build with.</summary>
    public bool IsNeedUIItemsScroller { get; set; } = true;

    /// <summary>From 0 to 3.</summary>
    public float CurrentQuality => sublevelQuality[Sublevel];

    public int Stars => Env.Instance.ABTestData.alwaysThreeStars || sublevelQuality.Count == 1 ? 3 : (int)MathF.Ceiling(GetQuality());

    public bool HasSave => Preferences.HasKey(SAVED_SESSION_PREFSKEY);

    public void SetSublevel(int n) => Sublevel = n;

    /// <summary>Nothing is added if the player couldn't take them all.</summary>
    public bool AddKeys(int count)
    {
        if (!IsCanAddKeys(count)) return false;
        Keys += count;
        return true;
    }

    public bool IsCanAddKeys(int count) => Env.Instance.Inventory.Keys.CanAdd(Keys + count);

    public void AddCoins(int count) => Coins += count;

    public void ResetSublevelQuality() => sublevelQuality[Sublevel] = BestQuality;

    /// <summary>It only ever falls.</summary>
    public void UpdateSublevelQuality(float quality) => sublevelQuality[Sublevel] = MathF.Min(CurrentQuality, quality);

    /// <summary>That of the worst sub-level.</summary>
    public float GetQuality()
    {
        if (sublevelQuality.Count == 0) return 0;
        float worst = BestQuality;
        foreach (float quality in sublevelQuality.Values) worst = MathF.Min(worst, quality);
        return worst;
    }

    public void ResetAttempts() => Attempts = 0;

    public void IncreasetAttempts() => Attempts++;

    public void SaveToPrefs()
    {
        var record = new DataWorker(RecordLength);
        record.Add(Sublevel, Keys, Coins, Attempts);
        Preferences.SetString(SAVED_SESSION_PREFSKEY, record.ConvertToHexString());
        Preferences.SetString(SavedLevelKey, LevelID);
        Preferences.Flush();
    }

    public void DeleteSaves()
    {
        Preferences.DeleteKey(SAVED_SESSION_PREFSKEY);
        Preferences.DeleteKey(SavedLevelKey);
        Preferences.Flush();
    }

    /// <summary>
    /// Goes on where the last visit of this level ended. False if there is nothing to go on with; a damaged record is dropped.
    /// </summary>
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
            return true;

            int Next() => record.ReadInt() is >= 0 and <= MostSaved and var number
                ? number : throw new FormatException("It is out of range.");
        }
    }

    public void OnLevelLoaded(string levelID, string levelName)
    {
        LevelID = levelID;
        LevelName = levelName.Replace("(Clone)", "");
    }

    /// <summary>Begins the level anew.</summary>
    public void Reset() => Sublevel = Keys = Coins = Attempts = 0;
}

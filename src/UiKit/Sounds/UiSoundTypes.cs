namespace Modules.UiKit;

/// <summary>The sounds that screens may ask for, by what they are for. "content/sounds/names.txt" says what each of them is.</summary>
public static class UiSoundTypes
{
    public static readonly IReadOnlyDictionary<string, string[]> SoundTypes = new Dictionary<string, string[]>
    {
        ["Achievement"] = ["Achievement01", "Achievement02", "Achievement03", "Achievement04", "Achievement05", "Achievement06"],
        ["Buy"] = ["Buy01", "Buy02", "Buy03"],
        ["ChestOpen"] = ["Unlocked", "ChestOpen01", "ChestOpen02"],
        ["Click"] =
        [
            "Click", "Click01", "Click02", "Click03", "Click04Switch", "Click05Digital", "Click06No", "Click06Yes", "Click07", "Click08",
            "Click09No", "Click09Yes", "Click10", "Click11",
        ],
        ["Coins"] = ["Money", "Coins01", "Coins02"],
        ["Counter"] = ["CounterLoop", "CounterOneShot"],
        ["Gems"] = ["Gems01", "Gems02", "Gems03", "Gems04", "Gold"],
        ["Lose"] = ["Lose01", "Lose02", "Lose03", "Lose04", "Lose05", "Lose06"],
        ["Win"] =
        [
            "WinBells01", "PopupLevelCompleted", "TotalLevelCompleted", "WinBells02", "WinBells03", "WinBells04", "WinBells05",
            "WinSmall01", "WinSmall02", "WinSmall03",
        ],
        ["Shining"] = ["ShiningDown", "ShiningExplosion", "ShiningLoop", "ShiningUp"],
        ["Star"] = ["Star01", "Star02", "Star03"],
        ["Popup"] =
        [
            "Whoosh01Close", "Whoosh01Open", "Whoosh02LongClose", "Whoosh02LongOpen", "Whoosh03ShortClose", "Whoosh03ShortOpen",
        ],
    };

    /// <summary>The sound names of a type; empty for an unknown type.</summary>
    internal static string[] NamesOf(string soundType) => SoundTypes.GetValueOrDefault(soundType, []);
}

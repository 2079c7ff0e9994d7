namespace Engine;

/// <summary>
/// Small values that outlive the program: whole numbers, numbers and texts by key. Setting one is cheap. The file is
/// written on another thread within a tenth of a second, always as all values stood between two frames, so what one
/// frame changes together is kept together or not at all.
/// </summary>
public static class Preferences
{
    static readonly PerWorld<PreferenceStore> store = new(() => new PreferenceStore());

    /// <summary>
    /// The folder for everything that is kept for the player. The host sets it before the game starts. Until then
    /// preferences live in memory, and other files in a folder that goes with the world: so tests leave nothing behind.
    /// </summary>
    public static string SaveFolder
    {
        get => store.Value.Folder;
        set => store.Value.Open(value);
    }

    public static int GetInt(string key, int otherwise = 0) =>
        store.Value.Get(key) is { Kind: PreferenceKind.Int } value ? value.Bits : otherwise;

    public static float GetFloat(string key, float otherwise = 0) =>
        store.Value.Get(key) is { Kind: PreferenceKind.Float } value ? BitConverter.Int32BitsToSingle(value.Bits) : otherwise;

    public static string GetString(string key) => GetString(key, "")!;

    public static string? GetString(string key, string? otherwise) =>
        store.Value.Get(key) is { Kind: PreferenceKind.Text } value ? value.Text : otherwise;

    public static void SetInt(string key, int value) => store.Value.Set(key, new(PreferenceKind.Int, value, null));

    public static void SetFloat(string key, float value) =>
        store.Value.Set(key, new(PreferenceKind.Float, BitConverter.SingleToInt32Bits(value), null));

    public static void SetString(string key, string? value) => store.Value.Set(key, new(PreferenceKind.Text, 0, value ?? ""));

    public static bool HasKey(string key) => store.Value.Get(key).Kind != PreferenceKind.None;

    public static void DeleteKey(string key) => store.Value.Delete(key);

    public static void DeleteAll() => store.Value.DeleteAll();

    /// <summary>Starts writing when this frame has ended, and doesn't wait for it.</summary>
    public static void Flush() => store.Value.Flush();

    /// <summary>The world calls this before each frame.</summary>
    internal static void BetweenFrames() => store.Value.BetweenFrames();
}

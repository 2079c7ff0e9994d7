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

    /// <summary>Another process has the <see cref="SaveFolder"/>. Nothing was read from it, and nothing will be written.</summary>
    public static bool IsInUse => store.Value.IsInUse;

    /// <summary>The next problem that the player hasn't been told of; each comes once.</summary>
    public static SaveProblem TakeProblem() => store.Value.TakeProblem();

    public static int GetInt(string key, int otherwise = 0) => store.Value.Get(key, PreferenceKind.Int)?.Bits ?? otherwise;

    /// <summary>A saved value outside the range, whose ends are included, is replaced by the nearest one, with a warning.</summary>
    public static int GetInt(string key, int otherwise, int min, int max)
    {
        if (store.Value.Get(key, PreferenceKind.Int)?.Bits is not { } saved) return otherwise;
        int nearest = Math.Clamp(saved, min, max);
        if (nearest == saved) return saved;
        Log.Warning($"The saved value \"{key}\" is out of range: {saved} is replaced by {nearest}.");
        SetInt(key, nearest);
        return nearest;
    }

    public static float GetFloat(string key, float otherwise = 0) =>
        store.Value.Get(key, PreferenceKind.Float) is { } value ? BitConverter.Int32BitsToSingle(value.Bits) : otherwise;

    public static string GetString(string key) => GetString(key, "")!;

    public static string? GetString(string key, string? otherwise) => store.Value.Get(key, PreferenceKind.Text)?.Text ?? otherwise;

    /// <summary>Reads a string with a format of its own. Every such value is read through this, so that none can stop the game.</summary>
    /// <param name="key">The preference.</param>
    /// <param name="parse">Throws whatever it likes for a string that it can't use, which is then dropped.</param>
    /// <param name="otherwise">The result for a missing, empty or dropped string.</param>
    public static T Parse<T>(string key, Func<string, T> parse, T otherwise)
    {
        string text = GetString(key);
        if (text.Length == 0) return otherwise;
        try
        {
            return parse(text);
        }
        catch (Exception error)
        {
            Drop(key, error.Message);
            return otherwise;
        }
    }

    /// <summary>Deletes a value that can't be used, with a warning. The reason is a sentence.</summary>
    public static void Drop(string key, string reason)
    {
        Log.Warning($"The saved value \"{key}\" is dropped. {reason}");
        DeleteKey(key);
    }

    public static void SetInt(string key, int value) => store.Value.Set(key, new(PreferenceKind.Int, value, null));

    public static void SetFloat(string key, float value) =>
        store.Value.Set(key, new(PreferenceKind.Float, BitConverter.SingleToInt32Bits(value), null));

    public static void SetString(string key, string? value) => store.Value.Set(key, new(PreferenceKind.Text, 0, value ?? ""));

    public static bool HasKey(string key) => store.Value.Contains(key);

    public static void DeleteKey(string key) => store.Value.Delete(key);

    public static void DeleteAll() => store.Value.DeleteAll();

    /// <summary>Starts writing when this frame has ended, and doesn't wait for it.</summary>
    public static void Flush() => store.Value.Flush();

    /// <summary>Writes the values now, over the backup too, and ignores every later change until the program ends.</summary>
    public static void Seal() => store.Value.Seal();

    /// <summary>The world calls this before each frame.</summary>
    internal static void BetweenFrames() => store.Value.BetweenFrames();
}

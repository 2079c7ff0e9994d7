namespace Engine;

/// <summary>
/// Persistent key-value storage for ints, floats and strings. Setting a value is cheap. The file is written on a worker thread
/// within a tenth of a second, always from a snapshot taken between two frames, so the changes of one frame are saved atomically.
/// </summary>
public static class Preferences
{
    static readonly PerWorld<PreferenceStore> store = new(() => new PreferenceStore());

    /// <summary>
    /// The folder for all of the player's data. The host sets it before the game starts. Until then preferences stay in memory
    /// and other files go to a temporary folder that is deleted with the world, so tests leave nothing behind.
    /// </summary>
    public static string SaveFolder
    {
        get => store.Value.Folder;
        set => store.Value.Open(value);
    }

    /// <summary>
    /// Whether another process has locked the <see cref="SaveFolder"/>. If so, nothing was read and nothing will be written.
    /// </summary>
    public static bool IsInUse => store.Value.IsInUse;

    /// <summary>Dequeues the next problem to show to the player; <see cref="SaveProblem.None"/> if the queue is empty.</summary>
    public static SaveProblem TakeProblem() => store.Value.TakeProblem();

    public static int GetInt(string key, int otherwise = 0) => store.Value.Get(key, PreferenceKind.Int)?.Bits ?? otherwise;

    /// <summary>Reads an int and clamps it to an inclusive range. An out-of-range value is overwritten, with a warning.</summary>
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

    /// <summary>
    /// Reads and parses a string with a custom format. Use it for every such value, so that a corrupt one can't stop the game.
    /// </summary>
    /// <param name="key">The preference's key.</param>
    /// <param name="parse">The parser. If it throws, the key is deleted with a warning.</param>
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

    /// <summary>Deletes an unusable value and logs a warning. The reason is a sentence.</summary>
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

    /// <summary>Requests a write at the end of this frame, without blocking.</summary>
    public static void Flush() => store.Value.Flush();

    /// <summary>
    /// Writes every change now, unless the folder is read-only for this run. Returns false on failure; then closing the world tries
    /// once more.
    /// </summary>
    public static bool TrySave() => store.Value.TrySave();

    /// <summary>Writes the values now, over the backup too, and ignores every later change until the program ends.</summary>
    public static void Seal() => store.Value.Seal();

    /// <summary>Called by the world before each frame.</summary>
    internal static void BetweenFrames() => store.Value.BetweenFrames();
}

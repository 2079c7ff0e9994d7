using System.Security.Cryptography;

namespace Engine.Sound;

/// <summary>
/// A disk cache of synthesized sounds. It is keyed by the recipes and the build; when either changes, old entries are deleted.
/// </summary>
sealed class SoundCache
{
    const string Extension = ".sound", Unfinished = ".new";
    const int KeyBytes = 8;

    readonly string folder;

    public SoundCache(string root, string recipes)
    {
        folder = Path.Combine(root, KeyOf(recipes));
        try
        {
            Directory.CreateDirectory(folder);
            foreach (string old in Directory.GetDirectories(root)) if (old != folder && IsKey(Path.GetFileName(old))) Remove(old);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Sounds can't be kept for the next start. {error.Message}");
        }
    }

    public Samples? Find(string name)
    {
        try
        {
            return PackedSound.Unpack(File.ReadAllBytes(PathOf(name)));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    /// <summary>Stores a sound atomically, even if the process is killed meanwhile.</summary>
    public void Store(string name, Samples samples)
    {
        string unfinished = PathOf(name) + Unfinished;
        try
        {
            File.WriteAllBytes(unfinished, PackedSound.Pack(samples));
            File.Move(unfinished, PathOf(name), true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // It is synthesized again next time.
        }
    }

    string PathOf(string name) => Path.Combine(folder, name + Extension);

    static bool IsKey(string name) => name.Length == KeyBytes * 2 && name.All(char.IsAsciiHexDigitLower);

    /// <summary>Deletes only what a cache writes: the root is in a folder that the player chose, and may hold files of theirs.</summary>
    static void Remove(string old)
    {
        foreach (string file in Directory.GetFiles(old, "*" + Extension).Concat(Directory.GetFiles(old, "*" + Extension + Unfinished)))
            File.Delete(file);
        if (!Directory.EnumerateFileSystemEntries(old).Any()) Directory.Delete(old);
    }

    static string KeyOf(string recipes)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        hash.AppendData(typeof(SoundCache).Module.ModuleVersionId.ToByteArray());
        foreach (string file in Directory.GetFiles(recipes, "*.txt", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
            hash.AppendData(File.ReadAllBytes(file));
        return Convert.ToHexStringLower(hash.GetHashAndReset().AsSpan(0, KeyBytes));
    }
}

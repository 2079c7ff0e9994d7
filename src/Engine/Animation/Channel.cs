namespace Engine.Animation;

/// <summary>
/// The registry of animation channels, which maps their names to indices. A name without a suffix is a bone's rotation in
/// degrees; a suffix selects another property: "head.at" is a translation, "head.size" a scale, "Panel/Star.alpha" an opacity.
/// </summary>
public static class Channel
{
    static readonly Lock gate = new();
    static readonly Dictionary<string, int> indices = [];
    static volatile Entry[] entries = [];

    public static int Count => entries.Length;

    public static int Of(string name)
    {
        lock (gate)
        {
            if (indices.TryGetValue(name, out int index)) return index;
            string property = PropertyOf(name);
            var rest = property is "scale" or "active" or "alpha" or "color" or "fill" ? Vector3.One : Vector3.Zero;
            entries = [.. entries, new(name, property == "", rest)];
            return indices[name] = entries.Length - 1;
        }
    }

    public static string Name(int channel) => entries[channel].Name;

    /// <summary>Whether a channel is a rotation, which blends along the shortest arc.</summary>
    internal static bool IsRotation(int channel) => entries[channel].IsRotation;

    /// <summary>The rest value of a channel, used where no clip animates it.</summary>
    internal static Vector3 RestValue(int channel) => entries[channel].Rest;

    /// <summary>The name of the bone or object that a channel belongs to.</summary>
    internal static string TargetOf(string name) => name.LastIndexOf('.') is >= 0 and var dot ? name[..dot] : name;

    internal static string PropertyOf(string name) => name.LastIndexOf('.') is >= 0 and var dot ? name[(dot + 1)..] : "";

    /// <summary>The corresponding channel on the other side of the body, or the channel itself.</summary>
    internal static int Mirrored(int channel)
    {
        string name = Name(channel), bone = TargetOf(name), rest = name[bone.Length..];
        return bone.EndsWith('L') ? Of(bone[..^1] + "R" + rest) : bone.EndsWith('R') ? Of(bone[..^1] + "L" + rest) : channel;
    }

    internal static bool IsSided(int channel) => Mirrored(channel) != channel;

    readonly record struct Entry(string Name, bool IsRotation, Vector3 Rest);
}

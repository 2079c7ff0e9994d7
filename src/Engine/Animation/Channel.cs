namespace Engine.Animation;

/// <summary>
/// Everything that clips move has a name there and a number here. Without an ending a name means a part's direction in
/// degrees; endings say what else moves: "head.at" shifts the part, "head.size" stretches it, "Panel/Star.alpha" fades it.
/// </summary>
public static class Channel
{
    static readonly Lock gate = new();
    static readonly Dictionary<string, int> numbers = [];
    static volatile Entry[] entries = [];

    public static int Count => entries.Length;

    public static int Of(string name)
    {
        lock (gate)
        {
            if (numbers.TryGetValue(name, out int number)) return number;
            string property = PropertyOf(name);
            var rest = property is "scale" or "active" or "alpha" or "color" or "fill" ? Vector3.One : Vector3.Zero;
            entries = [.. entries, new(name, property == "", rest)];
            return numbers[name] = entries.Length - 1;
        }
    }

    public static string Name(int channel) => entries[channel].Name;

    /// <summary>Degrees take the short way round when two clips are mixed.</summary>
    internal static bool IsTurn(int channel) => entries[channel].IsTurn;

    /// <summary>The value where no clip says anything: nothing added, nothing changed.</summary>
    internal static Vector3 Rest(int channel) => entries[channel].Rest;

    /// <summary>The name of the part that a channel belongs to.</summary>
    internal static string PartOf(string name) => name.LastIndexOf('.') is >= 0 and var dot ? name[..dot] : name;

    internal static string PropertyOf(string name) => name.LastIndexOf('.') is >= 0 and var dot ? name[(dot + 1)..] : "";

    /// <summary>The same part on the other side of the body, or the part itself.</summary>
    internal static int Mirrored(int channel)
    {
        string name = Name(channel), part = PartOf(name), rest = name[part.Length..];
        return part.EndsWith('L') ? Of(part[..^1] + "R" + rest) : part.EndsWith('R') ? Of(part[..^1] + "L" + rest) : channel;
    }

    internal static bool IsSided(int channel) => Mirrored(channel) != channel;

    readonly record struct Entry(string Name, bool IsTurn, Vector3 Rest);
}

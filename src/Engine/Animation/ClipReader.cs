using System.Globalization;

namespace Engine.Animation;

/// <summary>
/// Reads clips from text. Each timed line is a whole pose: what it does not mention stays as it was.
/// <code>
/// pose stand | armL 16 20 | handL 24 50             a named pose
/// clip Nod 1.2                                      "loop 1.2" repeats; "speed 2.8" keeps feet in place at that speed
///   0    stand | head 0 0 0                         time, poses, then channels
///   .3   snap | head 12 0 0 | eyes Joy              an ease for the line, or before one channel
///   @.35 Land                                       an event, for sound and dust
///   @.4  PlaySound(splash)                          an event that calls a method of a component; the text may be empty
/// clip NodBack = Nod mirror x1.3                    reuse
/// end                                               the last line of a file; see <see cref="EndMarker"/>
/// </code>
/// </summary>
public sealed class ClipReader
{
    /// <summary>
    /// The hips lead, the rest follows a moment later: overlap without extra keys. "drag 0" switches it off for a clip.
    /// </summary>
    static readonly (string Part, float Seconds)[] drag = [("chest", .010f), ("arm", .014f), ("head", .028f), ("hand", .042f)];

    /// <summary>
    /// A pseudo-channel present in every line, which stores the line's ease for the channels that it doesn't mention.
    /// </summary>
    static readonly int rest = Channel.Of("rest");

    sealed class Line(float time)
    {
        public readonly float Time = time;
        public readonly Dictionary<int, (Vector3 Value, KeyEase Ease)> Values = [];
        public readonly Dictionary<int, string> Strings = [];
    }

    readonly Dictionary<string, Clip> clips = [];
    readonly Dictionary<string, string> poses = [];
    readonly string file;
    int row;

    ClipReader(string file) => this.file = file;

    public static ClipSet Read(ContentFile file) => new(Read(EndMarker.ReadBody(file), file.RelativeName)) { Name = file.Name };

    public static IReadOnlyList<Clip> Read(string text, string file)
    {
        var reader = new ClipReader(file);
        reader.ReadLines(text.Split('\n'));
        return [.. reader.clips.Values];
    }

    void ReadLines(string[] text)
    {
        (string[] Words, int Row) head = ([], 0);
        var lines = new List<Line>();
        var events = new List<ClipEvent>();
        for (row = 1; row <= text.Length; row++)
        {
            string line = text[row - 1].Split('#')[0].Trim();
            if (line == "") continue;
            string[] words = Words(line);
            if (words[0] == "pose" && words.Length > 1)
                poses[words[1]] = line[(line.IndexOf(words[1], StringComparison.Ordinal) + words[1].Length)..];
            else if (words[0] == "clip")
            {
                Finish();
                head = (words, row);
            }
            else if (head.Row == 0) throw Error($"\"{words[0]}\" comes before the first clip");
            else if (words[0][0] == '@') events.Add(ReadEvent(words));
            else lines.Add(ReadPose(line));
        }
        Finish();

        void Finish()
        {
            if (head.Row == 0) return;
            int here = row;
            row = head.Row;
            if (head.Words.Length < 3) throw Error("a clip has a name and a length");
            string name = head.Words[1];
            clips[name] = head.Words[2] == "=" ? Reuse(head.Words) : Build(head.Words, lines, [.. events]);
            row = here;
            lines.Clear();
            events.Clear();
        }
    }

    ClipEvent ReadEvent(string[] words)
    {
        if (words.Length < 2) throw Error("an event has a time and a name");
        float time = Number(words[0][1..]);
        string name = string.Join(' ', words[1..]);
        int bracket = name.IndexOf('(');
        return bracket < 0 ? new(time, name) : new(time, name[..bracket].Trim(), true, name[(bracket + 1)..].TrimEnd(')'));
    }

    static string[] Words(string text) => text.Split(' ', StringSplitOptions.RemoveEmptyEntries);

    static bool IsNumber(string word, out float value) => float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out value);

    float Number(string word) => IsNumber(word, out float value) ? value : throw Error($"\"{word}\" is not a number");

    ContentException Error(string problem) => new(file, row, problem);

    Line ReadPose(string text)
    {
        string[] parts = text.Split('|'), first = Words(parts[0]);
        var line = new Line(Number(first[0]));
        var ease = KeyEase.Flow;
        var named = new List<string>();
        foreach (string word in first.Skip(1))
            if (Enum.TryParse(word, true, out KeyEase own)) ease = own;
            else named.Add(word);
        foreach (string word in named) Apply(line, Named(word), ease);
        Apply(line, string.Join('|', parts.Skip(1)), ease);
        line.Values.TryAdd(rest, (default, ease));
        return line;
    }

    string Named(string word) => poses.TryGetValue(word, out string? pose) ? pose : throw Error($"no pose or ease is called \"{word}\"");

    void Apply(Line line, string text, KeyEase lineEase)
    {
        foreach (string part in text.Split('|'))
        {
            string[] words = Words(part);
            if (words.Length == 0) continue;
            if (words.Length == 1)
            {
                Apply(line, Named(words[0]), lineEase);
                continue;
            }
            var ease = lineEase;
            if (Enum.TryParse(words[0], true, out KeyEase own))
            {
                ease = own;
                words = words[1..];
            }
            int channel = Channel.Of(words[0]);
            if (words.Length == 2 && !IsNumber(words[1], out _)) line.Strings[channel] = words[1];
            else line.Values[channel] = (Value(channel, words), ease);
        }
    }

    /// <summary>Parses a value. Missing components are 0; a single number for a scale applies to all axes.</summary>
    Vector3 Value(int channel, string[] words)
    {
        if (words.Length > 4) throw Error($"\"{words[0]}\" has more than three numbers");
        if (words.Length == 2 && Channel.PropertyOf(words[0]) == "scale") return new(Number(words[1]));
        var value = new Vector3();
        for (int i = 1; i < words.Length; i++) value[i - 1] = Number(words[i]);
        return value;
    }

    Clip Build(string[] head, List<Line> lines, List<ClipEvent> events)
    {
        bool loops = head[2] == "loop";
        float length = Number(loops && head.Length > 3 ? head[3] : head[2]);
        if (length <= 0) throw Error("a clip's length must be above 0");
        float speed = Option("speed", 0), dragged = Option("drag", 1);

        var tracks = new List<(int, Track)>();
        foreach (int channel in lines.SelectMany(line => line.Values.Keys).Distinct().Where(channel => channel != rest))
        {
            var keys = new List<Key>();
            var value = Channel.RestValue(channel);
            foreach (var line in lines)
            {
                bool named = line.Values.TryGetValue(channel, out var set);
                if (named) value = set.Value;
                keys.Add(new(line.Time, value, named ? set.Ease : line.Values[rest].Ease));
            }
            // A key at the very end of a loop is only needed for continuous rotation (20 to 380 degrees).
            if (loops && keys.Count > 1 && keys[^1].Time >= length && keys[^1].Value == keys[0].Value) keys.RemoveAt(keys.Count - 1);
            string name = Channel.Name(channel);
            tracks.Add((channel, new(keys, length, loops)
            {
                Steps = speed == 0 && name is "footL.at" or "footR.at",
                Delay = dragged * drag.FirstOrDefault(d => name.StartsWith(d.Part, StringComparison.Ordinal)).Seconds,
            }));
        }
        return new()
        {
            Name = head[1], Length = length, Loops = loops, Speed = speed,
            Tracks = [.. tracks], StringKeys = [.. StringKeysOf(lines)], Events = events,
        };

        float Option(string name, float normal) =>
            Array.IndexOf(head, name) is > 0 and var i && i + 1 < head.Length ? Number(head[i + 1]) : normal;
    }

    /// <summary>The face leads: a string key switches when the body starts towards its pose, not when it arrives.</summary>
    static IEnumerable<StringKey> StringKeysOf(List<Line> lines)
    {
        var now = new Dictionary<int, string>();
        float before = 0;
        foreach (int channel in lines.SelectMany(line => line.Strings.Keys).Distinct())
            if (!lines[0].Strings.ContainsKey(channel)) yield return new(0, channel, null);
        foreach (var line in lines)
        {
            foreach (var (channel, word) in line.Strings)
            {
                if (now.TryGetValue(channel, out string? last) && last == word) continue;
                now[channel] = word;
                yield return new(MathF.Min(before + .07f, before + .4f * (line.Time - before)), channel, word);
            }
            before = line.Time;
        }
    }

    Clip Reuse(string[] head)
    {
        if (head.Length < 4 || !clips.TryGetValue(head[3], out var clip))
            throw Error($"\"{head[1]}\" reuses a clip that is not defined above it");
        var result = clip.Retime(head[1], 1);
        foreach (string word in head.Skip(4))
            result = word == "mirror" ? result.Mirror(head[1]) : result.Retime(head[1], Number(word.TrimStart('x')));
        return result;
    }
}

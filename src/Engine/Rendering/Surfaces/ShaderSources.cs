using System.Reflection;
using System.Text;

namespace Engine.Rendering;

/// <summary>
/// The embedded GLSL sources. A line "#include Name.glsl" includes another file; compiler messages keep the right file and line.
/// </summary>
static class ShaderSources
{
    const int LinesPerFile = 10_000;

    static readonly List<string> names = [];
    static readonly Dictionary<string, string> sources = [];

    public static void AddFrom(Assembly assembly)
    {
        lock (sources)
        {
            foreach (string resource in assembly.GetManifestResourceNames())
            {
                int at = resource.IndexOf("Shaders.", StringComparison.Ordinal);
                if (at < 0) continue;
                using var reader = new StreamReader(assembly.GetManifestResourceStream(resource)!);
                Add(resource[(at + "Shaders.".Length)..], reader.ReadToEnd());
            }
        }
    }

    public static void Add(string name, string text)
    {
        lock (sources)
        {
            if (!names.Contains(name)) names.Add(name);
            sources[name] = text;
        }
    }

    /// <summary>
    /// Decodes the file and line from a compiler message's line number. Not every driver reports the source index, so it is
    /// encoded in the line number.
    /// </summary>
    public static string LocationOf(int line) => line / LinesPerFile < names.Count
        ? $"{names[line / LinesPerFile]}, line {line % LinesPerFile}" : $"line {line}";

    public static string Preprocess(string file)
    {
        lock (sources)
        {
            var text = new StringBuilder();
            Append(text, file);
            return text.ToString();
        }
    }

    static void Append(StringBuilder to, string file)
    {
        if (!sources.TryGetValue(file, out string? text)) throw new FileNotFoundException($"There is no shader file \"{file}\".", file);
        int number = names.IndexOf(file), line = 0;
        to.Append($"#line {number * LinesPerFile + 1}\n");
        foreach (string row in text.Split('\n'))
        {
            line++;
            if (!row.StartsWith("#include ", StringComparison.Ordinal))
            {
                to.Append(row).Append('\n');
                continue;
            }
            Append(to, row["#include ".Length..].Trim());
            to.Append($"#line {number * LinesPerFile + line + 1}\n");
        }
    }
}

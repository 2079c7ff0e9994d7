namespace Engine.Sound.Synthesis;

/// <summary>The shape all recipe files share: a heading "kind name key value ...", then indented lines of words.</summary>
sealed record RecipeBlock(string Kind, string Name, RecipeLine Heading, List<RecipeLine> Lines)
{
    public string Location => Heading.Location;

    /// <summary>What the heading says after the name.</summary>
    public RecipeSettings Settings { get => field ??= RecipeSettings.Read(Heading.Words.AsSpan(2), Location); }

    /// <summary>Blocks of one file. A line that belongs nowhere is logged and left out.</summary>
    /// <param name="name">What messages call the file.</param>
    public static List<RecipeBlock> ReadFile(string path, string name)
    {
        var blocks = new List<RecipeBlock>();
        int number = 0;
        foreach (string text in File.ReadLines(path))
        {
            number++;
            string[] words = WithoutComment(text).Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0) continue;
            var line = new RecipeLine(words, $"{name}({number})");
            if (!char.IsWhiteSpace(text[0]))
            {
                if (words.Length > 1) blocks.Add(new RecipeBlock(words[0], words[1], line, []));
                else Log.Error($"{line.Location}: a heading is a kind and a name");
            }
            else if (blocks.Count > 0) blocks[^1].Lines.Add(line);
            else Log.Error($"{line.Location}: an indented line needs a heading above it");
        }
        return blocks;
    }

    /// <summary>A comment starts with # at the start of a word, so that F#4 stays a note.</summary>
    static string WithoutComment(string text)
    {
        for (int i = 0; i < text.Length; i++)
            if (text[i] == '#' && (i == 0 || char.IsWhiteSpace(text[i - 1]))) return text[..i];
        return text;
    }
}

/// <param name="Location">File and line, for messages.</param>
sealed record RecipeLine(string[] Words, string Location);

using System.Globalization;

namespace Engine.Hosting;

/// <summary>The command line options.</summary>
public sealed record LaunchOptions
{
    /// <summary>What "--help" prints.</summary>
    public const string Help = """
        Options:
          --scene NAME         opens a showcase instead of the game; with --save, some change the saved game
          --list-scenes        prints the names of all showcases
          --shot FILE.png      saves a screenshot of the last frame, and ends
          --frames N           ends after so many frames
          --size WIDTHxHEIGHT  the window's size in pixels (on macOS in points, so a shot can be twice as large)
          --detail low|high    how finely to draw; otherwise the measured speed decides
          --save FOLDER        where the saved game and the log are kept; to edit a save, delete its line "Checksum"
          --dev                switches the developer tools on
          --offline            plays as a device without a network: videos answer "No internet"
          --strict             logs what a release build keeps quiet about, as the checks do
          --help               prints this
        The exit code is 1 if an error was logged, and 2 if the game could not run.
        """;

    /// <summary>Pixels. Shots are rendered at twice the size, and few graphics cards have larger textures than that.</summary>
    const int MaxSide = 8192;

    static readonly PerWorld<LaunchOptions> current = new(() => new());

    /// <summary>The options of this process, set by the host.</summary>
    public static LaunchOptions Current
    {
        get => current.Value;
        set => current.Value = value;
    }

    /// <summary>The name of a showcase to open instead of the game, or null.</summary>
    public string? Scene { get; init; }

    /// <summary>The file for a screenshot of the last frame, after which the program exits; or null.</summary>
    public string? Shot { get; init; }

    /// <summary>The number of frames to run; null runs until the window is closed.</summary>
    public int? Frames { get; init; }

    /// <summary>The program ends by itself, so it may not wait for a player.</summary>
    public bool IsUnattended => Frames != null || Shot != null;

    public (int Width, int Height)? Size { get; init; }

    /// <summary>Null lets the measured speed decide.</summary>
    public bool? HighDetail { get; init; }

    /// <summary>The save folder; null for the default one.</summary>
    public string? SaveFolder { get; init; }

    /// <summary>Switches the developer tools on.</summary>
    public bool IsDev { get; init; }

    /// <summary>Runs as on a device without a network: see <see cref="Network"/>. Nothing is sent.</summary>
    public bool IsOffline { get; init; }

    /// <summary>See <see cref="Log.IsStrict"/>.</summary>
    public bool IsStrict { get; init; }

    public bool WantsHelp { get; init; }

    public bool WantsSceneList { get; init; }

    /// <summary>Parses the command line.</summary>
    /// <exception cref="FormatException">An option is unknown or invalid; the message is a sentence for the user.</exception>
    public static LaunchOptions Parse(IReadOnlyList<string> arguments)
    {
        var options = new LaunchOptions();
        for (int i = 0; i < arguments.Count; i++)
        {
            string name = arguments[i];
            options = name switch
            {
                "--scene" => options with { Scene = Value().ToLowerInvariant() },
                "--shot" => options with { Shot = Value() },
                "--frames" => options with { Frames = Number(Value()) },
                "--size" => options with { Size = SizeOf(Value()) },
                "--detail" => options with { HighDetail = IsHigh(Value()) },
                "--save" => options with { SaveFolder = Value() is not "" and var folder ? folder : throw Wrong("", "a folder") },
                "--dev" => options with { IsDev = true },
                "--offline" => options with { IsOffline = true },
                "--strict" => options with { IsStrict = true },
                "--list-scenes" => options with { WantsSceneList = true },
                "--help" or "-h" => options with { WantsHelp = true },
                _ => throw new FormatException($"There is no option \"{name}\".\n{Help}"),
            };

            string Value() => ++i < arguments.Count ? arguments[i] : throw new FormatException($"{name} needs a value.\n{Help}");

            bool IsHigh(string text) => text switch { "high" => true, "low" => false, _ => throw Wrong(text, "low or high") };

            int Number(string text) => int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out int number) && number > 0
                ? number : throw Wrong(text, "a whole number above 0");

            int Side(string text) => Number(text) is <= MaxSide and var side ? side : throw Wrong(text, $"at most {MaxSide} pixels a side");

            (int, int) SizeOf(string text) => text.Split('x') is [var width, var height] ? (Side(width), Side(height))
                : throw Wrong(text, "a size like 720x1280");

            FormatException Wrong(string text, string expected) => new($"{name} takes {expected}, not \"{text}\".");
        }
        return options;
    }
}

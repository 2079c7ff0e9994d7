using System.Globalization;

namespace Engine.Hosting;

/// <summary>What the command line asks for.</summary>
public sealed record LaunchOptions
{
    const string Known = "--scene NAME, --shot FILE.png, --frames N, --size WIDTHxHEIGHT, --detail low|high, --save FOLDER, --dev";

    static readonly PerWorld<LaunchOptions> current = new(() => new());

    /// <summary>Those of this program; the host sets them.</summary>
    public static LaunchOptions Current
    {
        get => current.Value;
        set => current.Value = value;
    }

    /// <summary>A showcase instead of the game.</summary>
    public string? Scene { get; init; }

    /// <summary>Where to save the last frame's picture; then the program ends.</summary>
    public string? Shot { get; init; }

    /// <summary>How many frames to run; without it, until the window is closed.</summary>
    public int? Frames { get; init; }

    public (int Width, int Height)? Size { get; init; }

    /// <summary>None lets the measured speed decide.</summary>
    public bool? HighDetail { get; init; }

    /// <summary>Where the player's progress is kept instead of the usual folder.</summary>
    public string? SaveFolder { get; init; }

    /// <summary>Switches the developer tools on.</summary>
    public bool IsDev { get; init; }

    /// <summary>Throws <see cref="FormatException"/> with a sentence for the user.</summary>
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
                "--save" => options with { SaveFolder = Value() },
                "--dev" => options with { IsDev = true },
                _ => throw new FormatException($"There is no option \"{name}\". There are: {Known}."),
            };

            string Value() => ++i < arguments.Count ? arguments[i] : throw new FormatException($"{name} needs a value. Options: {Known}.");

            bool IsHigh(string text) => text switch { "high" => true, "low" => false, _ => throw Wrong(text, "low or high") };

            int Number(string text) => int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out int number) && number > 0
                ? number : throw Wrong(text, "a whole number above 0");

            (int, int) SizeOf(string text) => text.Split('x') is [var width, var height] ? (Number(width), Number(height))
                : throw Wrong(text, "a size like 720x1280");

            FormatException Wrong(string text, string expected) => new($"{name} takes {expected}, not \"{text}\".");
        }
        return options;
    }
}

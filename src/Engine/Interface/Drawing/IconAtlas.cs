using System.Globalization;
using System.Text.RegularExpressions;
using Engine.Rendering;

namespace Engine.Interface;

/// <summary>
/// The icons: every SVG file in "icons", drawn at the window's own resolution into one texture, and drawn again in the
/// background when the window's size has changed. An icon's width and height in its file are the largest size at which the
/// canvas shows it. A file that can't be drawn is named in the log and shows as a chequered square.
/// </summary>
public static partial class IconAtlas
{
    static readonly PerWorld<State> state = new(() => new());

    public static IReadOnlyCollection<string> Names => state.Value.Sizes.Keys;

    internal static Texture Texture => state.Value.Sheet?.Texture ?? Texture.White;

    /// <summary>Changes when the places of all icons do.</summary>
    internal static int Edition => state.Value.Edition;

    public static bool Has(string name) => state.Value.Sizes.ContainsKey(name);

    /// <summary>Largest size on the canvas; one that does not exist is square.</summary>
    public static Vector2 SizeOf(string name) => state.Value.Sizes.TryGetValue(name, out var size) ? size : new(64);

    /// <summary>Begins to draw the icons, in the background. The first screen waits for them if they are not ready.</summary>
    public static void WarmUp() => state.Value.Begin(Canvas.PixelsPerUnit);

    /// <summary>Draws one icon for nothing: the first one takes much longer than all others.</summary>
    internal static void LoadLibrary()
    {
        string folder = Path.Combine(ContentFolder.Default.Root, "icons");
        if (!Directory.Exists(folder)) return;
        if (Directory.EnumerateFiles(folder, "*.svg").FirstOrDefault() is { } file) SvgPicture.Draw(file, .2f).Dispose();
    }

    internal static Icon Find(string name)
    {
        var now = state.Value;
        now.Update(wait: now.Sheet == null);
        if (now.Sheet!.Places.TryGetValue(name, out var place)) return new(place, SizeOf(name).X / SizeOf(name).Y);
        if (now.Missing.Add(name)) Log.Error($"There is no icon \"{name}\".");
        return new(now.Sheet.StandIn, 1);
    }

    /// <summary>Takes over a newly drawn sheet, and begins one when the window has another size.</summary>
    internal static void Update()
    {
        if (state.Value.Sheet != null) state.Value.Update(wait: false);
    }

    /// <summary>Width and height that an SVG file gives for itself.</summary>
    internal static Vector2 ReadSize(string file)
    {
        var size = SizePattern().Match(File.ReadAllText(file));
        return size.Success ? new(Read("width"), Read("height")) : new(64);

        float Read(string side) => float.Parse(size.Groups[side].Value, CultureInfo.InvariantCulture);
    }

    internal readonly record struct Icon(Rect Place, float Aspect);

    [GeneratedRegex("""<svg[^>]*?\swidth="(?<width>[\d.]+)"[^>]*?\sheight="(?<height>[\d.]+)""")]
    private static partial Regex SizePattern();

    sealed class State
    {
        public readonly Dictionary<string, Vector2> Sizes = [];
        public readonly HashSet<string> Missing = [];
        public IconSheet? Sheet;
        public int Edition;

        readonly List<string> files = [];
        Task<IconSheet>? drawing;
        float resolution;

        public State()
        {
            string folder = Path.Combine(Assets.Folder, "icons");
            if (!Directory.Exists(folder)) return;
            foreach (string file in Directory.EnumerateFiles(folder, "*.svg").Order(StringComparer.Ordinal))
            {
                Sizes[Path.GetFileNameWithoutExtension(file)] = ReadSize(file);
                files.Add(file);
            }
        }

        public void Begin(float pixelsPerUnit)
        {
            if (drawing != null || pixelsPerUnit == resolution) return;
            resolution = pixelsPerUnit;
            drawing = Task.Run(Draw);
        }

        IconSheet Draw() => IconSheet.Draw(files, resolution);

        public void Update(bool wait)
        {
            Begin(Canvas.PixelsPerUnit);
            if (drawing == null || !wait && !drawing.IsCompleted) return;
            Sheet = drawing.Result;
            drawing = null;
            Edition++;
        }
    }
}

using System.Globalization;
using System.Text.RegularExpressions;
using Engine.Rendering;

namespace Engine.Interface;

/// <summary>
/// The icon atlas: every SVG file in "icons", rasterized at the window's resolution into one texture, and again in the background
/// after a resize. The width and height in an icon's file are its largest size on the canvas. A broken file is logged and shows
/// as a checkerboard.
/// </summary>
public static partial class IconAtlas
{
    static readonly PerWorld<State> state = new(() => new());

    internal static Texture Texture => state.Value.Sheet?.Texture ?? Texture.White;

    /// <summary>A version that changes whenever the atlas is rebuilt, which invalidates all UVs.</summary>
    internal static int Version => state.Value.Version;

    public static bool Has(string name) => state.Value.Sizes.ContainsKey(name);

    /// <summary>An icon's largest size in canvas units; 64 by 64 for an unknown name.</summary>
    public static Vector2 SizeOf(string name) => state.Value.Sizes.TryGetValue(name, out var size) ? size : new(64);

    /// <summary>Starts rasterizing the icons in the background. The first screen blocks until they are ready.</summary>
    public static void WarmUp() => state.Value.Begin(Canvas.PixelsPerUnit);

    /// <summary>Rasterizes and discards one icon to warm up the SVG library, whose first use is slow.</summary>
    internal static void LoadLibrary()
    {
        string folder = Path.Combine(ContentFolder.Default.Root, "icons");
        if (!Directory.Exists(folder)) return;
        if (Directory.EnumerateFiles(folder, "*.svg").FirstOrDefault() is { } file) SvgRasterizer.Draw(file, .2f).Dispose();
    }

    internal static Icon Find(string name)
    {
        var now = state.Value;
        now.Update(wait: now.Sheet == null);
        if (now.Sheet!.Uvs.TryGetValue(name, out var uv)) return new(uv, SizeOf(name).X / SizeOf(name).Y);
        if (now.Missing.Add(name)) Log.Error($"There is no icon \"{name}\".");
        return new(now.Sheet.PlaceholderUv, 1);
    }

    /// <summary>Adopts a finished sheet, and starts a new one if the window's size has changed.</summary>
    internal static void Update()
    {
        if (state.Value.Sheet != null) state.Value.Update(wait: false);
    }

    /// <summary>The width and height that an SVG file declares.</summary>
    internal static Vector2 ReadSize(string file)
    {
        var size = SizePattern().Match(File.ReadAllText(file));
        return size.Success ? new(Read("width"), Read("height")) : new(64);

        float Read(string side) => float.Parse(size.Groups[side].Value, CultureInfo.InvariantCulture);
    }

    internal readonly record struct Icon(Rect Uv, float Aspect);

    [GeneratedRegex("""<svg[^>]*?\swidth="(?<width>[\d.]+)"[^>]*?\sheight="(?<height>[\d.]+)""")]
    private static partial Regex SizePattern();

    sealed class State
    {
        public readonly Dictionary<string, Vector2> Sizes = [];
        public readonly HashSet<string> Missing = [];
        public IconSheet? Sheet;
        public int Version;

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
            Version++;
        }
    }
}

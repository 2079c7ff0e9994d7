using Engine;
using Engine.Rendering;
using SkiaSharp;

namespace Art;

public enum Eyes { Calm, Joy, Worried, Scared, Firm, Sly, Sad, Shut }

public enum Mouth { Smile, Laugh, Wavy, Scream, Line, Smirk, Frown, Small }

/// <summary>
/// The face atlas: all eyes (upper row) and mouths (lower row), drawn once into one texture, with a material for each.
/// </summary>
public static class Faces
{
    const int Cell = 256, Columns = 8;

    static readonly Dictionary<string, Eyes> eyes = Enum.GetValues<Eyes>().ToDictionary(one => one.ToString());
    static readonly Dictionary<string, Mouth> mouths = Enum.GetValues<Mouth>().ToDictionary(one => one.ToString());
    static readonly Lazy<byte[]> pixels = new(Paint);
    static readonly PerWorld<Material[]> materials = new(MakeMaterials);

    public static Material Of(Eyes eyes) => materials.Value[(int)eyes];

    public static Material Of(Mouth mouth) => materials.Value[Columns + (int)mouth];

    /// <summary>Paints the atlas ahead of use, on any thread.</summary>
    internal static void WarmUp() => _ = pixels.Value;

    /// <summary>All names, of eyes and of mouths.</summary>
    internal static IEnumerable<string> Names => eyes.Keys.Concat(mouths.Keys);

    internal static Material? Find(string name) =>
        eyes.TryGetValue(name, out var eye) ? Of(eye) : mouths.TryGetValue(name, out var mouth) ? Of(mouth) : null;

    /// <summary>The eyes that a clip names; calm for null or an unknown name.</summary>
    internal static Eyes Eyes(string? word) => word != null && eyes.TryGetValue(word, out var found) ? found : Art.Eyes.Calm;

    internal static Mouth Mouth(string? word) => word != null && mouths.TryGetValue(word, out var found) ? found : Art.Mouth.Smile;

    static Material[] MakeMaterials()
    {
        var texture = new Texture(Cell * Columns, Cell * 2, pixels.Value, "Faces") { HasMipmaps = true };
        return [.. Enumerable.Range(0, Columns * 2).Select(i =>
        {
            var face = new Material(Shader.Toy, i < Columns ? $"{(Eyes)i}" : $"{(Mouth)(i - Columns)}") { Texture = texture };
            face.SetVector("_MainArea", new(i % Columns / (float)Columns, i / Columns * .5f, 1f / Columns, .5f));
            face.SetFloat("_Glow", .5f);
            return face;
        })];
    }

    static byte[] Paint()
    {
        using var bitmap = new SKBitmap(new SKImageInfo(Cell * Columns, Cell * 2, SKColorType.Rgba8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear(SKColors.Transparent);
            for (int i = 0; i < Columns; i++)
            {
                new FacePainter(canvas, i * Cell, 0, Cell).DrawEyes((Eyes)i);
                new FacePainter(canvas, i * Cell, Cell, Cell).DrawMouth((Mouth)i);
            }
        }
        return Straight(bitmap.GetPixelSpan());
    }

    /// <summary>
    /// Converts premultiplied to straight alpha. Transparent pixels get the outline's colour, for clean filtered edges.
    /// </summary>
    static byte[] Straight(ReadOnlySpan<byte> mixed)
    {
        byte[] pixels = mixed.ToArray();
        uint outlineColor = Palette.Ink.WithAlpha(0).ToBytes();
        for (int i = 0; i < pixels.Length; i += 4)
        {
            int alpha = pixels[i + 3];
            for (int part = 0; part < 3; part++)
                pixels[i + part] = alpha == 0 ? (byte)(outlineColor >> 8 * part) : (byte)Math.Min(255, pixels[i + part] * 255 / alpha);
        }
        return pixels;
    }
}

using System.Reflection.Metadata;
using System.Reflection.PortableExecutable;
using System.Text;
using SkiaSharp;

namespace Engine.Interface;

/// <summary>Letters of a font file; Inter comes from the resources of its package.</summary>
/// <param name="file">A TrueType font.</param>
/// <param name="growth">Em by which the outline swells; corners become round.</param>
sealed class OutlineFace(byte[] file, float growth = 0) : IFace
{
    readonly SKFont font = new(SKTypeface.FromData(SKData.CreateCopy(file)), 1)
    {
        Hinting = SKFontHinting.None, LinearMetrics = true, Subpixel = true,
    };

    /// <summary>Inter (SIL Open Font License) in one of its weights.</summary>
    public static OutlineFace Inter(string weight, float growth = 0) =>
        new(ReadFromPackage(Path.Combine(AppContext.BaseDirectory, "Inter.pack"), $"Inter-{weight}.ttf"), growth);

    public GlyphShape? Find(int codepoint)
    {
        ushort glyph = font.GetGlyph(codepoint);
        if (glyph == 0) return null;
        float advance = font.GetGlyphWidths([glyph])[0] + growth * 1.4f;
        using var drawn = font.GetGlyphPath(glyph);
        if (drawn is null || drawn.IsEmpty) return new(default, default, advance, _ => (1, 1));
        using var path = drawn.Simplify();   // the font's contours overlap, and only the outer edge counts
        var outline = new Outline(path, p => new Vector2(p.X, p.Y), 5);
        return new(outline.Min - new Vector2(growth), outline.Max + new Vector2(growth), advance, point =>
        {
            float distance = outline.Distance(point, out bool inside) * (inside ? -1 : 1) - growth;
            return (distance, distance);
        });
    }

    /// <summary>
    /// The package's assembly holds one resource: int32 index length, int32 version, int32 count, then (path, offset, size)
    /// for each file, then the data. Only this data is used; no code of the package runs.
    /// </summary>
    static byte[] ReadFromPackage(string package, string name)
    {
        using var assembly = new PEReader(File.OpenRead(package));
        var metadata = assembly.GetMetadataReader();
        var resource = metadata.ManifestResources.Select(metadata.GetManifestResource)
            .First(found => metadata.GetString(found.Name) == "!AvaloniaResources");
        var section = assembly.GetSectionData(assembly.PEHeaders.CorHeader!.ResourcesDirectory.RelativeVirtualAddress);
        int start = (int)resource.Offset + 4;
        using var reader = new BinaryReader(new MemoryStream([.. section.GetContent(start, section.Length - start)]), Encoding.UTF8);

        int data = reader.ReadInt32() + 4;
        reader.ReadInt32();
        for (int count = reader.ReadInt32(); count > 0; count--)
        {
            string path = reader.ReadString();
            int offset = reader.ReadInt32(), size = reader.ReadInt32();
            if (!path.EndsWith(name, StringComparison.Ordinal)) continue;
            reader.BaseStream.Position = data + offset;
            return reader.ReadBytes(size);
        }
        throw new FileNotFoundException($"The font package lacks {name}.", name);
    }
}

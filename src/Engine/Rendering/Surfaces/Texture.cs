using Raylib_cs;
using SkiaSharp;

namespace Engine.Rendering;

/// <summary>A picture of red, green, blue and opacity bytes, the top row first. It reaches the graphics card when first drawn.</summary>
public class Texture : EngineObject
{
    byte[]? pixels;
    uint id;
    bool isChanged, smooth = true, repeat;

    public Texture(int width, int height, byte[]? rgba = null, string name = "")
    {
        if (width < 1 || height < 1) throw new ArgumentException($"A texture can't be {width} x {height}.");
        if (rgba != null && rgba.Length != width * height * 4)
            throw new ArgumentException($"{width} x {height} pixels need {width * height * 4} bytes, not {rgba.Length}.");
        Width = width;
        Height = height;
        Name = name;
        pixels = rgba;
    }

    public int Width { get; }

    public int Height { get; }

    /// <summary>Blends between pixels; else they show as squares.</summary>
    public bool Smooth
    {
        get => smooth;
        init => smooth = value;
    }

    /// <summary>Repeats beyond the edges; else the edge goes on.</summary>
    public bool Repeat
    {
        get => repeat;
        init => repeat = value;
    }

    /// <summary>Keeps copies of half its size and so on, for pictures that are often shown much smaller than they are.</summary>
    public bool HasMipmaps { get; init; }

    /// <summary>One white pixel, for what has a colour only.</summary>
    public static Texture White { get; } = new(1, 1, [255, 255, 255, 255], "White");

    /// <summary>Reads a PNG, JPEG or WebP file. Throws <see cref="InvalidDataException"/> where it is none.</summary>
    public static Texture FromFile(ReadOnlySpan<byte> file, string name = "")
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data) ?? throw new InvalidDataException($"\"{name}\" is no picture that can be read.");
        var info = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        using var bitmap = new SKBitmap(info);
        if (codec.GetPixels(info, bitmap.GetPixels()) is not (SKCodecResult.Success or SKCodecResult.IncompleteInput))
            throw new InvalidDataException($"The picture \"{name}\" is damaged.");
        return new(info.Width, info.Height, bitmap.GetPixelSpan().ToArray(), name);
    }

    /// <summary>The pixels, to read or to change; call <see cref="Changed"/> after a change.</summary>
    public virtual Span<byte> Pixels => pixels ??= new byte[Width * Height * 4];

    public void Changed() => isChanged = true;

    /// <summary>The bytes of a JPEG file of this texture, at a quality from 0 to 100. Opacity is lost.</summary>
    public byte[] EncodeToJpeg(int quality)
    {
        using var image = SKImage.FromPixelCopy(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Unpremul), Pixels);
        using var file = image.Encode(SKEncodedImageFormat.Jpeg, quality);
        return file.ToArray();
    }

    internal override EngineObject MakeCopy() =>
        new Texture(Width, Height, Pixels.ToArray(), Name) { Smooth = Smooth, Repeat = Repeat, HasMipmaps = HasMipmaps };

    /// <summary>Its number on the graphics card. Only while something draws.</summary>
    internal virtual unsafe uint Id
    {
        get
        {
            if (id != 0 && !isChanged) return id;
            fixed (byte* first = Pixels)
            {
                if (id == 0)
                {
                    id = Rlgl.LoadTexture(first, Width, Height, PixelFormat.UncompressedR8G8B8A8, 1);
                    SetParameters(id);
                }
                else Rlgl.UpdateTexture(id, 0, 0, Width, Height, PixelFormat.UncompressedR8G8B8A8, first);
            }
            int copies = 1;
            if (HasMipmaps) Rlgl.GenTextureMipmaps(id, Width, Height, PixelFormat.UncompressedR8G8B8A8, &copies);
            isChanged = false;
            return id;
        }
    }

    private protected void SetParameters(uint id)
    {
        int filter = Smooth ? Rlgl.TEXTURE_FILTER_LINEAR : Rlgl.TEXTURE_FILTER_NEAREST;
        int small = HasMipmaps ? Rlgl.TEXTURE_FILTER_MIP_LINEAR : filter,
            wrap = Repeat ? Rlgl.TEXTURE_WRAP_REPEAT : Rlgl.TEXTURE_WRAP_CLAMP;
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_MIN_FILTER, small);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_MAG_FILTER, filter);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_WRAP_S, wrap);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_WRAP_T, wrap);
    }

    ~Texture()
    {
        if (id != 0) Graphics.Discard(Rlgl.UnloadTexture, id);
    }
}

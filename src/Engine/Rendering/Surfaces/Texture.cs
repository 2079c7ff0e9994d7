using Raylib_cs;
using SkiaSharp;

namespace Engine.Rendering;

/// <summary>An RGBA8 texture, top row first. It is uploaded to the GPU when first drawn.</summary>
public class Texture : EngineObject
{
    byte[]? pixels;
    uint id;
    bool needsUpload, smooth = true, repeat;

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

    /// <summary>Whether filtering is bilinear; otherwise nearest neighbour.</summary>
    public bool Smooth
    {
        get => smooth;
        init => smooth = value;
    }

    /// <summary>Whether UVs wrap; otherwise they are clamped to the edge.</summary>
    public bool Repeat
    {
        get => repeat;
        init => repeat = value;
    }

    /// <summary>Whether mipmaps are generated, for textures that are often shown much smaller than they are.</summary>
    public bool HasMipmaps { get; init; }

    /// <summary>The most samples that are taken where the texture is seen at a slant; 1 switches anisotropic filtering off.</summary>
    public int Anisotropy { get; init; } = 1;

    /// <summary>A single white pixel, for untextured drawing.</summary>
    public static Texture White { get; } = new(1, 1, [255, 255, 255, 255], "White");

    /// <summary>Decodes a PNG, JPEG or WebP file.</summary>
    /// <exception cref="InvalidDataException">The data is damaged or in no supported format.</exception>
    public static unsafe Texture FromFile(ReadOnlySpan<byte> file, string name = "")
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data) ?? throw new InvalidDataException($"\"{name}\" is not an image in a supported format.");
        var info = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        byte[] rgba = new byte[info.BytesSize];
        fixed (byte* first = rgba)
        {
            if (codec.GetPixels(info, (nint)first) is not (SKCodecResult.Success or SKCodecResult.IncompleteInput))
                throw new InvalidDataException($"The image \"{name}\" is damaged.");
        }
        return new(info.Width, info.Height, rgba, name);
    }

    /// <summary>The pixel bytes, for reading or writing; call <see cref="Changed"/> after writing.</summary>
    public virtual Span<byte> Pixels => pixels ??= new byte[Width * Height * 4];

    public void Changed() => needsUpload = true;

    /// <summary>Encodes the texture as a JPEG file, at a quality from 0 to 100. Alpha is lost.</summary>
    public byte[] EncodeToJpeg(int quality)
    {
        using var image = SKImage.FromPixelCopy(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Unpremul), Pixels);
        using var file = image.Encode(SKEncodedImageFormat.Jpeg, quality);
        return file.ToArray();
    }

    internal override EngineObject MakeCopy() =>
        new Texture(Width, Height, Pixels.ToArray(), Name)
        {
            Smooth = Smooth,
            Repeat = Repeat,
            HasMipmaps = HasMipmaps,
            Anisotropy = Anisotropy,
        };

    /// <summary>The GPU handle, uploading the pixels if needed. Use it only while rendering.</summary>
    internal virtual unsafe uint Id
    {
        get
        {
            if (id != 0 && !needsUpload) return id;
            fixed (byte* first = Pixels)
            {
                if (id == 0)
                {
                    id = Rlgl.LoadTexture(first, Width, Height, PixelFormat.UncompressedR8G8B8A8, 1);
                    SetParameters(id);
                }
                else Rlgl.UpdateTexture(id, 0, 0, Width, Height, PixelFormat.UncompressedR8G8B8A8, first);
            }
            int mipmapCount = 1;
            if (HasMipmaps) Rlgl.GenTextureMipmaps(id, Width, Height, PixelFormat.UncompressedR8G8B8A8, &mipmapCount);
            needsUpload = false;
            return id;
        }
    }

    private protected void SetParameters(uint id)
    {
        int filter = Smooth ? Rlgl.TEXTURE_FILTER_LINEAR : Rlgl.TEXTURE_FILTER_NEAREST;
        int minFilter = HasMipmaps ? Rlgl.TEXTURE_FILTER_MIP_LINEAR : filter,
            wrap = Repeat ? Rlgl.TEXTURE_WRAP_REPEAT : Rlgl.TEXTURE_WRAP_CLAMP;
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_MIN_FILTER, minFilter);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_MAG_FILTER, filter);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_WRAP_S, wrap);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_WRAP_T, wrap);
        if (Anisotropy > 1) Rlgl.TextureParameters(id, Rlgl.TEXTURE_FILTER_ANISOTROPIC, Anisotropy);
    }

    ~Texture()
    {
        if (id != 0) Graphics.Discard(Rlgl.UnloadTexture, id);
    }
}

namespace Modules.General.Native;

/// <summary>A loader that makes textures outside the engine and hands them over as native handles; 0 is the null handle.</summary>
public interface ITextureLoader
{
    /// <summary>Both callbacks take the handle that <see cref="LoadTextureAsync"/> returned and the new texture's pointer.</summary>
    void Init(Action<nint, nint>? callbackLoad, Action<nint, nint>? callbackFail);

    TextureManager.TextureInfo GetInfo(string imagePath);
    nint LoadTexture(string imagePath, bool doMipMaps);
    nint LoadTextureAsync(string imagePath, bool doMipMaps);
    void ReleaseTexture(nint texturePointer);
    void Deinit();
}

/// <summary>The data types of native texture loading.</summary>
public static class TextureManager
{
    /// <summary>Whether an image file exists, and its size in pixels.</summary>
    public struct TextureInfo
    {
        public bool exist;
        public int width;
        public int height;
    }
}

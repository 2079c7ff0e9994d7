using Engine;

namespace Modules.General.Native;

/// <summary>The platform's native texture loader. This platform has none: the engine loads all textures.</summary>
public static class QvTextureManager
{
    /// <summary>Start-up hook. There is no loader to register.</summary>
    public static void RuntimeInitialize() { }

    /// <summary>Finds no image and returns null handles.</summary>
    public sealed class QvTextureLoader : ITextureLoader
    {
        static readonly PerWorld<Action<nint, nint>?> callbackTextureLoad = new(() => null);
        static readonly PerWorld<Action<nint, nint>?> callbackTextureFail = new(() => null);

        /// <summary>Native entry for a finished asynchronous load.</summary>
        public static void OnTextureLoad(nint textureID, nint newTexturePointer) =>
            callbackTextureLoad.Value?.Invoke(textureID, newTexturePointer);

        /// <summary>Native entry for a failed asynchronous load.</summary>
        public static void OnTextureFail(nint textureID, nint newTexturePointer) =>
            callbackTextureFail.Value?.Invoke(textureID, newTexturePointer);

        public void Init(Action<nint, nint>? callbackLoad, Action<nint, nint>? callbackFail)
        {
            callbackTextureLoad.Value = callbackLoad;
            callbackTextureFail.Value = callbackFail;
        }

        public TextureManager.TextureInfo GetInfo(string imagePath) => default;

        public nint LoadTexture(string imagePath, bool doMipMaps) => 0;

        public nint LoadTextureAsync(string imagePath, bool doMipMaps) => 0;

        public void ReleaseTexture(nint texturePointer) { }

        public void Deinit() => Init(null, null);
    }
}

/*
 * Measures the splash image while loading it: the texture's own size and a scaling mode from the
 * native library give SplashSize, which unloading leaves unchanged.
 */
using Engine;
using Engine.Rendering;
using Modules.General.Native;

namespace Modules.General.Utilities;

/// <summary>Loads the asset "Splash", and asks the native library how it is scaled.</summary>
public sealed class SplashHelperAndroid : ISplashHelper
{
    public const string GetMetaDataMethodName = "UtilitiesGetMetaDataInt";
    public const string SplashMetaDataKey = "splash-scaling-mode";

    const string AssetName = "Splash";

    public Vector2 SplashSize { get; private set; }

    public Texture? LoadSplash()
    {
        try
        {
            if (Assets.Load<Texture>(AssetName) is not { } texture) return null;
            int scalingMode = QvAndroidJavaSingletone<Utilities>.CallStatic<int>(GetMetaDataMethodName, SplashMetaDataKey);
            // On a 1000 by 2000 screen, a 2000 by 2000 texture becomes 1000 by 1000 in modes 0 and
            // 1, but keeps its size in mode 2.
            SplashSize = SplashHelperUtility.CalculateSplashSize(new(texture.Width, texture.Height), scalingMode);
            return texture;
        }
        catch (ContentException error)
        {
            // The game can start without it.
            Log.Error(error.Message);
            return null;
        }
    }

    public void UnloadSplash(Texture? texture)
    {
        // Null is what LoadSplash returns without an image, so its result can be passed here
        // unchecked.
        if (texture != null) Assets.Unload(texture);
    }
}

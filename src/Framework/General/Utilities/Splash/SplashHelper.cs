using Engine;
using Engine.Rendering;

namespace Modules.General.Utilities;

/// <summary>The picture that a start begins with.</summary>
public interface ISplashHelper
{
    /// <summary>In pixels of the screen; zero until the picture was loaded.</summary>
    Vector2 SplashSize { get; }

    /// <summary>None if this build has no such picture.</summary>
    Texture? LoadSplash();

    void UnloadSplash(Texture? texture);
}

public sealed class SplashHelper : ISplashHelper
{
    const string Picture = "Splash";

    public Vector2 SplashSize { get; private set; }

    public Texture? LoadSplash()
    {
        try
        {
            if (Assets.Load<Texture>(Picture) is not { } texture) return null;
            SplashSize = SplashHelperUtility.CalculateSplashSize(new(texture.Width, texture.Height),
                FrameworkSettings.Instance.splashScaling);
            return texture;
        }
        catch (ContentException error)
        {
            // A game can begin without it.
            Log.Error(error.Message);
            return null;
        }
    }

    public void UnloadSplash(Texture? texture)
    {
        if (texture != null) Assets.Unload(texture);
    }
}

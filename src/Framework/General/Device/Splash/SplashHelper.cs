using Engine.Rendering;

namespace Modules.General.Utilities;

/// <summary>The splash image, which the loader screen shows first.</summary>
public interface ISplashHelper
{
    /// <summary>In screen pixels; zero until the image was loaded.</summary>
    Vector2 SplashSize { get; }

    /// <summary>Null if this build has no readable splash image.</summary>
    Texture? LoadSplash();

    void UnloadSplash(Texture? texture);
}

/// <summary>Forwards to the platform's implementation.</summary>
public sealed class SplashHelper : ISplashHelper
{
    ISplashHelper? splashHelperImplementor;

    public Vector2 SplashSize => Implementor.SplashSize;

    ISplashHelper Implementor => splashHelperImplementor ??= new SplashHelperAndroid();

    public Texture? LoadSplash() => Implementor.LoadSplash();

    public void UnloadSplash(Texture? texture) => Implementor.UnloadSplash(texture);
}

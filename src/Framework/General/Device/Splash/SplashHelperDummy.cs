using Engine.Rendering;

namespace Modules.General.Utilities;

/// <summary>The implementation for platforms without splash support: every member throws.</summary>
public sealed class SplashHelperDummy : ISplashHelper
{
    public Vector2 SplashSize => throw new NotImplementedException();

    public Texture? LoadSplash() => throw new NotImplementedException();

    public void UnloadSplash(Texture? texture) => throw new NotImplementedException();
}

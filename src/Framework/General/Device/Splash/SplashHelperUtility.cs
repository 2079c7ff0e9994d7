using Engine.Rendering;

namespace Modules.General.Utilities;

public static class SplashHelperUtility
{
    /// <summary>The size in pixels at which an image is shown on this screen.</summary>
    /// <param name="splashType">0 makes it smaller where it doesn't fit, 1 makes it as large as fits, 2 fills the screen.</param>
    public static Vector2 CalculateSplashSize(Vector2 textureSize, int splashType = 0)
    {
        float widthRatio = textureSize.X / Screen.Width;
        float heightRatio = textureSize.Y / Screen.Height;
        return textureSize / splashType switch
        {
            0 => Math.Max(Math.Max(widthRatio, heightRatio), 1),
            1 => Math.Max(widthRatio, heightRatio),
            2 => Math.Min(widthRatio, heightRatio),
            _ => throw new NotImplementedException($"Splash type with value {splashType} not implemented!"),
        };
    }
}

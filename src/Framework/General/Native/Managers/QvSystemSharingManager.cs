using Engine.Rendering;

namespace Modules.General.Native;

/// <summary>The platform's share sheet. This platform has none, so nothing is shown.</summary>
public static class QvSystemSharingManager
{
    const int JpegQuality = 100;

    public static void Share(string text, string imagePath, string url) { }

    public static void Share(string text, Texture imageTexture, string url) =>
        Share(text, imageTexture.EncodeToJpeg(JpegQuality), imageTexture.Width, imageTexture.Height, url);

    public static void Share(string text, byte[] imageBytes, int widthImage, int heightImage, string url) { }
}

namespace Engine.Rendering;

/// <summary>Whether a camera keeps the depth of what it has drawn.</summary>
public enum DepthTextureMode { None, Depth }

/// <summary>
/// The depth of a camera's opaque things, for shaders: red runs from 0 at the near plane to 1 at the far one. It lives on the
/// graphics card only, with its rows in the order of the camera's target.
/// </summary>
sealed class DepthTexture(int width, int height) : Texture(width, height, null, "Depth")
{
    readonly Framebuffer buffer = new(width, height, hasColor: false);

    internal override uint Id => buffer.Depth;

    /// <summary>Copies the depth of a target of the same size, which stays the one that is drawn to.</summary>
    public void CopyFrom(Framebuffer target)
    {
        target.CopyDepthTo(buffer);
        target.Begin();
    }

    ~DepthTexture()
    {
        var unused = buffer;
        Graphics.Discard(_ => unused.Dispose(), unused.Id);
    }
}

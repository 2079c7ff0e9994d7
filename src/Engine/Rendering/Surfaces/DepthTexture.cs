namespace Engine.Rendering;

/// <summary>Whether a camera keeps a depth texture.</summary>
public enum DepthTextureMode { None, Depth }

/// <summary>
/// The depth of a camera's opaque geometry, for shaders: red runs from 0 at the near plane to 1 at the far plane. It exists only
/// on the GPU, with the row order of the camera's target.
/// </summary>
sealed class DepthTexture(int width, int height) : Texture(width, height, null, "Depth")
{
    readonly Framebuffer buffer = new(width, height, hasColor: false);

    internal override uint Id => buffer.Depth;

    /// <summary>Copies the depth of a target of the same size, and leaves that target bound.</summary>
    public void CopyFrom(Framebuffer target)
    {
        target.CopyDepthTo(buffer);
        target.Bind();
    }

    ~DepthTexture()
    {
        var unused = buffer;
        Graphics.Discard(_ => unused.Dispose(), unused.Id);
    }
}

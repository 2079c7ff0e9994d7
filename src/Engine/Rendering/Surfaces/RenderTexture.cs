namespace Engine.Rendering;

/// <summary>A texture that cameras and materials draw to.</summary>
public sealed class RenderTexture(int width, int height, string name = "") : Texture(width, height, null, name)
{
    DrawTarget? target;

    internal DrawTarget Drawing => target ??= new(Width, Height);

    internal override uint Id => Drawing.Color;
}

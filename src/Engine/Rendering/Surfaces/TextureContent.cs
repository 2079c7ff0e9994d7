/*
 * Registers a loader that decodes image files into textures and turns the decoder's
 * InvalidDataException into a ContentException that carries the file.
 */
namespace Engine.Rendering;

sealed class TextureContent : ContentModule
{
    public override void Register() => Assets.AddLoader(Read, ".png", ".jpg", ".webp");

    static Texture Read(ContentFile file)
    {
        try
        {
            return Texture.FromFile(file.ReadBytes(), file.Name);
        }
        catch (InvalidDataException error)
        {
            throw new ContentException(file, 0, error.Message);
        }
    }
}

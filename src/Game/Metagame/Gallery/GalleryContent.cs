/*
 * Registers the gallery screen and a factory for each of its smaller parts. GalleryTemplate and
 * GalleryTileTemplate load those parts' looks into roots made here.
 */
using Engine;
using Engine.Interface;
using Modules.UiKit;

namespace Metagame;

/// <summary>Registers the templates of the gallery, its tiles, pages and dots.</summary>
sealed class GalleryContent : ContentModule
{
    public const string Tile = Booth.Parts + "GalleryTile", Page = Booth.Parts + "GalleryPage", Dot = Booth.Parts + "GalleryDot";

    public override void Register()
    {
        UiItemTemplate.RegisterScreen<WardrobeScreen>(UiScreenType.Gallery, GalleryTemplate.Build);
        RegisterElement(Tile, GalleryTileTemplate.Build);
        // The lambda drops the grid that MakePage returns, as the factory expects no result.
        RegisterElement(Page, static root => GalleryTemplate.MakePage(root));
        RegisterElement(Dot, GalleryTemplate.MakeDot);
    }

    /// <summary>
    /// The builder runs inside the factory, not at registration.
    /// </summary>
    static void RegisterElement(string path, Action<RectTransform> build) => Assets.Register(path, () =>
    {
        var root = RectTransform.Make(Path.GetFileName(path));
        build(root);
        return root.SceneObject;
    });
}

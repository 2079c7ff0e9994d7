using Engine.Rendering;
using Modules.General.HelperClasses;

public static class ExtensionMethods
{
    /// <summary>Whether the link names anything, be it there or not.</summary>
    public static bool IsValid(this AssetLink link) => !string.IsNullOrEmpty(link.assetGUID);

    /// <summary>The linked picture; a whole texture counts as one.</summary>
    public static Sprite? GetSprite(this AssetLink link) => link.GetAsset() switch
    {
        Sprite sprite => sprite,
        Texture texture => new Sprite(texture),
        _ => null,
    };
}

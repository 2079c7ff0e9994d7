using Engine;
using Engine.Rendering;
using Modules.General.HelperClasses;

/// <summary>Pairs of a sprite and its replacement, loaded on first use.</summary>
public sealed class SpritesPool : Component
{
    [Authored] public List<SpriteItem> spritesForChange = [];

    [Authored]
    public sealed class SpriteItem
    {
        public AssetLink referenceSprite = new(), finalSprite = new();

        Texture? referenceTexture;

        /// <summary>The texture to replace; null if the link gives none.</summary>
        public Texture? GetReferenceTexture2D => referenceTexture ??= referenceSprite.GetAsset() switch
        {
            Texture texture => texture,
            Sprite sprite => sprite.Texture,
            _ => null,
        };

        public void Unload()
        {
            referenceTexture = null;
            referenceSprite.Unload();
            finalSprite.Unload();
        }

        public void Check()
        {
            Log.Info("REF: " + referenceSprite.ResourcePath);
            Log.Info("REF: " + finalSprite.ResourcePath);
        }
    }
}

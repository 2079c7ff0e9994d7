using Engine;
using Engine.Interface;

/// <summary>Swaps some of a screen's sprites for alternatives when the screen begins to show.</summary>
public sealed class RouletteSpritesController : Component
{
    [Authored] public SpritesPool SpritesPool = null!;

    /// <summary>The images to examine.</summary>
    [Authored] public List<Image> spritesToChange = [];

    /// <summary>Gives a screen's template a controller for these images, with a pool that has no alternatives yet.</summary>
    public static void AddTo(Component screen, IEnumerable<Image> images) => screen.AddComponent<RouletteSpritesController>(controller =>
    {
        controller.SpritesPool = screen.AddComponent<SpritesPool>();
        controller.spritesToChange = [.. images];
    });

    /// <summary>An image whose texture is a reference of the pool gets the final sprite of the first such item.</summary>
    public void ReplaceSprites()
    {
        foreach (var image in spritesToChange)
        {
            if (image.Sprite is not { } sprite) continue;
            if (SpritesPool.spritesForChange.Find(item => item.GetReferenceTexture2D == sprite.Texture) is { } match)
                image.Sprite = match.finalSprite.GetSprite();
        }
    }

    /// <summary>For developers: logs the paths of every pair.</summary>
    public void Check() => SpritesPool.spritesForChange.ForEach(static item => item.Check());

    protected override void OnDisabled() => SpritesPool.spritesForChange.ForEach(static item => item.Unload());
}

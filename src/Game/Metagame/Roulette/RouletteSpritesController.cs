using Engine;

/// <summary>Gives a screen other pictures when it begins to show.</summary>
public sealed class RouletteSpritesController : Component
{
    public void ReplaceSprites() { }
}

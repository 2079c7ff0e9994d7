using Engine;
using Engine.Animation;

namespace Modules.UiKit;

/// <summary>Chooses the skin and the animation of the shop's character.</summary>
public class ShopCharacterInitializer : Component
{
    [Authored] public Skeleton animation = null!;

    /// <summary>A null or empty name leaves what the template has.</summary>
    public void Initialize(string? skinName, string? animationName)
    {
        if (!string.IsNullOrEmpty(skinName)) animation.SetSkin(skinName);
        if (!string.IsNullOrEmpty(animationName)) animation.Set(animationName, loops: true);
    }
}

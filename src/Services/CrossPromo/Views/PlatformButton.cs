using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Modules.CrossPromo;

/// <summary>Gives a button's image the badge of the build's store, in its natural size.</summary>
public sealed class PlatformButton : Component
{
    [Authored] public Sprite? iosSprite, androidSprite;

    protected override void OnCreated()
    {
        var image = GetComponent<Image>()!;
        image.Sprite = androidSprite;
        image.SetNativeSize();
    }
}

using Engine;
using Engine.Interface;

namespace Modules.UiKit;

/// <summary>Registers the template of a flying coin.</summary>
sealed class WidgetsContent : ContentModule
{
    public override void Register() => Assets.Register(Widgets.Coin, static () =>
    {
        var coin = RectTransform.Make("Coin");
        coin.AddComponent<Image>(image => image.IsHitTestable = false);
        return coin.SceneObject;
    });
}

using Art.Controls;
using Engine;
using Engine.Interface;

/// <summary>The templates of the game's own interface.</summary>
sealed class InterfaceContent : ContentModule
{
    public override void Register() => Assets.Register("Interface/Overlay", () =>
    {
        var canvas = Canvas.Make("Overlay");
        var image = Kit.Group(canvas.Transform, "Image").Fill().AddComponent<Image>(cover => cover.Bleeds = true);
        canvas.SceneObject.AddComponent<UIOverlayColorized>(overlay => overlay.ownImage = image);
        return canvas.SceneObject;
    });
}

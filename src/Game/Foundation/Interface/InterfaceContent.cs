/*
 * Registers, under their asset paths, the functions that build the overlay and the message boxes.
 * Register only hands over the methods and builds nothing itself. Code that loads a box must use
 * the same path, with the Boxes prefix in front of the name.
 */
using Art.Controls;
using Engine;
using Engine.Interface;

namespace Foundation;

/// <summary>The templates of the game's own interface.</summary>
sealed class InterfaceContent : ContentModule
{
    public const string Boxes = "MessageBoxes/";

    public override void Register()
    {
        Assets.Register("Interface/Overlay", MakeOverlay);
        Assets.Register(Boxes + "RewardForReturn", RewardForReturnTemplate.Make);
        Assets.Register(Boxes + "SkipSublevel", QuestionTemplates.MakeSkip);
        Assets.Register(Boxes + "TwoButtons", QuestionTemplates.MakeTwoButtons);
        Assets.Register(Boxes + "Collection", QuestionTemplates.MakeCollection);
        Assets.Register(Boxes + "FirstCartoon", CartoonTemplate.MakeFirst);
        Assets.Register(Boxes + "SecondCartoon", CartoonTemplate.MakeSecond);
    }

    static SceneObject MakeOverlay()
    {
        var canvas = Canvas.Make("Overlay");
        var image = Kit.Group(canvas.Transform, "Image").Fill().AddComponent<Image>(created => created.Bleeds = true);
        // The component needs a reference to the image, which sits on a child of the canvas and
        // not on the component's own object.
        canvas.SceneObject.AddComponent<UIOverlayColorized>(overlay => overlay.ownImage = image);
        return canvas.SceneObject;
    }
}

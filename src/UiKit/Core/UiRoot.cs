using Engine;
using Engine.Interface;

namespace Modules.UiKit;

/// <summary>Builds the template of the UI root: the managers with their screens and popups, and the full-screen cover.</summary>
public static class UiRoot
{
    public const string Template = "Services/UiManager";

    /// <summary>The sorting orders of screens, of popups, and of the fade that covers both.</summary>
    public const int ScreenOrder = 100, PopupOrder = 1000, CoverOrder = 9000;

    /// <param name="screens">Screen templates beyond those registered as assets.</param>
    /// <param name="popups">Popup templates beyond those registered as assets.</param>
    public static UiManager Make(IEnumerable<UiScreen> screens, IEnumerable<UiPopup> popups) => Engine.Template.Make("UiManager", root =>
    {
        var screenManager = AddManager<UiScreenManager, UiScreen>("Screens", ScreenOrder);
        foreach (var screen in screens) screenManager.ItemsPrefabs.Add(screen.ItemType, screen);
        var popupManager = AddManager<UiPopupManager, UiPopup>("Popups", PopupOrder);
        foreach (var popup in popups) popupManager.ItemsPrefabs.Add(popup.ItemType, popup);
        root.AddComponent<UiManager>(manager => manager.SetUp(null, screenManager, popupManager, MakeCover(root.Transform)));

        TManager AddManager<TManager, TItem>(string name, int order) where TManager : UiBaseManager<TItem>, new() where TItem : Component
        {
            var holder = new SceneObject(name, root.Transform);
            var shown = new SceneObject("Active", holder.Transform).Transform;
            var hidden = new SceneObject("Used", holder.Transform).Transform;
            return holder.AddComponent<TManager>(manager => manager.SetUp(shown, hidden, order));
        }
    }).GetComponent<UiManager>()!;

    static TweenTransitionView MakeCover(Transform root)
    {
        var canvas = Canvas.Make("Cover", CoverOrder, root);
        var image = RectTransform.Make("Image", canvas.Transform).AddComponent<Image>(cover =>
        {
            cover.Rect.Fill();
            cover.Color = Color.Black.WithAlpha(0);
            cover.IsHitTestable = false;
            cover.Bleeds = true;
        });
        return canvas.SceneObject.AddComponent<TweenTransitionView>(view => view.image = image);
    }
}

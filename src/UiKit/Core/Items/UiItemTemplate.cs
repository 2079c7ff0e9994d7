using Engine;
using Engine.Interface;

namespace Modules.UiKit;

/// <summary>Starts the template of a screen or popup: a canvas of its own with a group, and the item on it.</summary>
public static class UiItemTemplate
{
    public static T Screen<T>(string type, Action<T> build) where T : UiScreen, new() => Make<T>(type, screen =>
    {
        screen.ItemType = type;
        build(screen);
    });

    public static T Popup<T>(string type, Action<T> build) where T : UiPopup, new() => Make<T>(type, popup =>
    {
        popup.ItemType = type;
        build(popup);
    });

    static T Make<T>(string name, Action<T> build) where T : Component, new() => Template.Make(() =>
    {
        var canvas = Canvas.Make(name);
        canvas.SceneObject.AddComponent<CanvasGroup>();
        canvas.SceneObject.AddComponent(build);
        return canvas.SceneObject;
    }).GetComponent<T>()!;
}

using Art.Controls;
using Engine;
using Engine.Interface;

namespace Modules.UiKit;

/// <summary>
/// Builds the template of a screen or popup: a canvas with a canvas group and the item. Registered as an asset below
/// <see cref="Screens"/> or <see cref="Popups"/>, it is found by its type. Buttons without a sound get a default one.
/// </summary>
public static class UiItemTemplate
{
    public const string Screens = "Screens/", Popups = "Popups/";

    /// <summary>The height in canvas units from which a button gets the sound of a main button.</summary>
    const float MainButtonHeight = 100;

    /// <summary>Registers the template of a screen. <paramref name="build"/> runs once, when the screen is first needed.</summary>
    public static void RegisterScreen<T>(string type, Action<T> build) where T : UiScreen, new() =>
        Assets.Register(Screens + type, () => Screen(type, build).SceneObject);

    /// <summary>Registers the template of a popup that brings its own backdrop and transition.</summary>
    public static void RegisterPopup<T>(string type, Action<T> build) where T : UiPopup, new() =>
        Assets.Register(Popups + type, () => Popup(type, build).SceneObject);

    /// <summary>Registers the template of a popup in a titled window. Width and height are in canvas units.</summary>
    public static void RegisterWindow<T>(string type, string title, float width, float height, bool hasClose, Action<T, Window> build)
        where T : UiPopup, new() => Assets.Register(Popups + type, () => Window(type, title, width, height, hasClose, build).SceneObject);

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

    /// <summary>A popup with a window that pops up over the dimmed game.</summary>
    public static T Window<T>(string type, string title, float width, float height, bool hasClose, Action<T, Window> build)
        where T : UiPopup, new() => Popup<T>(type, popup =>
    {
        var dim = Kit.Dim(popup.Transform);
        var window = Kit.Window(Kit.DesignFrame(popup.Transform), title, width, height, hasClose: hasClose);
        AddPop(popup, window.Rect, dim);
        AddSound(popup, "WindowOpen", UiSoundTriggerType.OnEnable);
        if (window.CloseButton != null) MarkAsClose(window.CloseButton);
        build(popup, window);
    });

    /// <summary>Adds a <see cref="PopTransition"/>.</summary>
    public static void AddPop(UiPopup popup, RectTransform window, Graphic dim)
    {
        popup.AddComponent<PopTransition>(pop =>
        {
            pop.window = window;
            pop.dim = dim;
        });
    }

    /// <summary>Makes a button the one that closes its screen or popup: it gets the closing sound, and Escape clicks it.</summary>
    public static void MarkAsClose(Button button)
    {
        AddSound(button, "CloseButton");
        button.AddComponent<EscapeButton>();
    }

    public static void AddSound(Component owner, string preset, UiSoundTriggerType trigger = UiSoundTriggerType.OnClick) =>
        owner.AddComponent<UiSoundPlayer>(player =>
        {
            player.uiType = UiSoundPlayer.UiType.Preset;
            player.presetId = preset;
            player.trigger = trigger;
        });

    static T Make<T>(string name, Action<T> build) where T : Component, new() => Template.Make(() =>
    {
        var canvas = Canvas.Make(name);
        canvas.SceneObject.AddComponent<CanvasGroup>();
        canvas.SceneObject.AddComponent(build);
        foreach (var button in canvas.GetComponentsInChildren<Button>(includeInactive: true))
            if (button.GetComponent<UiSoundPlayer>() == null)
                AddSound(button, button.Rect.Height >= MainButtonHeight ? "MainButton" : UiSoundSettings.DefaultButton);
        return canvas.SceneObject;
    }).GetComponent<T>()!;
}

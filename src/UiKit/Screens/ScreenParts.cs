using Art.Controls;
using Engine;
using Engine.Interface;

namespace Modules.UiKit;

/// <summary>What the templates of the kit's main menu and in-game screen have in common.</summary>
static class ScreenParts
{
    /// <summary>Lets the screen fade in and out, and shades its upper edge. Returns the settings button there.</summary>
    public static Button AddTopBar(UiScreen screen)
    {
        screen.GetComponent<CanvasGroup>()!.Alpha = 0;
        screen.AddComponent<CrossFadeTransitions>();
        TopBar.AddShade(screen.Transform);
        return TopBar.AddButton(screen.Transform, "settings");
    }

    /// <summary>A row of empty key slots, centred so far below the upper edge. Returns the keys that fill them, inactive.</summary>
    public static SceneObject[] AddKeys(Transform screen, float top)
    {
        Kit.KeyBar(screen, out var keys).At(Anchors.Top, 0, -top);
        return [.. keys.Select(static key => key.SceneObject)];
    }
}

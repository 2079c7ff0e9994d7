using Art;
using Art.Controls;
using Engine;
using Engine.Interface;

namespace Modules.UiKit;

/// <summary>What the templates of the kit's main menu and in-game screen have in common.</summary>
static class ScreenParts
{
    const int KeySlots = 3;
    const float KeySize = 46, KeysHeight = 60, KeysPadding = 12;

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
        var bar = Kit.Panel(screen, Surfaces.CounterBack, KeySlots * KeySize + 2 * KeysPadding, KeysHeight, "Keys");
        bar.Rect.At(Anchors.Top, 0, -top);
        bar.IsHitTestable = false;
        var keys = new SceneObject[KeySlots];
        for (int i = 0; i < KeySlots; i++)
        {
            var slot = Kit.Icon(bar.Transform, "key", KeySize);
            slot.Color = Palette.Ink.Fade(.45f);
            slot.Rect.At(Anchors.Center, (i - (KeySlots - 1) / 2f) * KeySize, 0);
            keys[i] = Kit.Icon(slot.Transform, "key", KeySize).SceneObject;
            keys[i].SetActive(false);
        }
        return keys;
    }
}

using Art;
using Art.Controls;
using Art.Events;
using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The small parts that the layouts of the events have in common.</summary>
public static class Fittings
{
    /// <summary>The middle of the row at the top, in which purses and corner buttons stand.</summary>
    public const float TopRow = -54;

    public const float VeilAlpha = .66f;

    /// <summary>Calms what lies behind the controls at the upper or the lower edge.</summary>
    public static RectTransform Shade(Transform screen, Vector2 edge, float height, float strength = .4f)
    {
        var shade = Kit.Backdrop(screen, paint =>
            paint.Box(paint.Area.Widen(2), 0, Palette.Night.Fade(strength * edge.Y), Palette.Night.Fade(strength * (1 - edge.Y))));
        shade.IsHitTestable = false;
        return shade.Rect.Along(edge, height);
    }

    /// <summary>Makes it a strip along the upper or the lower edge of its parent.</summary>
    public static RectTransform Along(this RectTransform it, Vector2 edge, float height)
    {
        it.Anchor(edge with { X = 0 }, edge with { X = 1 }, edge).SizeDelta = new(0, height);
        it.AnchoredPosition = default;
        return it;
    }

    /// <summary>A sheet of a fixed size in the room between two bars, which shrinks where that is too low.</summary>
    public static RectTransform Between(Transform screen, string name, Vector2 size, float above, float below)
    {
        var room = Kit.Group(screen, $"{name} Room").Fill(0, above, 0, below);
        var sheet = Kit.Group(room, name, size.X, size.Y);
        room.AddComponent<ScaleToFit>(fit => fit.Content = sheet);
        return sheet;
    }

    /// <summary>A ground that lets touches through.</summary>
    public static RectTransform Plate(Transform? parent, Action<Painter> look, float width, float height, string name)
    {
        var plate = Kit.Panel(parent, look, width, height, name);
        plate.IsHitTestable = false;
        return plate.Rect;
    }

    /// <summary>A button without a look of its own, over the whole of its parent.</summary>
    public static Button TouchArea(Transform parent, string name)
    {
        var area = Kit.Filling(parent, name);
        area.AddComponent<Image>(image => image.Color = Color.Clear);
        return area.AddComponent<Button>();
    }

    /// <summary>A veil over the whole screen for lessons; it is off, and its alpha goes up to <see cref="VeilAlpha"/>.</summary>
    public static Image Veil(Transform screen)
    {
        var veil = Kit.Filling(Layering.Sheet(screen, "Fade", Layering.Fade), "Veil")
            .AddComponent<Image>(image =>
            {
                image.Color = Palette.Night.WithAlpha(0);
                image.Bleeds = true;
            });
        veil.SceneObject.SetActive(false);
        return veil;
    }

    /// <summary>A hand whose finger taps the middle of its rectangle. "ResetTimer" sends it away for some seconds.</summary>
    public static RectTransform Finger(Transform parent)
    {
        var at = Kit.Group(parent, "Finger");
        Kit.Icon(at, "hand", 104).Rect.At(Anchors.Center, 24, -40).Name = "Hand";
        at.SceneObject.AddEventAnimator("Finger");
        return at;
    }

    /// <summary>What stands in the place of a video's button until there is a video again.</summary>
    public static Label Cooldown(Transform parent, float width, float height)
    {
        var at = Plate(parent, static paint => Bevel.Draw(paint, paint.Area, 24, Tone.Stone), width, height, "Cooldown");
        var time = Kit.Text(at, "", TextStyles.Count.At(height * .42f));
        time.Rect.Fill(height * .6f, 0, 10, 9);
        Kit.Icon(at, "stopwatch", height * .5f).Rect.At(Anchors.Left, height * .33f, 5);
        return time;
    }

    /// <summary>The plate on which a label stands.</summary>
    public static RectTransform Holder(this Label label) => (RectTransform)label.Transform.Parent!;

    /// <summary>The top of a solid button, which sinks when it is pressed.</summary>
    public static RectTransform Face(this Button button) => button.GetComponent<BlockFace>()!.Top!;

    public static Label Caption(this Button button) => button.GetComponent<ButtonFeedback>()!.Label!;
}

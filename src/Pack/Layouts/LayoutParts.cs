using Art;
using Art.Controls;
using Art.Events;
using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The elements that several of the pack's screens share. Sizes and positions are in canvas units.</summary>
public static class LayoutParts
{
    /// <summary>The alpha that a <see cref="TutorialDimmer"/> fades to.</summary>
    public const float DimmerAlpha = .66f;

    /// <summary>A dark gradient along the top or bottom edge, which gives the controls there contrast.</summary>
    public static RectTransform EdgeGradient(Transform screen, Vector2 edge, float height, float alpha = .4f)
    {
        const float Overdraw = 2;
        var gradient = Kit.Backdrop(screen, paint =>
            paint.Box(paint.Area.Widen(Overdraw), 0, Palette.Night.Fade(alpha * edge.Y), Palette.Night.Fade(alpha * (1 - edge.Y))));
        gradient.IsHitTestable = false;
        return gradient.Rect.StretchAlong(edge, height);
    }

    /// <summary>An invisible button that fills its parent.</summary>
    public static Button InvisibleButton(Transform parent, string name) => Kit.Filling(parent, name).AddHitArea().AddComponent<Button>();

    /// <summary>A dimmer over the whole window. It starts inactive and transparent.</summary>
    public static Image TutorialDimmer(Transform screen)
    {
        var dimmer = Kit.Filling(SortingOrders.AddCanvas(screen, "Fade", SortingOrders.Dimmer), "Veil").AddComponent<Image>(image =>
        {
            image.Color = Palette.Night.WithAlpha(0);
            image.Bleeds = true;
        });
        dimmer.SceneObject.SetActive(false);
        return dimmer;
    }

    /// <summary>A hand that taps the centre of the returned rectangle. The trigger "ResetTimer" hides it for a few seconds.</summary>
    public static RectTransform TutorialHand(Transform parent)
    {
        const float Size = 104, X = 24, Y = -40;
        var fingertip = Kit.Group(parent, "Finger");
        Kit.Icon(fingertip, "hand", Size).Rect.At(Anchors.Center, X, Y).Name = "Hand";
        fingertip.SceneObject.AddEventAnimator("Finger");
        return fingertip;
    }

    /// <summary>The countdown that replaces a video button during its cooldown. Position it through its parent.</summary>
    public static Label CooldownLabel(Transform parent, float width, float height)
    {
        const float Radius = 24, TextRight = 10, TextBottom = 9, IconY = 5;
        // As shares of the height.
        const float FontShare = .42f, TextLeft = .6f, IconSize = .5f, IconX = .33f;
        var panel = Booth.Painted(parent, "Cooldown", static paint => Bevel.Draw(paint, paint.Area, Radius, Tone.Stone), width, height);
        var time = Kit.Text(panel, "", TextStyles.Count.At(height * FontShare));
        time.Rect.Fill(height * TextLeft, 0, TextRight, TextBottom);
        Kit.Icon(panel, "stopwatch", height * IconSize).Rect.At(Anchors.Left, height * IconX, IconY);
        return time;
    }
}

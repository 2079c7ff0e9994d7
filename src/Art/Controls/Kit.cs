using Engine;
using Engine.Interface;

namespace Art.Controls;

/// <summary>
/// Factory methods for the game's controls. Each creates one under a parent, centred and at its default size; position it through
/// its Rect: <c>Kit.RoundButton(bar, "home").Rect.At(Anchors.TopLeft, 52, -54)</c>. All may be used in templates.
/// </summary>
public static partial class Kit
{
    /// <summary>Creates an empty container.</summary>
    public static RectTransform Group(Transform? parent, string name, float width = 0, float height = 0)
    {
        var made = RectTransform.Make(name, parent);
        made.SizeDelta = new(width, height);
        return made;
    }

    /// <summary>Creates a container that fills its parent, inset by a margin.</summary>
    public static RectTransform Filling(Transform parent, string name, float margin = 0) => Group(parent, name).Fill(margin);

    public static Label Text(Transform parent, string text, TextStyle style, float width = 300, float height = 0)
    {
        var at = Group(parent, "Text", width, height > 0 ? height : style.Size * style.LineHeight);
        return at.AddComponent<Label>(label =>
        {
            label.Text = text;
            label.Style = style;
            label.IsHitTestable = false;
        });
    }

    /// <summary>Creates a wrapping label for body text on a plain background.</summary>
    public static Label Paragraph(Transform parent, string text, float width, float height, float size = FontSizes.Small)
    {
        var label = Text(parent, text, TextStyles.Body.At(size), width, height);
        label.Wraps = true;
        return label;
    }

    /// <summary>Creates the image of an icon. It is no raycast target.</summary>
    /// <param name="parent">The parent transform.</param>
    /// <param name="name">The icon's file name, without extension.</param>
    /// <param name="height">The height in canvas units; the width keeps the aspect ratio.</param>
    public static Image Icon(Transform parent, string name, float height)
    {
        var size = IconAtlas.SizeOf(name);
        return Make<Image>(parent, name, height * size.X / size.Y, height, image =>
        {
            image.Icon = name;
            image.IsHitTestable = false;
        });
    }

    /// <summary>Creates an image for a sprite of any shape, which it fits into its rectangle. It is no raycast target.</summary>
    public static Image Picture(Transform parent, string name, float width = 0, float height = 0) =>
        Make<Image>(parent, name, width, height, image =>
        {
            image.PreservesAspect = true;
            image.IsHitTestable = false;
        });

    /// <summary>Rays that turn slowly behind a reward.</summary>
    public static Image Rays(Transform parent, float size = 860)
    {
        var rays = Icon(parent, "rays", size).Spins(degreesPerSecond: 9);
        rays.IgnoresScreenClip = true;
        return rays;
    }

    /// <summary>Creates a background panel in one of the styles of <see cref="Surfaces"/>.</summary>
    public static Surface Panel(Transform? parent, Action<Painter> paint, float width = 0, float height = 0, string name = "Ground") =>
        Group(parent, name, width, height).AddComponent<Surface>(surface => surface.PaintCallback = paint);

    /// <summary>Creates a 720x1280 <see cref="DesignFrame"/>, which fits every screen.</summary>
    public static RectTransform DesignFrame(Transform parent)
    {
        var made = Group(parent, "Stage", Canvas.Width, Controls.DesignFrame.Height);
        made.AddComponent<Controls.DesignFrame>();
        return made;
    }

    /// <summary>Creates a background that extends to the window's edges wherever it touches the screen's.</summary>
    public static Surface Backdrop(Transform parent, Action<Painter> paint)
    {
        var made = Panel(parent, paint, name: "Backdrop");
        made.Bleeds = true;
        made.Rect.Fill();
        return made;
    }

    /// <summary>
    /// Creates a dimmer that darkens and blurs everything behind it, and blocks pointers that miss the window in front.
    /// </summary>
    public static Surface Dim(Transform parent)
    {
        var dim = Backdrop(parent, Surfaces.Dim);
        dim.AddComponent<BackgroundBlur>();
        return dim;
    }

    static T Make<T>(Transform? parent, string name, float width, float height, Action<T>? prepare = null) where T : Component, new() =>
        Group(parent, name, width, height).AddComponent(prepare);
}

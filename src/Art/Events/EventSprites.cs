using Art.Controls;
using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Art.Events;

/// <summary>
/// The sprites in "content/Events". Unlike icons they are rasterized on demand, so they add nothing to start-up. Items that can
/// be claimed or passed have a greyed variant whose name ends with "-spent".
/// </summary>
public static class EventSprites
{
    public static Sprite Of(string name) => Assets.Load<Sprite>(IconAtlas.Has(name) ? $"icons/{name}" : $"Events/{name}")!;

    /// <summary>The greyed variant of a sprite; null if it has no such variant.</summary>
    public static Sprite? Spent(string name) => Assets.Load<Sprite>($"Events/{name}-spent");

    /// <summary>Adds an image of a sprite at its native size.</summary>
    public static Image Add(Transform parent, string name, string? objectName = null) =>
        Kit.Group(parent, objectName ?? name).AddComponent<Image>(image =>
        {
            image.Sprite = Of(name);
            image.IsHitTestable = false;
            image.SetNativeSize();
        });

    /// <summary>Adds an image for any sprite, which keeps its size on screen when it is set to the sprite's native size.</summary>
    public static Image Slot(Transform parent, float size, string? name = null, string objectName = "Icon")
    {
        var frame = Kit.Group(parent, objectName, size, size);
        var image = Kit.Picture(frame, "Picture", size, size);
        image.Sprite = name == null ? null : Of(name);
        frame.AddComponent<ScaleToFit>(fit => fit.Content = image.Rect);
        return image;
    }

    /// <summary>The rectangle that positions a <see cref="Slot"/>.</summary>
    public static RectTransform Frame(this Image slot) => (RectTransform)slot.Transform.Parent!;
}

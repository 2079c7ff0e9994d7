/*
 * Turns a property name into a delegate that writes animated values to a transform or one of its
 * components. The transform's own properties are tried first, then the private overload is asked
 * about the components in turn. A relative setter captures the starting value once, when it is
 * made, so repeated calls don't accumulate.
 */
using Engine.Interface;
using Engine.Rendering;

namespace Engine.Animation;

/// <summary>
/// The animatable properties of plain objects. To add one, add its setter here and its rest value in <see cref="Channel"/>.
/// </summary>
static class ObjectProperties
{
    /// <summary>A setter relative to the property's current value; null if the object has no such property.</summary>
    public static Action<Vector3>? Setter(Transform target, string property)
    {
        switch (property)
        {
            case "":
                var angles = target.LocalAngles;
                return value => target.LocalAngles = angles + value;
            // Must precede the plain "at" case, which would match rectangles too. Z is ignored.
            case "at" when target is RectTransform rectangle:
                var anchored = rectangle.AnchoredPosition;
                return value => rectangle.AnchoredPosition = anchored + new Vector2(value.X, value.Y);
            case "at":
                var position = target.LocalPosition;
                return value => target.LocalPosition = position + value;
            case "scale":
                var scale = target.LocalScale;
                return value => target.LocalScale = scale * value;
            case "active": return value => target.SceneObject.SetActive(value.X >= .5f);
        }
        // The first component in list order that knows the property wins; later ones stay
        // untouched.
        foreach (var component in target.SceneObject.Components) if (Setter(component, property) is { } set) return set;
        return null;
    }

    static Action<Vector3>? Setter(Component component, string property)
    {
        switch (property, component)
        {
            // Written as given, unlike a graphic's alpha below, where a starting .8 and a value of
            // .5 give .4.
            case ("alpha", CanvasGroup group): return value => group.Alpha = value.X;
            case ("fill", Image image): return value => image.Fill = value.X;
            case ("alpha", Graphic graphic):
                float alpha = graphic.Alpha;
                return value => graphic.Alpha = alpha * value.X;
            case ("color", Graphic graphic):
                var paint = graphic.Color.Rgb;
                // The alpha is read at each call, so a color animation keeps what an alpha
                // animation has written meanwhile.
                return value => graphic.Color = new(paint * value, graphic.Alpha);
            case ("alpha", SpriteRenderer sprite):
                float opacity = sprite.Color.A;
                return value => sprite.Color = sprite.Color.WithAlpha(opacity * value.X);
            case ("color", SpriteRenderer sprite):
                var tint = sprite.Color.Rgb;
                return value => sprite.Color = new(tint * value, sprite.Color.A);
            case ("color", MeshRenderer { Material: not null } mesh):
                var color = mesh.Material.Color.Rgb;
                return value => mesh.OwnMaterial.Color = new(color * value, mesh.OwnMaterial.Color.A);
            default: return null;
        }
    }
}

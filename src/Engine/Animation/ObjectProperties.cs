using Engine.Interface;
using Engine.Rendering;

namespace Engine.Animation;

/// <summary>What clips can move of a plain object. To add a property, name it here and its rest in <see cref="Channel"/>.</summary>
static class ObjectProperties
{
    /// <summary>Sets a property relative to how it is now; none if the object has no such one.</summary>
    public static Action<Vector3>? Setter(Transform part, string property)
    {
        switch (property)
        {
            case "":
                var angles = part.LocalAngles;
                return value => part.LocalAngles = angles + value;
            case "at" when part is RectTransform rectangle:
                var anchored = rectangle.AnchoredPosition;
                return value => rectangle.AnchoredPosition = anchored + new Vector2(value.X, value.Y);
            case "at":
                var place = part.LocalPosition;
                return value => part.LocalPosition = place + value;
            case "scale":
                var scale = part.LocalScale;
                return value => part.LocalScale = scale * value;
            case "active": return value => part.SceneObject.SetActive(value.X >= .5f);
        }
        foreach (var component in part.SceneObject.Components) if (Setter(component, property) is { } set) return set;
        return null;
    }

    static Action<Vector3>? Setter(Component component, string property)
    {
        switch (property, component)
        {
            case ("alpha", CanvasGroup group): return value => group.Alpha = value.X;
            case ("fill", Image image): return value => image.Fill = value.X;
            case ("alpha", Graphic graphic):
                float alpha = graphic.Alpha;
                return value => graphic.Alpha = alpha * value.X;
            case ("color", Graphic graphic):
                var paint = graphic.Color.Rgb;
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

using System.Reflection;
using Engine;
using Engine.Rendering;

namespace Gameplay.Construction;

/// <summary>Small helpers around the plane that levels lie in.</summary>
public static partial class ConstructionUtils
{
    /// <summary>Where a screen point lies in the level; none where the camera looks past it.</summary>
    public static Vector2? MouseToWorld(Vector2 mousePosition) =>
        MeetPlane(HostRoom.Camera?.ScreenToRay(mousePosition));

    /// <summary>The same for a point given in shares of the screen.</summary>
    public static Vector2? ViewportToWorld(Vector2 viewPosition) =>
        MeetPlane(HostRoom.Camera?.ViewportToRay(viewPosition));

    /// <summary>
    /// Where something before the level has to be so that it appears over its own x and y, though the camera looks down on
    /// it.
    /// </summary>
    public static Vector3 StraightenForCamera(Vector3 place)
    {
        if (place.Z == 0 || HostRoom.Camera?.Lens is not { } lens) return place;
        return place with { Y = place.Y - lens.RiseAt(place.Z) };
    }

    /// <summary>Degrees, from -180 to 180.</summary>
    public static float AngleToHorinzont(Vector2 vec) => MathF.Atan2(vec.Y, vec.X) * Euler.ToDegrees;

    public static float AngleToHorinzont(Vector2 fromPoint, Vector2 toPoint) => AngleToHorinzont(toPoint - fromPoint);

    /// <summary>The height of a straight line at x. With the range checked it ends where the line does.</summary>
    public static float? GetMovingPathY(
        float moveLineFromX, float moveLineFromY, float moveLineToX, float moveLineToY, float pathX, bool checkRange)
    {
        if (checkRange && (pathX < MathF.Min(moveLineFromX, moveLineToX) || pathX > MathF.Max(moveLineFromX, moveLineToX))) return null;
        float width = moveLineToX - moveLineFromX;
        return width == 0 ? moveLineFromY : (moveLineToY - moveLineFromY) * (pathX - moveLineFromX) / width + moveLineFromY;
    }

    /// <summary>A short effect that ends by itself. The seconds are real ones.</summary>
    public static void SpawnFX(SceneObject? template, int layer, Vector3 position, float scale, float lifeTime)
    {
        if (template == null) return;
        var effect = EngineObject.Instantiate(template, position, Quaternion.Identity);
        effect.Layer = layer;
        effect.Transform.LocalScale = new(scale);
        PlayEffect(effect);
        TimerComponent.Create(effect, lifeTime, () => EngineObject.Destroy(effect));
    }

    /// <summary>Where a value lies between two others: 0 at the smaller, 1 at the larger, not clamped.</summary>
    public static float GetInterpoationCoeff(float valueA, float valueB, float currentValue) =>
        (currentValue - MathF.Min(valueA, valueB)) / MathF.Abs(valueB - valueA);

    /// <summary>
    /// Copies the public fields and writable properties of a component, except its name, to the component of exactly that type
    /// on another object, which is added if it is missing.
    /// </summary>
    public static T CopyComponent<T>(T original, SceneObject destination) where T : Component
    {
        const BindingFlags Public = BindingFlags.Instance | BindingFlags.Public;
        var type = original.GetType();
        var copy = (T)(destination.Components.FirstOrDefault(part => part.GetType() == type) ?? destination.AddComponent(type));
        foreach (var field in type.GetFields(Public)) field.SetValue(copy, field.GetValue(original));
        foreach (var property in type.GetProperties(Public))
        {
            bool isCopied = property is { CanRead: true, SetMethod.IsPublic: true, Name: not nameof(EngineObject.Name) };
            if (isCopied && property.GetIndexParameters().Length == 0) property.SetValue(copy, property.GetValue(original));
        }
        return copy;
    }

    /// <summary>Activates an effect and starts its first particle system, also one that doesn't play by itself.</summary>
    internal static void PlayEffect(SceneObject effect)
    {
        effect.SetActive(true);
        effect.GetComponentInChildren<Particles>()?.Play();
    }

    static Vector2? MeetPlane(Ray? ray)
    {
        if (ray is not { } line || line.Direction.Z == 0) return null;
        float distance = -line.Origin.Z / line.Direction.Z;
        if (distance < 0) return null;
        var point = line.At(distance);
        return new(point.X, point.Y);
    }
}

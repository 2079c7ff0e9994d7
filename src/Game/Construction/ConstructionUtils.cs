using System.Reflection;
using Engine;
using Engine.Rendering;

namespace Gameplay.Construction;

/// <summary>Geometry and effect helpers for the plane z = 0, in which levels lie.</summary>
public static partial class ConstructionUtils
{
    /// <summary>The point of the level's plane under a screen pixel; null without a camera, or if its ray misses the plane.</summary>
    public static Vector2? MouseToWorld(Vector2 mousePosition) =>
        IntersectPlane(HostRoom.Camera?.ScreenToRay(mousePosition));

    /// <summary>The same for a viewport point, from 0 to 1 on both axes.</summary>
    public static Vector2? ViewportToWorld(Vector2 viewPosition) =>
        IntersectPlane(HostRoom.Camera?.ViewportToRay(viewPosition));

    /// <summary>
    /// Shifts a position in front of the level's plane vertically, so that the tilted camera shows it over its own x and y.
    /// </summary>
    public static Vector3 CompensateCameraTilt(Vector3 position)
    {
        if (position.Z == 0 || HostRoom.Camera?.Lens is not { } lens) return position;
        return position with { Y = position.Y - lens.RiseAt(position.Z) };
    }

    /// <summary>The angle of a vector to the x axis, in degrees from -180 to 180.</summary>
    public static float AngleToHorinzont(Vector2 vec) => MathF.Atan2(vec.Y, vec.X) * Euler.ToDegrees;

    public static float AngleToHorinzont(Vector2 fromPoint, Vector2 toPoint) => AngleToHorinzont(toPoint - fromPoint);

    /// <summary>The height of a segment at x. Beyond its ends it is null if the range is checked, and else extrapolated.</summary>
    public static float? GetMovingPathY(
        float moveLineFromX, float moveLineFromY, float moveLineToX, float moveLineToY, float pathX, bool checkRange)
    {
        if (checkRange && (pathX < MathF.Min(moveLineFromX, moveLineToX) || pathX > MathF.Max(moveLineFromX, moveLineToX))) return null;
        float width = moveLineToX - moveLineFromX;
        return width == 0 ? moveLineFromY : (moveLineToY - moveLineFromY) * (pathX - moveLineFromX) / width + moveLineFromY;
    }

    /// <summary>Plays a copy of an effect, and destroys it after its lifetime in real seconds. A null template plays nothing.</summary>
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

    /// <summary>The point at which a ray meets the level's plane; null if it misses it.</summary>
    internal static Vector2? IntersectPlane(Ray? ray)
    {
        if (ray is not { } line || line.Direction.Z == 0) return null;
        float distance = -line.Origin.Z / line.Direction.Z;
        if (distance < 0) return null;
        var point = line.At(distance);
        return new(point.X, point.Y);
    }
}

using Engine;
using Engine.Interface;

public static class EngineClassesExtension
{
    /// <summary>Destroys at the end of the frame; does nothing for null.</summary>
    public static void SafeDestroy(this EngineObject? thing) => EngineObject.Destroy(thing!);

    public static void LocalReset(this Transform at, float z = 0)
    {
        at.LocalPosition = new(0, 0, z);
        at.LocalRotation = Quaternion.Identity;
        at.LocalScale = Vector3.One;
    }

    public static void GlobalReset(this Transform at, float z = 0)
    {
        at.SetPose(new(0, 0, z), Quaternion.Identity);
        at.SetGlobalScale(Vector3.One);
    }

    /// <summary>Sets the world scale. An axis that a parent scales to 0 takes the value as it is.</summary>
    public static void SetGlobalScale(this Transform at, Vector3 scale)
    {
        at.LocalScale = Vector3.One;
        var above = at.WorldScale;
        at.LocalScale = new(scale.X / NotZero(above.X), scale.Y / NotZero(above.Y), scale.Z / NotZero(above.Z));

        static float NotZero(float value) => MathF.Abs(value) < 1e-6f ? 1 : value;
    }

    /// <summary>Lets a rectangle cover its parent; does nothing to others.</summary>
    public static void FillParent(this Transform at)
    {
        if (at is not RectTransform rect) return;
        rect.Fill();
        rect.LocalScale = Vector3.One;
    }

    /// <summary>A copy of the asset of that name.</summary>
    public static T? Instantiate<T>(string resourcePath, Transform? parent = null) where T : EngineObject =>
        Assets.Load<T>(resourcePath) is { } original ? EngineObject.Instantiate(original, parent) : null;

    /// <summary>The first such component of a loaded scene, an active one if possible.</summary>
    public static T? GetRootComponent<T>(this Scene scene) where T : class =>
        !scene.IsLoaded ? null : FirstBelow<T>(scene, false) ?? FirstBelow<T>(scene, true);

    static T? FirstBelow<T>(Scene scene, bool includeInactive) where T : class
    {
        foreach (var root in scene.Roots) if (root.GetComponentInChildren<T>(includeInactive) is { } found) return found;
        return null;
    }
}

using Engine;
using Engine.Interface;

public static class EngineClassesExtension
{
    /// <summary>Destroys at the end of the frame; does nothing for null.</summary>
    public static void SafeDestroy(this EngineObject? target) => EngineObject.Destroy(target!);

    public static void LocalReset(this Transform transform, float z = 0)
    {
        transform.LocalPosition = new(0, 0, z);
        transform.LocalRotation = Quaternion.Identity;
        transform.LocalScale = Vector3.One;
    }

    public static void GlobalReset(this Transform transform, float z = 0)
    {
        transform.SetPose(new(0, 0, z), Quaternion.Identity);
        transform.SetGlobalScale(Vector3.One);
    }

    /// <summary>Sets the world scale. An axis that a parent scales to 0 takes the value as it is.</summary>
    public static void SetGlobalScale(this Transform transform, Vector3 scale)
    {
        transform.LocalScale = Vector3.One;
        var parentScale = transform.WorldScale;
        transform.LocalScale = new(scale.X / NotZero(parentScale.X), scale.Y / NotZero(parentScale.Y), scale.Z / NotZero(parentScale.Z));

        static float NotZero(float value) => MathF.Abs(value) < 1e-6f ? 1 : value;
    }

    /// <summary>Stretches a rectangle transform over its parent; other transforms are left alone.</summary>
    public static void FillParent(this Transform transform)
    {
        if (transform is not RectTransform rect) return;
        rect.Fill();
        rect.LocalScale = Vector3.One;
    }

    /// <summary>An instance of the asset at that path; null if it is missing.</summary>
    public static T? Instantiate<T>(string resourcePath, Transform? parent = null) where T : EngineObject =>
        Assets.Load<T>(resourcePath) is { } original ? EngineObject.Instantiate(original, parent) : null;

    /// <summary>The first component of type T in a loaded scene, preferring an active one; null if there is none.</summary>
    public static T? GetRootComponent<T>(this Scene scene) where T : class =>
        !scene.IsLoaded ? null : FindInRoots<T>(scene, false) ?? FindInRoots<T>(scene, true);

    static T? FindInRoots<T>(Scene scene, bool includeInactive) where T : class
    {
        foreach (var root in scene.Roots) if (root.GetComponentInChildren<T>(includeInactive) is { } found) return found;
        return null;
    }
}

using Engine;

public static class TransformExtension
{
    public static void SetLocalPositionX(this Transform transform, float x) =>
        transform.LocalPosition = transform.LocalPosition with { X = x };
    public static void SetLocalPositionY(this Transform transform, float y) =>
        transform.LocalPosition = transform.LocalPosition with { Y = y };
    public static void SetLocalPositionZ(this Transform transform, float z) =>
        transform.LocalPosition = transform.LocalPosition with { Z = z };
    public static void SetGlobalPositionX(this Transform transform, float x) =>
        transform.Position = transform.Position with { X = x };
    public static void SetGlobalPositionY(this Transform transform, float y) =>
        transform.Position = transform.Position with { Y = y };
    public static void SetGlobalPositionZ(this Transform transform, float z) =>
        transform.Position = transform.Position with { Z = z };

    /// <summary>The names from the root down, each after a slash; empty for null.</summary>
    public static string FullTransformName(this Transform? transform) => transform == null ? "" : $"/{transform.SceneObject.Path}";
}

using Engine;

public static class TransformExtension
{
    public static void SetLocalPositionX(this Transform at, float x) => at.LocalPosition = at.LocalPosition with { X = x };
    public static void SetLocalPositionY(this Transform at, float y) => at.LocalPosition = at.LocalPosition with { Y = y };
    public static void SetLocalPositionZ(this Transform at, float z) => at.LocalPosition = at.LocalPosition with { Z = z };
    public static void SetGlobalPositionX(this Transform at, float x) => at.Position = at.Position with { X = x };
    public static void SetGlobalPositionY(this Transform at, float y) => at.Position = at.Position with { Y = y };
    public static void SetGlobalPositionZ(this Transform at, float z) => at.Position = at.Position with { Z = z };

    /// <summary>The names from the root down, each after a slash; empty for null.</summary>
    public static string FullTransformName(this Transform? at) => at == null ? "" : $"/{at.SceneObject.Path}";
}

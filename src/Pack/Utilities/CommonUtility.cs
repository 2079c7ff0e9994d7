using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

public static class CommonUtility
{
    /// <summary>The first match; the default if there is none.</summary>
    public static T? Find<T>(T[] array, Predicate<T> predicate) => Array.Find(array, predicate);

    public static bool Contains<T>(List<T> list, Predicate<T> predicate) => list.Exists(predicate);

    /// <summary>A rectangle at the transform's lower left world corner, of its local size times <paramref name="scale"/>.</summary>
    public static Rect GetWorldRect(RectTransform rt, Vector2 scale) => new(rt.ToWorld(new(rt.Rect.Min, 0)).AsVector2(), rt.Size * scale);
}

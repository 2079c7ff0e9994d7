/*
 * Replaces the caller's array through a ref parameter, so other references to the old array don't
 * see the change.
 */
namespace Modules.General.HelperClasses;

/// <summary>Arrays that grow and shrink by being replaced.</summary>
public static class ArrayHelper
{
    public static T AddArrayElement<T>(ref T[]? array, T element)
    {
        array = [.. array ?? [], element];
        return element;
    }

    public static T AddArrayElement<T>(ref T[]? array) where T : new() => AddArrayElement(ref array, new T());

    public static void DeleteArrayElement<T>(ref T[] array, int index)
    {
        // An index out of range leaves the array as it is and logs a warning.
        if (index < 0 || index >= array.Length) CustomDebug.LogWarning($"invalid index in DeleteArrayElement: {index}");
        else array = array.RemoveAt(index);
    }
}

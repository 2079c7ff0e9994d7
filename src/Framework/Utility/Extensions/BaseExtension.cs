public static class BaseExtension
{
    /// <summary>All values of an enumeration, the smallest first.</summary>
    public static T[] GetEnumValues<T>() where T : struct, Enum => Enum.GetValues<T>();

    /// <summary>Reads two to four numbers with dots between them.</summary>
    public static Version ToVersion(this string text) => Version.Parse(text);
}

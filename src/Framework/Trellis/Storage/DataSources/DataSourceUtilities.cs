namespace Modules.Trellis;

public static class DataSourceUtilities
{
    /// <summary>The file name of a default data source.</summary>
    public static string GetPathFromIdentifier(string identifier) => identifier + ".dat";

    internal static string IdentifierOrDefault<T>(string? identifier) => string.IsNullOrEmpty(identifier) ? typeof(T).Name : identifier;
}

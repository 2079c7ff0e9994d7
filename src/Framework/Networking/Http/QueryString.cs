namespace Modules.Networking;

public static class QueryString
{
    /// <summary>The pairs as "a=1&amp;b=2", in their order. Keys and values are escaped here, and nowhere else.</summary>
    public static string Build(IEnumerable<KeyValuePair<string, string>> parameters) =>
        string.Join('&', parameters.Select(pair => $"{Uri.EscapeDataString(pair.Key)}={Uri.EscapeDataString(pair.Value)}"));
}

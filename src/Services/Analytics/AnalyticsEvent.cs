namespace Modules.Analytics;

/// <summary>An event with its parameters, as logs and recording libraries show it.</summary>
public sealed record AnalyticsEvent(string Name, IReadOnlyDictionary<string, string>? Parameters = null)
{
    /// <summary>For example: 'level_start' (level_number = '1', session_id = '6').</summary>
    public override string ToString() => Parameters is { Count: > 0 }
        ? $"'{Name}' ({string.Join(", ", Parameters.Select(pair => $"{pair.Key} = '{pair.Value}'"))})"
        : $"'{Name}'";
}

namespace Engine;

/// <summary>A source of many assets of one type that share their files. Find returns null for an unknown name.</summary>
sealed record AssetCollection(Type Kind, Func<IEnumerable<string>> Names, Func<string, object?> Find);

namespace Engine;

/// <summary>Assets of one kind that share their files.</summary>
sealed record AssetCollection(Type Kind, Func<IEnumerable<string>> Names, Func<string, object?> Find);

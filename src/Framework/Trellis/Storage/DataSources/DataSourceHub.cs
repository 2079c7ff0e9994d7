using System.Collections;

namespace Modules.Trellis;

/// <summary>
/// Data sources by identifier. The three walks reach every source, and then throw one <see cref="AggregateException"/> if any threw.
/// </summary>
public interface IDataSourceHub : ICollection<IDataSource>
{
    bool Contains(string identifier);
    bool Remove(string identifier);

    /// <summary>Null if there is none.</summary>
    IDataSource? GetDataSource(string identifier);

    /// <exception cref="KeyNotFoundException">There is none.</exception>
    IDataSource this[string identifier] { get; }

    void SaveAll();

    /// <summary>Unloads all models; their sources stay registered.</summary>
    void CloseAll(bool save = true);

    void DeleteAll();
}

public sealed class DataSourceHub : IDataSourceHub
{
    readonly Dictionary<string, IDataSource> dataSources = [];

    public int Count => dataSources.Count;

    public bool IsReadOnly => false;

    public IDataSource this[string identifier] => dataSources[identifier];

    /// <exception cref="ArgumentException">The identifier is taken.</exception>
    public void Add(IDataSource dataSource) => dataSources.Add(dataSource.Identifier, dataSource);

    public bool Contains(string identifier) => dataSources.ContainsKey(identifier);

    public bool Contains(IDataSource dataSource) => ReferenceEquals(GetDataSource(dataSource.Identifier), dataSource);

    public bool Remove(string identifier) => dataSources.Remove(identifier);

    public bool Remove(IDataSource dataSource) => Contains(dataSource) && Remove(dataSource.Identifier);

    public void Clear() => dataSources.Clear();

    public IDataSource? GetDataSource(string identifier) => dataSources.GetValueOrDefault(identifier);

    public void SaveAll() => ForAll(nameof(SaveAll), static source => source.Save());

    public void CloseAll(bool save = true) => ForAll(nameof(CloseAll), source => source.Close(save));

    public void DeleteAll() => ForAll(nameof(DeleteAll), static source => source.Delete());

    public void CopyTo(IDataSource[] array, int arrayIndex) => dataSources.Values.CopyTo(array, arrayIndex);

    public IEnumerator<IDataSource> GetEnumerator() => dataSources.Values.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    void ForAll(string operation, Action<IDataSource> action)
    {
        var errors = new List<Exception>();
        // A copy, since a model's hook may load another model.
        foreach (var source in dataSources.Values.ToArray()) errors.Collect(() => action(source));
        if (errors.Count > 0) throw new AggregateException($"One or more exceptions occurred in method '{operation}'.", errors);
    }
}

public static class DataSourceHubExtensions
{
    /// <summary>The data source under an identifier, by default the simple name of T; null if there is none.</summary>
    /// <exception cref="InvalidCastException">It holds another class of model.</exception>
    public static IDataSource<T>? GetDataSource<T>(this IDataSourceHub hub, string? identifier = null) where T : DataModel =>
        hub.GetDataSource(DataSourceUtilities.IdentifierOrDefault<T>(identifier)) switch
        {
            null => null,
            IDataSource<T> typed => typed,
            var other => throw new InvalidCastException(
                $"Unable to reinterpret a data source of type {other.GetType()} as data source of type {typeof(T)}"),
        };
}

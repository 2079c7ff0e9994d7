using System.Reflection;

namespace Engine;

/// <summary>
/// A lookup of types by name, for data files. It covers only the engine and the assemblies built on it, so that an untrusted
/// string can't reach any other type.
/// </summary>
public static class TypeRegistry
{
    /// <summary>Binding flags for the instance members that a class declares itself, including private ones.</summary>
    internal const BindingFlags OwnMembers =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly Lock gate = new();
    static readonly HashSet<Assembly> visited = [], ours = [typeof(TypeRegistry).Assembly];
    static Dictionary<string, Type[]> byName = [];
    static Type[] all = [];
    static int assembliesSeen;

    /// <summary>
    /// The type of that full or simple name that is assignable to T; null if there is no match or more than one. A full name takes
    /// precedence. Nested types may be separated by "+" or "."; an assembly name after a comma is ignored.
    /// </summary>
    public static Type? Find<T>(string name) => Find(name, typeof(T));

    public static Type? Find(string name, Type kind)
    {
        int comma = name.IndexOf(',');
        string key = (comma < 0 ? name : name[..comma]).Trim().Replace('+', '.');
        Scan();
        if (!byName.TryGetValue(key, out var found)) return null;
        var fitting = found.Where(kind.IsAssignableFrom).ToArray();
        if (fitting.Length > 1) fitting = Array.FindAll(fitting, type => type.FullName == key);
        return fitting.Length == 1 ? fitting[0] : null;
    }

    /// <summary>Creates an instance of the named class with its parameterless constructor; null if it is unknown or abstract.</summary>
    public static T? Create<T>(string name) where T : class =>
        Find(name, typeof(T)) is { IsAbstract: false } type ? (T)Activator.CreateInstance(type, nonPublic: true)! : null;

    /// <summary>All non-abstract types assignable to T, sorted by full name.</summary>
    public static IReadOnlyList<Type> AllOf<T>()
    {
        Scan();
        return [.. all.Where(type => !type.IsAbstract && typeof(T).IsAssignableFrom(type))
            .OrderBy(type => type.FullName, StringComparer.Ordinal)];
    }

    /// <summary>The engine and the loaded assemblies that are built on it.</summary>
    internal static Assembly[] Assemblies
    {
        get
        {
            Scan();
            lock (gate) return [.. ours];
        }
    }

    static void Scan()
    {
        lock (gate)
        {
            var loaded = AppDomain.CurrentDomain.GetAssemblies();
            if (loaded.Length == assembliesSeen) return;
            int before = ours.Count;
            foreach (var assembly in loaded) Visit(assembly);
            assembliesSeen = loaded.Length;
            if (ours.Count == before && all.Length > 0) return;
            all = [.. ours.SelectMany(assembly => assembly.GetTypes())
                .Where(type => !type.ContainsGenericParameters && !type.Name.Contains('<'))];
            byName = all.SelectMany(type => new[] { type.Name, type.FullName!.Replace('+', '.') }.Distinct().Select(name => (name, type)))
                .GroupBy(pair => pair.name, pair => pair.type).ToDictionary(group => group.Key, group => group.ToArray());
        }
    }

    /// <summary>Collects an assembly that references the engine, then visits its own references.</summary>
    static void Visit(Assembly assembly)
    {
        if (!visited.Add(assembly) || assembly.IsDynamic) return;
        var references = assembly.GetReferencedAssemblies();
        if (!references.Any(name => name.Name == typeof(TypeRegistry).Assembly.GetName().Name)) return;
        ours.Add(assembly);
        foreach (var name in references)
            if (!name.Name!.StartsWith("System", StringComparison.Ordinal)) Visit(Assembly.Load(name));
    }
}

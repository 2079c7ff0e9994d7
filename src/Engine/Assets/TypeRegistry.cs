using System.Reflection;

namespace Engine;

/// <summary>
/// Finds classes that data names. Only classes of the engine and of assemblies built on it can be found, so that no text
/// from outside reaches anything else.
/// </summary>
public static class TypeRegistry
{
    /// <summary>The members that a class declares itself, private ones too.</summary>
    internal const BindingFlags OwnMembers =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly Lock gate = new();
    static readonly HashSet<Assembly> visited = [], ours = [typeof(TypeRegistry).Assembly];
    static Dictionary<string, Type[]> byName = [];
    static Type[] all = [];
    static int assembliesSeen;

    /// <summary>
    /// The class of that full or simple name (with "+" or "." before a nested one; a module name after a comma is
    /// ignored) that is a T; none if there is none, or more than one.
    /// </summary>
    public static Type? Find<T>(string name) => Find(name, typeof(T));

    public static Type? Find(string name, Type kind)
    {
        int comma = name.IndexOf(',');
        string key = (comma < 0 ? name : name[..comma]).Trim().Replace('+', '.');
        Read();
        if (!byName.TryGetValue(key, out var found)) return null;
        var fitting = found.Where(kind.IsAssignableFrom).ToArray();
        return fitting.Length == 1 ? fitting[0] : null;
    }

    /// <summary>Makes an object of the named class, by its constructor without parameters.</summary>
    public static T? Create<T>(string name) where T : class =>
        Find(name, typeof(T)) is { IsAbstract: false } type ? (T)Activator.CreateInstance(type, nonPublic: true)! : null;

    /// <summary>All classes that can be made and are a T, by their full names.</summary>
    public static IReadOnlyList<Type> AllOf<T>()
    {
        Read();
        return [.. all.Where(type => !type.IsAbstract && typeof(T).IsAssignableFrom(type))
            .OrderBy(type => type.FullName, StringComparer.Ordinal)];
    }

    /// <summary>The engine and the loaded assemblies that are built on it.</summary>
    internal static Assembly[] Assemblies
    {
        get
        {
            Read();
            lock (gate) return [.. ours];
        }
    }

    static void Read()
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

    /// <summary>What refers to the engine is ours, and so may be what it refers to.</summary>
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

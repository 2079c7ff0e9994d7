namespace Engine;

/// <summary>
/// A tiny scene that shows one capability. To add one, write one small class in the Showcases project: it is found by
/// itself, opens with "--scene name", and is run without a window by the tests, where any logged error fails it.
/// </summary>
public abstract class Showcase
{
    /// <summary>What "--scene" calls it: the class name in lower case, without the suffix "Showcase".</summary>
    public string Name => GetType().Name.Replace(nameof(Showcase), "").ToLowerInvariant();

    /// <summary>Fills the empty scene of a new world.</summary>
    public abstract void Build();

    public static IReadOnlyList<Showcase> AllIn(System.Reflection.Assembly assembly) =>
    [
        .. assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Showcase)) && !type.IsAbstract)
            .Select(type => (Showcase)Activator.CreateInstance(type)!).OrderBy(showcase => showcase.Name, StringComparer.Ordinal),
    ];
}

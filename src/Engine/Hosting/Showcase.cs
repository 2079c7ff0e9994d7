namespace Engine;

/// <summary>
/// A small demo scene of one capability. To add one, write a subclass in the Showcases project: it is discovered by reflection,
/// opens with "--scene name", and the tests run it headless and fail on any logged error.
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

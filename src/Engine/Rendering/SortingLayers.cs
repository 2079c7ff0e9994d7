namespace Engine.Rendering;

/// <summary>
/// Names for the coarse steps of the drawing order. Later layers lie on top; within a layer the order number decides.
/// "Default" has the number 0 and always exists.
/// </summary>
public static class SortingLayers
{
    static readonly PerWorld<List<string>> names = new(() => ["Default"]);

    public static IReadOnlyList<string> Names => names.Value;

    /// <summary>Adds layers on top of those there are; known names keep their place.</summary>
    public static void Define(params ReadOnlySpan<string> layers)
    {
        foreach (string name in layers) if (!names.Value.Contains(name)) names.Value.Add(name);
    }

    public static bool IsValid(int id) => id >= 0 && id < names.Value.Count;

    /// <summary>The number of a layer; 0 for no name, and with a warning where there is none of that name.</summary>
    public static int IdOf(string name)
    {
        if (name == "") return 0;
        int id = names.Value.IndexOf(name);
        if (id < 0) Log.Warning($"There is no sorting layer \"{name}\". There are: {string.Join(", ", names.Value)}.");
        return Math.Max(id, 0);
    }

    public static string NameOf(int id) => IsValid(id) ? names.Value[id] : "";
}

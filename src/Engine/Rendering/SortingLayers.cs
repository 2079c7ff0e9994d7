namespace Engine.Rendering;

/// <summary>
/// The named sorting layers. Later layers draw on top; within a layer the sorting order decides. "Default" has the id 0 and
/// always exists.
/// </summary>
public static class SortingLayers
{
    static readonly PerWorld<List<string>> names = new(() => ["Default"]);

    /// <summary>Appends layers on top of the existing ones; known names keep their position.</summary>
    public static void Define(params ReadOnlySpan<string> layers)
    {
        foreach (string name in layers) if (!names.Value.Contains(name)) names.Value.Add(name);
    }

    public static bool IsValid(int id) => id >= 0 && id < names.Value.Count;

    /// <summary>The id of a layer; 0 for an empty name, and 0 with a warning for an unknown one.</summary>
    public static int IdOf(string name)
    {
        if (name == "") return 0;
        int id = names.Value.IndexOf(name);
        if (id < 0) Log.Warning($"There is no sorting layer \"{name}\". There are: {string.Join(", ", names.Value)}.");
        return Math.Max(id, 0);
    }

    public static string NameOf(int id) => IsValid(id) ? names.Value[id] : "";
}

using Engine;

namespace DevTools;

/// <summary>Objects whose public methods developers may call while the game runs.</summary>
public static class DebugConsole
{
    static readonly PerWorld<List<object>> containers = new(() => []);

    public static IReadOnlyList<object> OptionContainers => containers.Value;

    public static void AddOptionContainer(object container) => containers.Value.Add(container);

    public static void RemoveOptionContainer(object container) => containers.Value.Remove(container);
}

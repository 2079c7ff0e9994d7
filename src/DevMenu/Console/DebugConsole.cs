using Engine;

namespace DevMenu;

/// <summary>
/// The in-game debug console, shown and hidden with F2. It lists option containers: objects whose public methods without parameters
/// can be run, and whose public properties can be read and set. Its window is created with the first container.
/// </summary>
public static class DebugConsole
{
    static readonly PerWorld<List<object>> containers = new(() => []);
    static readonly PerWorld<ConsoleWindow?> window = new(() => null);

    public static IReadOnlyList<object> OptionContainers => containers.Value;

    public static ConsoleWindow Window =>
        window.Value != null ? window.Value : window.Value = EngineObject.Instantiate(Assets.Load<ConsoleWindow>(ConsoleContent.Window)!);

    public static void AddOptionContainer(object container)
    {
        containers.Value.Add(container);
        Window.Invalidate();
    }

    public static void RemoveOptionContainer(object container)
    {
        if (containers.Value.Remove(container) && window.Value != null) window.Value.Invalidate();
    }
}

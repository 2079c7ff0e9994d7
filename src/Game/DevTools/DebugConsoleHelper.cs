using System.Reflection;
using DevMenu;
using Engine;

/// <summary>
/// The registry of the debug console's option containers, by owner. Each <see cref="OptionType"/> names a nested class, whose public
/// methods the console lists as actions.
/// </summary>
public sealed class DebugConsoleHelper
{
    [Flags]
    public enum OptionType { Prefs = 1, Common = 2, Metagame = 4, Gameplay = 8 }

    static readonly PerWorld<List<byte[]>> memoryLeaksTestReservedMemory = new(() => new(1000));

    readonly Dictionary<object, List<object>> registeredOptions = [];

    /// <summary>While it is off, nothing is registered.</summary>
    public bool DebuggingEnabled { get; init; }

    public void Register(object owner, OptionType optionTypeFlags)
    {
        if (!DebuggingEnabled) return;
        if (!registeredOptions.TryGetValue(owner, out var containers)) registeredOptions[owner] = containers = [];
        foreach (var kind in Enum.GetValues<OptionType>())
        {
            if (!optionTypeFlags.HasFlag(kind)) continue;
            object container = Activator.CreateInstance(typeof(DebugConsoleHelper).GetNestedType(kind.ToString(), BindingFlags.Public)!)!;
            containers.Add(container);
            DebugConsole.AddOptionContainer(container);
        }
    }

    public void Unregister(object owner)
    {
        if (!DebuggingEnabled || !registeredOptions.Remove(owner, out var containers)) return;
        foreach (object container in containers) DebugConsole.RemoveOptionContainer(container);
    }

    public void UnregisterAll()
    {
        if (!DebuggingEnabled) return;
        foreach (object owner in registeredOptions.Keys.ToArray()) Unregister(owner);
    }

    public sealed class Prefs
    {
        public void ClearPlayerPrefs()
        {
            Log.Info("Clearing PlayerPrefs");
            Preferences.DeleteAll();
        }

        public void SavePlayerPrefs()
        {
            Log.Info("Saving PlayerPrefs");
            Preferences.Flush();
        }
    }

    public sealed class Common
    {
        const int BlockMegabytes = 10, BytesPerMegabyte = 1 << 20;

        public void ReloadInitialScene() { }

        public void Reserve10M()
        {
            var blocks = memoryLeaksTestReservedMemory.Value;
            blocks.Add(new byte[BlockMegabytes * BytesPerMegabyte]);
            Log.Info($"RESERVED: {blocks.Count * BlockMegabytes} MB");
        }
    }

    public sealed class Metagame
    {
        public void GoToGameplay() { }

        public void SomeFuncrtion() => Log.Info("Do somethins...");
    }

    public sealed class Gameplay
    {
        public void GoMetagame() { }
    }
}

/*
 * Checks that the debug helper fills the console's static list of option containers by flags and
 * empties it again, and that it does nothing until debugging is enabled.
 */
using DevMenu;
using Engine;

namespace Game.Tests.DevTools;

public sealed class DebugConsoleTests : WorldTest
{
    const DebugConsoleHelper.OptionType Kinds = DebugConsoleHelper.OptionType.Gameplay | DebugConsoleHelper.OptionType.Prefs;

    [Fact]
    public void ContainersAreAddedInOrderAndRemovedWithTheirOwner()
    {
        var console = new DebugConsoleHelper { DebuggingEnabled = true };
        console.Register(this, Kinds);
        // Prefs comes first although the flags name Gameplay first, so the order doesn't follow
        // the caller.
        Assert.Equal([typeof(DebugConsoleHelper.Prefs), typeof(DebugConsoleHelper.Gameplay)],
            DebugConsole.OptionContainers.Select(container => container.GetType()));
        // This object never registered anything, so the containers of the test must survive, and
        // the next lines use one.
        console.Unregister(console);
        Preferences.SetInt("a", 1);
        var prefs = (DebugConsoleHelper.Prefs)DebugConsole.OptionContainers[0];
        prefs.SavePlayerPrefs();
        prefs.ClearPlayerPrefs();
        Assert.False(Preferences.HasKey("a"));
        console.UnregisterAll();
        Assert.Empty(DebugConsole.OptionContainers);
    }

    [Fact]
    public void NothingIsRegisteredWhileDebuggingIsOff()
    {
        new DebugConsoleHelper().Register(this, Kinds);
        Assert.Empty(DebugConsole.OptionContainers);
    }
}

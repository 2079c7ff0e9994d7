using Engine;

namespace Pack.Tests;

/// <summary>Base of the tests that may keep their preferences in a folder, and kill the game.</summary>
public abstract class SavedGameTest : WorldTest
{
    /// <summary>Lets the current world read and write this test's save.</summary>
    protected void OpenSave() => UseFolder("save");

    /// <summary>Begins an empty world, as after a killed process: nothing that happens while the old one ends reaches the save.</summary>
    protected void Kill()
    {
        UseFolder("discarded");
        _ = new World();
    }

    void UseFolder(string name) => Preferences.SaveFolder = Path.Combine(TempFolder, name);
}

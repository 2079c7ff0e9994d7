using Gameplay.Construction;

namespace Game.Tests;

/// <summary>Base of tests that need the game's root object, with its own settings and content.</summary>
public abstract class GameTest : WorldTest
{
    protected GameTest() => LevelBench.StartGame();
}

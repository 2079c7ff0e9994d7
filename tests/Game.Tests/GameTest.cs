using Engine;
using Modules.General;
using Modules.General.Abstraction;

namespace Game.Tests;

/// <summary>Base of tests that need the game's root object, with its own settings and content.</summary>
public abstract class GameTest : WorldTest
{
    protected GameTest() => StartGame();

    /// <summary>In a fresh world.</summary>
    public static void StartGame()
    {
        Services.CreateServiceSingleton<IStatisticsManager, StatisticsManager>();
        Env.Create(GlobalConfig.LoadSelf());
        Env.Instance.ContinueLoading(new AbTestData());
    }
}

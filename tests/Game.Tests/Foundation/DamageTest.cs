using Engine.Interface;
using Showcases.Robots;

namespace Game.Tests.Foundation;

/// <summary>Base of tests that start the whole game on damaged files, with robots at the controls.</summary>
public abstract class DamageTest : WorldTest
{
    const float LongestLevel = 180;

    /// <summary>The texts of the system's popups so far. Each is answered with its first button.</summary>
    protected List<string> Notices { get; } = [];

    /// <summary>Starts the game in the current world.</summary>
    protected void StartGame()
    {
        SystemPopup.Script = popup =>
        {
            Notices.Add(popup.Text);
            return SystemPopup.Positive;
        };
        ScriptedGame.StartWithRobots();
    }

    /// <summary>Plays until so many more levels are won, and the player is back in the lobby.</summary>
    protected void Win(int levels)
    {
        Advance(() => Env.Instance?.SDKFlowStates != null);
        int won = 0;
        Env.Instance.SDKFlow.OnEnterState += state => won += state.StateAlias == Modules.UiKit.FlowKit.State.ResultWin ? 1 : 0;
        for (int level = 1; level <= levels; level++) Advance(() => won >= level);
        Advance(() => ScriptedGame.IsInLobby);
    }

    protected void Advance(Func<bool> until)
    {
        for (float waited = 0; !until();)
        {
            if (waited > LongestLevel) Assert.Fail($"The game is stuck.\n{string.Join('\n', TakeErrors().Distinct().Take(3))}");
            waited += ScriptedGame.AdvanceQuickly();
        }
    }
}

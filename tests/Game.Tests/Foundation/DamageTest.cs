using Engine;
using Engine.Interface;
using Showcases.Robots;
using StartUp;

namespace Game.Tests.Foundation;

/// <summary>Base of tests that start the whole game on damaged files, with robots at the controls.</summary>
public abstract class DamageTest : WorldTest
{
    const float LongestLevel = 180;

    /// <summary>The robots' finger moves from frame to frame; elsewhere few frames will do.</summary>
    const float BuildingFrame = 1 / 60f, WaitingFrame = 1 / 10f;

    /// <summary>The texts of the system's popups so far. Each is answered with its first button.</summary>
    protected List<string> Notices { get; } = [];

    protected string Folder { get; } = Directory.CreateTempSubdirectory().FullName;

    protected static bool IsInLobby => Env.Instance?.Rooms is { CurrentRoom: MetagameRoom, IsSwitching: false };

    public override void Dispose()
    {
        if (World.Exists) World.Current.Dispose();
        Directory.Delete(Folder, recursive: true);
        base.Dispose();
    }

    /// <summary>Starts the game in the current world.</summary>
    protected void StartGame()
    {
        SystemPopup.Script = popup =>
        {
            Notices.Add(popup.Text);
            return SystemPopup.Positive;
        };
        MainScene.Start();
        LevelPlayer.Make();
        HomePlayer.Make(startsLevels: true);
    }

    /// <summary>Plays until so many more levels are won, and the player is back in the lobby.</summary>
    protected void Win(int levels)
    {
        Advance(() => Env.Instance?.SDKFlowStates != null);
        int won = 0;
        Env.Instance.SDKFlow.OnEnterState += state => won += state.StateAlias == Modules.UiKit.FlowKit.State.ResultWin ? 1 : 0;
        for (int level = 1; level <= levels; level++) Advance(() => won >= level);
        Advance(() => IsInLobby);
    }

    protected void Advance(Func<bool> until)
    {
        for (float waited = 0; !until();)
        {
            if (waited > LongestLevel) Assert.Fail($"The game is stuck.\n{string.Join('\n', TakeErrors().Distinct().Take(3))}");
            float frame = GameplayRoom.CurrentState == Gameplay.GameplayRoomState.State.Building ? BuildingFrame : WaitingFrame;
            World.Current.Advance(frame);
            waited += frame;
        }
    }
}

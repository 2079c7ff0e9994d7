using Engine;
using Engine.Interface;
using Gameplay;
using static Gameplay.Construction.ConstructionFinalScene;

/// <summary>The room in which one level is played. A level's components reach its controller, HUD and session through it.</summary>
public sealed class GameplayRoom : Room
{
    /// <summary>The current room if it is a gameplay room; otherwise null.</summary>
    public static GameplayRoom? Current => Env.Instance?.Rooms.CurrentRoom as GameplayRoom;

    /// <summary>The state of the running level; null if there is no such level.</summary>
    public static GameplayRoomState.State? CurrentState => Current?.Controller?.RoomState?.CurrentState;

    /// <summary>Whether the current level is won, but its celebration was cut short.</summary>
    public static bool IsCelebrationDue =>
        CreateDefaultContext() is { } level && GameplaySession.IsSavedAsPassed(level.GameplayInfo.LevelConfig.LevelAsset);

    /// <summary>The level of this visit; null until the room is entered.</summary>
    public GameplayRoomContext? Context { get; set; }

    public GameplaySession? Session { get; set; }

    public GameplayRoomConfig? Config => OwnConfig as GameplayRoomConfig;

    public GameplayRoomController? Controller => RoomController as GameplayRoomController;

    public GameplayRoomUI? UI => RoomUI as GameplayRoomUI;

    /// <summary>Loads and starts the level, or returns to the lobby with a message if it can't be played.</summary>
    public override void OnEntered()
    {
        if (Env.Instance.SoundManager is { } sounds)
        {
            sounds.UnmuteAll();
            sounds.StopAll();
        }
        Env.Instance.PiggyBank.ClearTempCoins();
        Context = Env.Instance.Mailbox.TryGetMailForMe<GameplayRoomContext>(this, deleteFoundLetter: true) ?? CreateDefaultContext();
        Session = new();
        if (Context == null)
        {
            Log.Error($"There is no level {Env.Instance.Inventory.Level}.");
            ExitWithError();
            return;
        }
        UI!.Init();
        if (!TryCreateScene())
        {
            ExitWithError();
            return;
        }
        UI.OnSceneLoaded();
        PlayGamePlayMusic(Context.GameplayInfo.LevelConfig.FinalScene, Context.GameplayInfo.LevelConfig.History);
        if (Env.IsUABuild) _ = new UAPanelGameplay(this, OnUIPanel);
    }

    /// <summary>Called when the developer panel is shown or hidden. The level goes on either way.</summary>
    public void OnUIPanel(bool isUaPanelShown) { }

    public override void OnLeave() => Time.Scale = 1;

    /// <summary>Starts the HUD's key flight from the world position at which a key was collected.</summary>
    public void OnKeyGathering(Vector3 worldPosition)
    {
        if (UI != null) UI.GetComponentInChildren<KeysProgressController>()?.OnKeyGathering(worldPosition);
    }

    public void PlayGamePlayMusic(string levelType, string history)
    {
        var sound = Env.Instance.Sound;
        if (levelType == FORCED_SCENE_TYPE_PRINCESS || history == GoblinFightStory) sound.GameplayBossMusic.Play();
        else if (levelType == FORCED_SCENE_TYPE_BONUSLEVEL) sound.GameplayBonusMusic.Play();
        else sound.GameplayGeneralMusic.Play();
    }

    /// <summary>Returns to the lobby and tells the player that the level can't be played. The save is left alone.</summary>
    public static void ExitWithError()
    {
        LevelExit.ReturnToLobby();
        SystemPopup.Show("Sorry", "This level can't be played right now.", ["OK"], static _ => { });
    }

    bool TryCreateScene()
    {
        try
        {
            return Controller!.CreateScene();
        }
        catch (ContentException error)
        {
            Log.Error(error.Message);
            return false;
        }
    }

    static GameplayRoomContext? CreateDefaultContext()
    {
        int level = Env.Instance.Inventory.Level;
        return Env.Instance.LevelChains.GetChain(level) is { } chain ? new(chain.ChainItems[level], null) : null;
    }
}

public sealed class GameplayRoomConfig : RoomConfig;

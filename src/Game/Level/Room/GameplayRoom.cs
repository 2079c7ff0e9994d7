using Engine;
using Engine.Interface;
using Gameplay;
using static Gameplay.Construction.ConstructionFinalScene;

/// <summary>The room in which one level is played. All parts of a level find each other through the current one.</summary>
public sealed class GameplayRoom : Room
{
    /// <summary>None anywhere else.</summary>
    public static GameplayRoom? Current => Env.Instance?.Rooms.CurrentRoom as GameplayRoom;

    /// <summary>How far the level is that is played now; none while there is none.</summary>
    public static GameplayRoomState.State? CurrentState => Current?.Controller?.RoomState?.CurrentState;

    /// <summary>What is played in this visit.</summary>
    public GameplayRoomContext? Context { get; set; }

    public GameplaySession? Session { get; set; }

    public GameplayRoomConfig? Config => OwnConfig as GameplayRoomConfig;

    public GameplayRoomController? Controller => RoomController as GameplayRoomController;

    public GameplayRoomUI? UI => RoomUI as GameplayRoomUI;

    /// <summary>Builds the level and begins it, or leads back to the lobby if it can't be played.</summary>
    public override void OnEntered()
    {
        if (Env.Instance.SoundManager is { } sounds)
        {
            sounds.UnmuteAll();
            sounds.StopAll();
        }
        Env.Instance.PiggyBank.ClearTempCoins();
        Context = Env.Instance.Mailbox.TryGetMailForMe<GameplayRoomContext>(this, deleteFoundLetter: true) ?? NextLevel();
        Session = new();
        if (Context == null)
        {
            Log.Error($"There is no level {Env.Instance.Inventory.Level}.");
            Apologise();
            return;
        }
        UI!.Init();
        if (!TryCreateScene())
        {
            Apologise();
            return;
        }
        UI.OnSceneLoaded();
        PlayGamePlayMusic(Context.GameplayInfo.LevelConfig.FinalScene, Context.GameplayInfo.LevelConfig.History);
        if (Env.IsUABuild) _ = new UAPanelGameplay(this, OnUIPanel);
    }

    /// <summary>Called when the developer panel is shown or hidden. The level goes on either way.</summary>
    public void OnUIPanel(bool isUaPanelShown) { }

    public override void OnLeave() => Time.Scale = 1;

    /// <summary>Told where a key was got.</summary>
    public void OnKeyGathering(Vector3 place)
    {
        if (UI != null) UI.GetComponentInChildren<KeysProgressController>()?.OnKeyGathering(place);
    }

    public static void PlayGamePlayMusic(string levelType, string history)
    {
        var sound = Env.Instance.Sound;
        if (levelType == FORCED_SCENE_TYPE_PRINCESS || history == GoblinFightStory) sound.GameplayBossMusic.Play();
        else if (levelType == FORCED_SCENE_TYPE_BONUSLEVEL) sound.GameplayBonusMusic.Play();
        else if (LandMusic is { Length: > 0 } music) sound.Play(music);
        else sound.GameplayGeneralMusic.Play();
    }

    static string? LandMusic =>
        Current?.Context is { } context ? LevelChainVisualConfig.Load(context.GameplayInfo.LevelChainLineConfig)?.music : null;

    /// <summary>Back to the lobby; nothing of the player's is lost.</summary>
    public static void Apologise()
    {
        GameplayRoomController.ReturnToLobby();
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

    static GameplayRoomContext? NextLevel()
    {
        int level = Env.Instance.Inventory.Level;
        return Env.Instance.LevelChains.GetChain(level) is { } chain ? new(chain.ChainItems[level], null) : null;
    }
}

public sealed class GameplayRoomConfig : RoomConfig;

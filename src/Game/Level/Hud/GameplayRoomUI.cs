using Engine;
using Engine.Rendering;
using Gameplay;
using Gameplay.Construction;

/// <summary>The display over a level.</summary>
public sealed class GameplayRoomUI : RoomUI
{
    [Authored] public Camera uiCamera = null!;
    [Authored] public LevelInfoManager levelInfoManager = null!;
    [Authored] public PiggyBankWidget? piggyBankWidget;

    /// <summary>The player has a block in hand, a new one or one from the road.</summary>
    public bool isBlockDragging;

    public new GameplayRoom? Room => base.Room as GameplayRoom;

    public Camera UICamera => uiCamera;

    public LevelInfoManager LevelInfoManager => levelInfoManager;

    public PiggyBankWidget? PiggyBank => piggyBankWidget;

    /// <summary>The room is entered; there is no level yet.</summary>
    public void Init() { }

    /// <summary>The level stands.</summary>
    public void OnSceneLoaded() { }

    public void OnStateChanged(GameplayRoomState.State oldState, GameplayRoomState.State newState) { }

    public void SetAvailableBlocks(List<AvailableBlocksInfo> blocks) { }

    /// <param name="counts">By the blocks' identifiers.</param>
    /// <param name="withAnimation">Let the numbers jump.</param>
    public void SetAvailableBlocksCount(Dictionary<string, int> counts, bool withAnimation) { }

    public void ChangeAvailableBlocksCount(string blockID, int delta, bool withAnimation) { }

    public void HideUI() { }

    public void ShowUI() { }

    /// <param name="onSkip">Called if the player has watched a video for it.</param>
    public void ShowSkipButton(Action onSkip) { }

    public void HideSkipButton() { }

    public void ShowLevelCompleteAnnouncer(float starsCount) { }

    public void PrepareBonusLevelAnnouncer(BonusLevelAsset level) { }

    public void PlayBossLevelAnnouncer() { }

    /// <summary>Asks for a tap on the chest of the final scene.</summary>
    public void ShowWaitingForTap(string text, Action onTap) { }

    /// <summary>Asks for one of some pictures; its number is the answer.</summary>
    public void ShowWaitingForChoose(List<Texture> textures, Action<int> onTap) { }

    /// <summary>Shows the level's controls, or those of the final scene.</summary>
    public void TurnOverlay(bool mainCanvasState, bool finalSceneCanvasState, bool chestOverlayState, bool GoblinOverlayState) { }
}

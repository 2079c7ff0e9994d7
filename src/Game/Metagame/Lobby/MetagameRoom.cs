using Modules.General;
using Modules.UiKit.Builder;

/// <summary>The lobby, where the player is between levels.</summary>
public sealed class MetagameRoom : Room
{
    /// <summary>The letter of this visit; never null once the room is entered.</summary>
    public MetagameRoomContext Context { get; private set; } = null!;
    public MetagameRoomConfig? Config => OwnConfig as MetagameRoomConfig;
    public MetagameRoomController? Controller => RoomController as MetagameRoomController;
    public MetagameRoomUI? UI => RoomUI as MetagameRoomUI;

    public override void OnEntered()
    {
        Services.SoundManager?.UnmuteAll();
        PlayMetaMusic();
        Env.Instance.PiggyBank.ClearTempCoins();
        Context = Env.Instance.Mailbox.TryGetMailForMe<MetagameRoomContext>(this, deleteFoundLetter: true)
            ?? new(MetagameRoomContext.GameplaySessionResult.None, null);
        Controller!.CreateScene();
        if (BuilderService.Service is { } builder) builder.Events.OnExit += PlayMetaMusic;
        if (Env.Instance.Storage.IsBuilderShowed.Value) Metagame.BuilderWarmUp.Start();
        UI!.Init();
        if (Env.IsUABuild) _ = new UAPanelMetagame(this, static _ => { });
        Env.Instance.UI.Overlay.CloseAll();
    }

    public override void OnLeave()
    {
        base.OnLeave();
        Env.Instance.UI.Messages.CloseAll();
        if (BuilderService.Service is { } builder) builder.Events.OnExit -= PlayMetaMusic;
    }

    /// <summary>Stops all sounds, and starts the lobby's: its music and the campfire.</summary>
    public void PlayMetaMusic()
    {
        Services.SoundManager?.StopAll();
        Env.Instance.Sound.MetagameMusic.Play();
        Env.Instance.Sound.FireCamp.Play();
    }
}

public sealed class MetagameRoomConfig : RoomConfig;

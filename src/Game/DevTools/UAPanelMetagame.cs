using Content;
using DevTools;
using Engine.Interface;
using Gameplay;
using Utils;

/// <summary>The UA panel of the lobby: shortcuts through the game, and the tunables of the level chain's animation.</summary>
public sealed class UAPanelMetagame : UAPanel
{
    const int StarsForLevel = 3, CoinsToAdd = 10000;
    const float ChainReach = 3000, MinSeconds = .1f, MaxSeconds = 5, MinItemScale = .1f, MaxItemScale = 2;

    public UAPanelMetagame(MetagameRoom ownedRoom, Action<bool>? onStateChanged) : base(ownedRoom, onStateChanged)
    {
        AddCommonMainPart(() =>
        {
            ChainView?.levelChainViewAnimation.SetStartPositionY(Overrides.LevelChainVieStartPoistionY);
            ChainView?.StartDefaultAnimation();
        });
        AddWidgetsToMainTab();
        AddTab("level_chain", "ЗАБОР УРОВНЕЙ");
        AddWidgetsToLevelChain();
    }

    static UIMessages Messages => Env.Instance.UI.Messages;
    static MetagameRoom? Lobby => Env.Instance.Rooms.CurrentRoom as MetagameRoom;
    static CustomLevelChainView? ChainView => Lobby?.UI?.levelChainView;

    /// <summary>Enters the lobby again as after a won level. Only a detour through the empty room reloads it.</summary>
    static void CompleteLevel()
    {
        if (!FlowJumps.CanJump()) return;
        FlowJumps.LeaveBuilder();
        var env = Env.Instance;
        env.Storage.Level++;
        Inventory.Stars.TryAdd(StarsForLevel);
        env.UI.Overlay.SetImmediately(null, overlay => env.Rooms.SwitchToRoom<EmptyRoom>(() =>
        {
            var won = new MetagameRoomContext(MetagameRoomContext.GameplaySessionResult.Completed, []);
            env.Mailbox.AddMail<MetagameRoom>(won, replaceExisting: true);
            env.Rooms.SwitchToRoom<MetagameRoom>(overlay.Close);
        }));
    }

    static void ShowCartoon(Func<Action, UIMessageBox?> show)
    {
        UIMessageBox? cartoon = null;
        // The menu would cover half of it.
        DevContent.SetActive(false);
        cartoon = show(() =>
        {
            cartoon!.Close();
            // The cartoon has stopped all sounds.
            Lobby?.PlayMetaMusic();
        });
    }

    void AddWidgetsToMainTab()
    {
        AddButton("Пройти уровень", CompleteLevel);
        AddButton("MsgBoxes DEBUG", () =>
        {
            DevContent.SetActive(false);
            Messages.ShowMessageBoxesCollection();
        });
        AddButton("Reset Announcers", () =>
        {
            NewNamesDetector.ClearDetections(LevelAnnouncers.NewBlocksDetector);
            SystemToast.Show("New blocks will be announced again");
        });
        AddButton("Добавить денег", () =>
        {
            Inventory.Coins.TryAdd(CoinsToAdd);
            SystemToast.Show($"Coins: {Inventory.Coins.Count}");
        });
        var items = Env.Instance.Content.GetItems<TransportAsset>(receivableOnly: true);
        string[] transports = [.. items.Select(item => item.AssetInfo.AssetID)];
        AddDropdown("Транспорт", transports, Array.IndexOf(transports, Inventory.Transport.GetCurrent()),
            index =>
            {
                // A lent transport would hide the choice for a level.
                if (Inventory.Transport.TrySetCurrent(transports[index])) Inventory.SetTemporaryTransport(null);
            });
        RunLevelPart();
        AddButton("Показать первый мультик", () => ShowCartoon(Messages.ShowUIMessageBoxFirstCartoonScreenScreen));
        AddButton("Показать второй мультик", () => ShowCartoon(Messages.ShowUIMessageBoxSecondCartoonScreenScreen));
    }

    void RunLevelPart()
    {
        AddLevelJump();
        AddButton("Запустить UA левел", () => FlowJumps.PlayLevel(LevelChainConfig.LoadFromConfig("testGroupUA"), 1));
    }

    void AddWidgetsToLevelChain()
    {
        AddSlider("Стартовое положение забора уровней", -ChainReach, ChainReach, Overrides.LevelChainVieStartPoistionY, y =>
        {
            Overrides.LevelChainVieStartPoistionY = y;
            ChainView?.levelChainViewAnimation.SetStartPositionY(y);
        });
        AddSlider("Анимационное положение забора уровней", -ChainReach, ChainReach, Overrides.LevelChainViewFinalPoistionY,
            y => Overrides.LevelChainViewFinalPoistionY = y);
        AddSlider("Анимационный размер забора уровней", min: 1, max: 3, Overrides.LevelChainViewFinalScale,
            scale => Overrides.LevelChainViewFinalScale = scale);
        AddWave();
        AddDefaultAnimation();
    }

    void AddWave()
    {
        AddSlider("ВОЛНА: задержка скейла рисинки", min: 0, max: 1, Overrides.LevelChainViewDelayBeforeScaleItem,
            seconds => Overrides.LevelChainViewDelayBeforeScaleItem = seconds);
        AddSlider("ВОЛНА: Время Скейла рисинки", MinSeconds, MaxSeconds, Overrides.LevelChainViewScalingItemTime,
            seconds => Overrides.LevelChainViewScalingItemTime = seconds);
        AddSlider("ВОЛНА: Скейл рисинки", MinItemScale, MaxItemScale, Overrides.LevelChainViewScaleItem,
            scale => Overrides.LevelChainViewScaleItem = scale);
        AddSlider("TAP TO START: Время скрытия", MinSeconds, MaxSeconds, Overrides.LevelChainViewHidingTapToStartTime,
            seconds => Overrides.LevelChainViewHidingTapToStartTime = seconds);
        AddSlider("TAP TO START: Время показа", MinSeconds, MaxSeconds, Overrides.LevelChainViewShowingTapToStartTime,
            seconds => Overrides.LevelChainViewShowingTapToStartTime = seconds);
        AddButton("Запустить волну в заборе уровней", () => ChainView?.StartWaveAnimation());
    }

    void AddDefaultAnimation()
    {
        AddSlider("ДЕФОЛТНОЕ: Скейл текущей рисинки", MinItemScale, MaxItemScale, Overrides.LevelChainViewDefaultScalingItemValue,
            Restarting<float>(scale => Overrides.LevelChainViewDefaultScalingItemValue = scale));
        AddSlider("ДЕФОЛТНОЕ: Время скейла текущей рисинки", MinSeconds, MaxSeconds, Overrides.LevelChainViewDefaultScalingItemTime,
            Restarting<float>(seconds => Overrides.LevelChainViewDefaultScalingItemTime = seconds));
        AddColorWidget("ДЕФОЛТНОЕ: Цвет перекрашивания", () => Overrides.LevelChainViewDefaultScalingColorMask,
            Restarting<Engine.Color>(color => Overrides.LevelChainViewDefaultScalingColorMask = color),
            Defaults.LevelChainViewDefaultScalingColorMask);

        static Action<T> Restarting<T>(Action<T> store) => store + (_ => ChainView?.StartDefaultAnimation());
    }
}

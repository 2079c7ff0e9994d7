using DevTools;
using Engine;
using Engine.Interface;
using Modules.General;
using Modules.UiKit.FlowKit;

/// <summary>The UA panel of a level: tunables of its physics and look, jumps to levels and reward screens, and colours.</summary>
public sealed class UAPanelGameplay : UAPanel
{
    const int StarsForBuilding = 9, KeysForChests = 3;

    // What the physics can take.
    const float MinMass = .001f, MaxMass = 1000, MinFractureAngle = 5, MaxFractureAngle = 180, MinSpeedUp = .1f, MaxSpeedUp = 20;

    public UAPanelGameplay(GameplayRoom ownedRoom, Action<bool>? onStateChanged) : base(ownedRoom, onStateChanged)
    {
        AddCommonMainPart(() =>
        {
            Controller.cameraController.UpdateColors();
            Controller.cameraController.ResetSkyboxSpeed();
            Controller.cameraController.UpdateParticles();
            UpdateBodyColors();
            Controller.cameraController.UpdateCameraSize();
        });
        AddTab("gameplay", "GAMEPLAY");
        AddSeparator($"lvlID: {ownedRoom.Session?.LevelID}");
        AddSeparator($"lvlName: {ownedRoom.Session?.LevelName}");
        AddGameplaySettings();
        AddTab("palette", "COLORS");
        AddGameplayColorPanels();
    }

    GameplayRoomController Controller => ((GameplayRoom)ownedRoom).Controller!;

    void AddGameplaySettings()
    {
        AddPhysics();
        AddButton("Пропустить саблевел", () =>
        {
            if (!Controller.ForceFinishSublevel()) SystemToast.Show("Можно только во время постройки моста");
        });
        AddLevelJump();
        AddButton("Построить что-нибудь", () =>
        {
            Inventory.Stars.TryAdd(StarsForBuilding);
            FlowJumps.LeaveLevelFor(State.BuilderUnlock);
        });
        AddPresentation();
        AddRewardScreens();
        AddDropdown("Fall animation variant", ["Random", "First variant", "Second variant", "Third variant"],
            Overrides.FallVariantOverride + 1 ?? 0, index => Overrides.FallVariantOverride = index == 0 ? null : index - 1);
        AddTumbler("Ускорение ходьбы", Overrides.IsSpeedUpWalkingAvailable, isOn => Overrides.IsSpeedUpWalkingAvailable = isOn);
        AddFloatInput("Значение ускорения ходьбы", MinSpeedUp, MaxSpeedUp, Overrides.SpeedUpValue, value => Overrides.SpeedUpValue = value);
    }

    void AddPhysics()
    {
        AddTumbler("Полный сброс моста на рестарте", Overrides.FullResetBrigde, isOn =>
        {
            Overrides.FullResetBrigde = isOn;
            // A stage reads it once, when the level is loaded.
            SystemToast.Show("Подействует со следующего запуска левела");
        });
        AddFloatInput("Connection", MinMass, MaxMass, Overrides.ConnectionBlockMass, mass => Overrides.ConnectionBlockMass = mass);
        AddFloatInput("Road", MinMass, MaxMass, Overrides.RoadBlockMass, mass => Overrides.RoadBlockMass = mass);
        AddFloatInput("Character", 0, MaxMass, Overrides.CharacterMass, mass => Overrides.CharacterMass = mass);
        AddFloatInput("Угол перелома соединения", MinFractureAngle, MaxFractureAngle, Overrides.ConnectionFractureAngle,
            degrees => Overrides.ConnectionFractureAngle = degrees);
    }

    void AddPresentation()
    {
        AddTumbler("Показывать партиклы", Overrides.IngameParticlesEnabled, isOn =>
        {
            Overrides.IngameParticlesEnabled = isOn;
            Controller.cameraController.UpdateParticles();
        });
        AddSlider("Камера", min: .1f, max: 10, Overrides.CameraScale, scale =>
        {
            Overrides.CameraScale = scale;
            Controller.cameraController.UpdateCameraSize();
        });
        AddSlider("Положение панели блоков", min: -1000, max: 3000, Overrides.UIScrollerYOffset, y => Overrides.UIScrollerYOffset = y);
        AddSlider("Размер панели блоков", min: .1f, max: 5, Overrides.UIScrollerScale, scale => Overrides.UIScrollerScale = scale);
        AddTumbler("Тип смерти", Overrides.CharacterFunnyDeadVisuals, isOn => Overrides.CharacterFunnyDeadVisuals = isOn);
    }

    static void AddRewardScreens()
    {
        AddButton("Nine Chest room", () =>
        {
            // One by one: the currency refuses a sum beyond its range whole, and the room is made for three keys.
            for (int i = 0; i < KeysForChests; i++) Inventory.Keys.TryAdd(1);
            Inventory.Save();
            FlowJumps.LeaveLevelFor(State.NineChest);
        });
        AddButton("Add key", () =>
        {
            Inventory.Keys.TryAdd(1);
            DataStateService.Instance.Set(DataKey.Keys, Inventory.Keys.Count, writeToPrefs: true);
            SystemToast.Show($"Keys: {Inventory.Keys.Count}");
        });
        AddButton("PowerMeter room", () => FlowJumps.LeaveLevelFor(State.PowerMeter));
        AddButton("ThreeItemShop room", () => FlowJumps.LeaveLevelFor(State.ItemStore));
        AddButton("Roulette room", () => FlowJumps.LeaveLevelFor(State.Roulette));
        AddButton("Single chest", () => FlowJumps.LeaveLevelFor(State.SingleChest));
    }

    void AddGameplayColorPanels()
    {
        AddButton("Остановить облака", () =>
        {
            Overrides.SkyboxSpeed = 0;
            Controller.cameraController.UpdateSkyboxSpeed();
        });
        AddSceneryColor("Sky 1", Overrides.SkyboxColor1, color => Overrides.SkyboxColor1 = color);
        AddSceneryColor("Sky 2", Overrides.SkyboxColor2, color => Overrides.SkyboxColor2 = color);
        AddSceneryColor("Sky 3", Overrides.SkyboxColor3, color => Overrides.SkyboxColor3 = color);
        AddSceneryColor("Sky 4", Overrides.SkyboxColor4, color => Overrides.SkyboxColor4 = color);
        AddSceneryColor("Sky 5", Overrides.SkyboxColor5, color => Overrides.SkyboxColor5 = color);
        AddSceneryColor("Sky Full", Overrides.SkyboxColorFull, color => Overrides.SkyboxColorFull = color);
        AddSceneryColor("Water", Overrides.WaterColor, color => Overrides.WaterColor = color);
        AddBodyColor("Character R", Overrides.BodyColorR, Defaults.BodyColorR, color => Overrides.BodyColorR = color);
        AddBodyColor("Character G", Overrides.BodyColorG, Defaults.BodyColorG, color => Overrides.BodyColorG = color);
        AddBodyColor("Character B", Overrides.BodyColorB, Defaults.BodyColorB, color => Overrides.BodyColorB = color);
    }

    void AddSceneryColor(string label, Color? current, Action<Color?> store) =>
        AddOptionalColor(label, current, store + (_ => Controller.cameraController.UpdateColors()));

    void AddBodyColor(string label, Color current, Color original, Action<Color> store) =>
        AddColorWidget(label, () => current, store + (_ => UpdateBodyColors()), original);

    /// <summary>Bonus levels may have no hero or no transport.</summary>
    void UpdateBodyColors()
    {
        if (Controller.CharController != null) Controller.CharController.UpdateColors();
        if (Controller.Transport != null) Controller.Transport.UpdateColors();
    }
}

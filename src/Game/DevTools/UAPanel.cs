using DevTools;
using Engine;
using Engine.Interface;
using UaMenu.Constants;
using UaMenu.V2;

/// <summary>Base of the panels that fill the UA menu when a room is entered. It adds the two pages that all rooms share.</summary>
public class UAPanel
{
    protected readonly Room ownedRoom;

    int tabsCount;

    /// <summary>The number in the field of <see cref="AddLevelJump"/>. It starts at the level being played, or else the next.</summary>
    int overrideLvl = GameplayRoom.Current?.Context?.Level ?? Env.Instance.Inventory.Level;

    /// <param name="ownedRoom">The room that is being entered.</param>
    /// <param name="onStateChanged">Called when the menu is shown or hidden while that room is the current one.</param>
    public UAPanel(Room ownedRoom, Action<bool>? onStateChanged)
    {
        this.ownedRoom = ownedRoom;
        Defaults.Reset();
        DevContent.OnActiveStateChanged += OnActiveStateChanged;
        DevContent.Destroyed += () => DevContent.OnActiveStateChanged -= OnActiveStateChanged;

        void OnActiveStateChanged(bool isShown)
        {
            if (Env.Instance.Rooms.CurrentRoom == ownedRoom) onStateChanged?.Invoke(isShown);
        }
    }

    protected static DevContent DevContent => DevContent.Instance;
    protected static CheatOverrides Overrides => Env.Instance.Overrides;
    protected static Inventory Inventory => Env.Instance.Inventory;

    /// <summary>The values that the overrides have after a reset.</summary>
    protected CheatOverrides Defaults { get; } = new();

    static RoomUI? CurrentUI => Env.Instance.Rooms.CurrentRoom?.RoomUI;

    /// <summary>Adds a page with the named icon and a heading. The widgets that follow go onto it.</summary>
    public void AddTab(string name, string label)
    {
        DevContent.tabs.AddTab(name);
        DevContent.SetDefaultTabIndex(tabsCount);
        AddSeparator(label);
        tabsCount++;
    }

    protected static void AddSeparator(string label) => DevContent.AddWidget(new SeparatorModel { Label = label });

    protected static void AddButton(string label, Action onClick) =>
        DevContent.AddWidget(new ButtonModel { Label = label, onClick = onClick });

    /// <param name="onResetAll">Called after all overrides were reset, to refresh what the room shows of them.</param>
    protected void AddCommonMainPart(Action? onResetAll)
    {
        AddTab("max", "MAX");
        AddButton("ShowMediationDebugger", ShowMediationDebugger);
        AddTab("flask", "MAIN");
        DevContent.AddSaveLoadButtons();
        AddDeleteSaves();
        AddResetAll(onResetAll);
        AddUiTextColor();
        AddUITumbler();
        DevContent.AddTransparencySlider();
    }

    protected void AddDeleteSaves() => AddButton("Удалить сохранения", () =>
    {
        Preferences.DeleteAll();
        Preferences.Flush();
        // The running game keeps its values, and would save them again.
        SystemToast.Show(Labels.ReloadMessage);
    });

    protected void AddResetAll(Action? onReset) => AddButton("Сбросить всё", () =>
    {
        Overrides.Reset();
        // The widgets keep showing their values, so loading the same ones would otherwise change nothing.
        foreach (var widget in DevContent.Widgets) widget.MarkStale();
        CurrentUI?.UpdateTextColors();
        CurrentUI?.UpdateVisibility();
        onReset?.Invoke();
        SystemToast.Show("Сброшено. Значения в меню обновятся при смене комнаты");
    });

    protected void AddUiTextColor() => AddOptionalColor("Цвет текста", Overrides.UITextColor, color =>
    {
        Overrides.UITextColor = color;
        CurrentUI?.UpdateTextColors();
    });

    protected void AddUITumbler() => AddTumbler("Показывать ли UI?", Overrides.UIVisible, isVisible =>
    {
        Overrides.UIVisible = isVisible;
        CurrentUI?.UpdateVisibility();
    });

    /// <summary>Adds a colour widget that starts with the getter's colour and reverts to the default. Null means white in both.</summary>
    protected void AddColorWidget(string label, Func<Color?> colorGetter, Action<Color>? colorSetter, Color? defaultColor = null) =>
        AddSaved(label, new ColorModel
        {
            Label = label,
            Value = colorGetter() ?? Color.White,
            DefaultColor = defaultColor ?? Color.White,
            onChange = colorSetter,
        });

    /// <summary>
    /// Adds a colour widget for an optional override. The revert button, and loading a file that was saved without an override, bring
    /// the original colour back.
    /// </summary>
    protected void AddOptionalColor(string label, Color? current, Action<Color?> store) =>
        AddSaved(label, new OptionalColorModel
        {
            Label = label,
            Value = current ?? Color.White,
            IsChosen = current != null,
            DefaultColor = Color.White,
            onChoice = store,
        });

    protected void AddTumbler(string label, bool value, Action<bool> onChange) =>
        AddSaved(label, new TumblerModel { Label = label, Value = value, onChange = onChange });

    protected void AddSlider(string label, float min, float max, float value, Action<float> onChange) =>
        AddSaved(label, new SliderModel { Label = label, Min = min, Max = max, Value = value, onChange = onChange });

    /// <summary>Adds a number field. A number outside the range that the game can run with is clamped.</summary>
    protected void AddFloatInput(string label, float min, float max, float value, Action<float> onChange)
    {
        var input = new FloatInputModel { Label = label, Value = value };
        input.onChange = number =>
        {
            if (number >= min && number <= max) onChange(number);
            else input.Value = Math.Clamp(number, min, max);
        };
        AddSaved(label, input);
    }

    protected void AddDropdown(string label, string[] options, int selected, Action<int> onChange) =>
        AddSaved(label, new DropdownModel { Label = label, Options = options, Value = selected, onIndexChange = onChange });

    /// <summary>Adds a field for a level's number, and the button that plays it.</summary>
    protected void AddLevelJump()
    {
        const string label = "Номер левела";
        AddSaved(label, new IntInputModel { Label = label, Value = overrideLvl, onChange = level => overrideLvl = level });
        AddButton("Запустить левел", () => FlowJumps.PlayLevel(Env.Instance.LevelChains, overrideLvl));
    }

    static void ShowMediationDebugger()
    {
        // The menu would cover it.
        DevContent.SetActive(false);
        Modules.Max.QvMaxManager.ShowMediationDebugger();
    }

    /// <summary>All panels share one file, so an id names the panel as well as the widget.</summary>
    void AddSaved<T>(string label, T widget) where T : WidgetModel
    {
        widget.id = $"{GetType().Name}/{label}";
        DevContent.AddWidget(widget);
    }
}

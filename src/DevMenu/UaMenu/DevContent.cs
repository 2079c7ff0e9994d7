using Engine;
using Engine.Hosting;
using Engine.Interface;
using Modules.Trellis.Serialization.Json;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using UaMenu.Constants;
using UaMenu.V2.Tabs;

namespace UaMenu.V2;

/// <summary>
/// The user-acquisition (UA) menu: tabbed pages of widgets with which an operator tunes the running game. F1 shows and hides it; four
/// fingers show it too. It is destroyed with its scene, and the next use of <see cref="Instance"/> creates an empty one.
/// </summary>
public sealed class DevContent : Component
{
    public const string UaDataFilename = "ua_data.json";
    public const string UaDataVersionKey = "appVersion";

    internal const string TemplateName = "DevMenu";

    const int OpeningTouches = 4;

    static readonly PerWorld<DevContent?> instance = new(() => null);
    static readonly PerWorld<bool> isSerializationEnabled = new(() => false);
    static readonly PerWorld<Action<bool>?> activeStateChanged = new(() => null);
    static readonly PerWorld<Action<float>?> menuOpacityChanged = new(() => null);
    static readonly Lazy<JsonSerializer> serializer =
        new(() => JsonSerializer.Create(new() { Converters = { new ColorConverter(), new VectorConverter() } }));

    /// <summary>The menu's background. Whether its object is active is whether the menu is shown.</summary>
    [Authored] public Image menuObject = null!;
    [Authored] public Image tabsBackground = null!;
    [Authored] public TabsWidget tabs = null!;
    [Authored] public Popup popup = null!;
    [Authored] public Button closeButton = null!;

    readonly List<WidgetView> views = [];
    readonly List<WidgetModel> widgets = [];
    int defaultTabIndex, nextIndexForId;
    JObject? serializedData;

    /// <summary>Raised with the new state when the menu is shown or hidden.</summary>
    public static event Action<bool>? OnActiveStateChanged
    {
        add => activeStateChanged.Value += value;
        remove => activeStateChanged.Value -= value;
    }

    /// <summary>Raised by the transparency slider with the new alpha of the backgrounds.</summary>
    public static event Action<float>? OnMenuOpacityChanged
    {
        add => menuOpacityChanged.Value += value;
        remove => menuOpacityChanged.Value -= value;
    }

    /// <summary>Raised when this menu is destroyed: the moment to leave the static events.</summary>
    public event Action? Destroyed;

    public static DevContent Instance =>
        instance.Value != null ? instance.Value : instance.Value = Instantiate(Assets.Load<DevContent>(TemplateName)!);

    /// <summary>
    /// Automatic saving: widgets are filled from the file as they are added, and it is written when the menu is hidden, or when the
    /// window loses the focus, is minimised or is closed. Switching it on reads the file.
    /// </summary>
    public static bool IsSerializationEnabled
    {
        get => isSerializationEnabled.Value;
        set
        {
            var menu = value ? Instance : null;
            isSerializationEnabled.Value = value;
            menu?.LoadUaData();
        }
    }

    public bool IsShown => menuObject.SceneObject.ActiveSelf;

    /// <summary>The added models, in the order of their entries in the file.</summary>
    public IReadOnlyList<WidgetModel> Widgets => widgets;

    internal static JsonSerializer Serializer => serializer.Value;

    /// <summary>Adds a widget to a page; a negative index means the default page. Null if the kind's template is missing.</summary>
    /// <exception cref="KeyNotFoundException">No template is registered for T.</exception>
    public T? AddWidget<T>(T widget, int tabIndex = -1) where T : WidgetModel =>
        AddWidget(widget, tabs.GetTabContainer(tabIndex < 0 ? defaultTabIndex : tabIndex));

    /// <summary>Adds a widget as the last child of a container. Null if the kind's template is missing.</summary>
    /// <exception cref="KeyNotFoundException">No template is registered for T.</exception>
    public T? AddWidget<T>(T widget, Transform container) where T : WidgetModel
    {
        if (WidgetsConfigStorage.Instance.GetPrefab<T>() is not { } template) return null;
        var view = Instantiate(template, container);
        if (string.IsNullOrEmpty(widget.id)) widget.id = GenerateWidgetId();
        view.Bind(widget);
        views.Add(view);
        widgets.Add(widget);
        if (widget.ShouldBeSerialized && IsSerializationEnabled) PopulateWidget(widget);
        return widget;
    }

    /// <summary>Removes the first widget with each id. Unknown ids are skipped.</summary>
    public void RemoveWidgets(params string[] widgetIds)
    {
        foreach (string id in widgetIds)
        {
            int index = widgets.FindIndex(widget => widget.id == id);
            if (index < 0) continue;
            if (views[index] != null) Destroy(views[index].SceneObject);
            views.RemoveAt(index);
            widgets.RemoveAt(index);
        }
    }

    public void SetDefaultTabIndex(int tabIndex) => defaultTabIndex = tabIndex;

    /// <summary>Shows or hides the menu.</summary>
    public void SetActive(bool state)
    {
        if (IsShown == state) return;
        // Ends an edit that is under way, so that what was typed counts.
        if (!state) EventSystem.Select(null);
        menuObject.SceneObject.SetActive(state);
        activeStateChanged.Value?.Invoke(state);
        if (!state && IsSerializationEnabled) SaveUaData();
    }

    /// <summary>Writes the file. Throws, leaving it as it was, if two widgets have one id.</summary>
    public void SaveData() => SaveUaData();

    /// <summary>Reads the file and applies it to the widgets, which raise their callbacks as for an edit.</summary>
    public void LoadData()
    {
        LoadUaData();
        // A callback may add or remove widgets.
        foreach (var widget in widgets.ToArray()) if (widget.ShouldBeSerialized) PopulateWidget(widget);
    }

    /// <summary>The per-frame check for the key and the gesture that open the menu.</summary>
    public void CheckInput()
    {
        if (Keys.IsPressed(Key.F1)) SetActive(!IsShown);
        else if (Pointers.HeldCount == OpeningTouches) SetActive(true);
    }

    /// <summary>Adds the slider for the alpha of the backgrounds. They start fully transparent, unless a value was stored.</summary>
    public void AddTransparencySlider(int tabIndex = -1)
    {
        var slider = new SliderModel { id = "transparency_slider", Label = Labels.TransparencySlider, Value = 1, onChange = SetOpacity };
        AddWidget(slider, tabIndex);
        if (IsSerializationEnabled && serializedData?.ContainsKey(slider.id) == true) return;
        slider.Value = 0;
    }

    public void AddBuildInfoWidget(int tabIndex = -1) => AddWidget(new BuildInfoModel(), tabIndex);

    /// <summary>Adds buttons for <see cref="SaveData"/> and <see cref="LoadData"/>. They work without automatic saving too.</summary>
    public void AddSaveLoadButtons(int tabIndex = -1) => AddWidget(new DoubleButtonModel
    {
        id = "save_button",
        MainButton = Labels.SaveButton,
        SecondaryButton = Labels.LoadButton,
        onMainButtonClick = () =>
        {
            SaveData();
            SystemToast.Show($"Сохранено. После перезапуска нажмите \"{Labels.LoadButton}\"");
        },
        onSecondaryButtonClick = () =>
        {
            LoadData();
            SystemToast.Show(serializedData switch
            {
                null => $"Файл {UaDataFilename} повреждён",
                { Count: 0 } => "Нет сохранённых значений",
                _ => $"Загружено из {UaDataFilename}",
            });
        },
    }, tabIndex);

    protected override void OnCreated()
    {
        closeButton.Clicked += () => SetActive(false);
        WindowFocus.Changed += OnWindowChanged;
        Visibility.Changed += OnWindowChanged;
        if (IsSerializationEnabled) LoadUaData();
    }

    protected override void OnLateFrame() => CheckInput();

    protected override void OnDestroyed()
    {
        WindowFocus.Changed -= OnWindowChanged;
        Visibility.Changed -= OnWindowChanged;
        Destroyed?.Invoke();
    }

    static string GetUaDataPath() => Path.Combine(Preferences.SaveFolder, UaDataFilename);

    string GenerateWidgetId() => $"widget_{++nextIndexForId}";

    void SetOpacity(float alpha)
    {
        menuObject.Alpha = alpha;
        tabsBackground.Alpha = alpha;
        menuOpacityChanged.Value?.Invoke(alpha);
    }

    void OnWindowChanged(bool isInUse)
    {
        if (isInUse || !IsSerializationEnabled) return;
        try
        {
            SaveUaData();
        }
        catch (Exception error)
        {
            // The window raises these events outside a frame, where an exception would end the program.
            Log.Exception(error, this);
        }
    }

    void LoadUaData()
    {
        serializedData = UaDataFile.Read(GetUaDataPath());
        if (serializedData == null) Log.Error("UA data is malformed");
    }

    void SaveUaData()
    {
        var entries = new JObject();
        foreach (var widget in widgets) if (widget.ShouldBeSerialized) entries.Add(widget.id!, widget.WriteEntry(Serializer));
        UaDataFile.Write(GetUaDataPath(), entries);
    }

    void PopulateWidget<T>(T widget) where T : WidgetModel
    {
        if (serializedData?[widget.id!] is not { } entry) return;
        try
        {
            widget.ReadEntry((JObject)entry, Serializer);
            widget.OnDataPopulated();
        }
        catch (Exception error)
        {
            Log.Warning($"The stored values of the widget \"{widget.id}\" could not be applied. {error}");
        }
    }
}

using Engine;
using Engine.Interface;

namespace DevMenu;

/// <summary>The window of the <see cref="DebugConsole"/>: the options of all containers, above the last lines of the log.</summary>
public sealed class ConsoleWindow : Component
{
    /// <summary>Seconds between two readings of the properties, which the game may change too.</summary>
    const float RefreshInterval = .25f;

    [Authored] public SceneObject panel = null!;
    [Authored] public Button closeButton = null!;
    [Authored] public Transform list = null!;

    readonly List<OptionSection> sections = [];
    bool isStale;
    double nextRefresh;

    public bool IsShown { get => panel.ActiveSelf; set => panel.SetActive(value); }

    /// <summary>The containers have changed. The rows are rebuilt when they are next to be seen.</summary>
    internal void Invalidate() => isStale = true;

    protected override void OnCreated()
    {
        SceneObject.KeepAcrossScenes();
        closeButton.Clicked += () => IsShown = false;
    }

    protected override void OnFrame()
    {
        if (Keys.IsPressed(Key.F2)) IsShown = !IsShown;
        if (!IsShown) return;
        if (isStale) Rebuild();
        if (Time.Real < nextRefresh) return;
        nextRefresh = Time.Real + RefreshInterval;
        foreach (var section in sections) section.Refresh();
    }

    void Rebuild()
    {
        isStale = false;
        foreach (var row in list.Children)
        {
            row.SceneObject.SetActive(false);
            Destroy(row.SceneObject);
        }
        sections.Clear();
        foreach (object container in DebugConsole.OptionContainers) sections.Add(new(container, list));
    }
}

using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace UaMenu.V2.Tabs;

/// <summary>The header of a page in the tab strip.</summary>
public sealed class Tab : Component
{
    [Authored] public Button button = null!;
    [Authored] public SceneObject activeState = null!, inactiveState = null!;

    /// <summary>The icon's image in each of the two looks.</summary>
    [Authored] public Image[] icons = [];

    bool selected;

    public event Action<Tab>? OnTabClicked;

    public bool ActiveTab
    {
        set
        {
            selected = value;
            activeState.SetActive(selected);
            inactiveState.SetActive(!selected);
        }
    }

    /// <summary>Null leaves the icon as it is.</summary>
    public void SetIcon(Sprite? sprite)
    {
        if (sprite == null) return;
        foreach (var icon in icons)
        {
            icon.Sprite = sprite;
            icon.Enabled = true;
        }
    }

    public void OnClick() => OnTabClicked?.Invoke(this);

    protected override void OnCreated() => button.Clicked += OnClick;
}

using Engine;
using Engine.Interface;
using Modules.UiKit.ElementUi;

namespace Modules.UiKit;

/// <summary>A settings popup assembled from self-contained elements. The game's own is a <see cref="SettingsPopupBase"/>.</summary>
public sealed class SettingsScreen : UiPopup
{
    [Authored] public Button hideButton = null!;
    [Authored] public List<BaseSettingsElementUi> elements = [];

    public override void Initialize(IScreenSettings? screenSettings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(screenSettings, stateEvents);
        foreach (var element in elements) element.Initialize(screenSettings);
    }

    /// <summary>Collects all elements among the active descendants; for the builder of a template.</summary>
    public void FillReferences() => elements = [.. ElementsIn(Transform)];

    protected override void OnShow()
    {
        base.OnShow();
        hideButton.Clicked += HideButton_OnClick;
    }

    protected override void OnHide()
    {
        base.OnHide();
        foreach (var element in elements) element.Deinitialize();
        hideButton.Clicked -= HideButton_OnClick;
    }

    /// <summary>Goes by each object's own flag, since nothing in a template counts as active.</summary>
    static IEnumerable<BaseSettingsElementUi> ElementsIn(Transform root) => root.SceneObject.Components.OfType<BaseSettingsElementUi>()
        .Concat(root.Children.Where(static child => child.SceneObject.ActiveSelf).SelectMany(ElementsIn));

    void HideButton_OnClick() => UiManager?.PopupManager.Hide(ItemType, null, null);
}

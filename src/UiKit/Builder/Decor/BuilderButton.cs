using Engine;
using Engine.Interface;

namespace Modules.UiKit.Builder;

/// <summary>The lobby's builder button, with a dot while there is decor that the player has not seen.</summary>
public class BuilderButton : Component
{
    [Authored] public Button button = null!;
    [Authored] public Graphic notificationIcon = null!;

    protected override void OnCreated() => button.Clicked += Button_OnClick;

    protected override void OnEnabled() =>
        notificationIcon.SceneObject.SetActive(BuilderService.Service?.DecorService.IsNewObjects() == true);

    /// <summary>A hook for subclasses. The lobby opens the builder through its own listener.</summary>
    protected virtual void Button_OnClick() { }
}

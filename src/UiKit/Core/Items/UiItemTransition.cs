using Engine;

namespace Modules.UiKit;

/// <summary>Plays the show and hide of the item on its object, and reports the end of each.</summary>
public abstract class UiItemTransition : Component
{
    public event Action? OnUiItemShown;
    public event Action? OnUiItemHidden;

    public virtual void PlayShowTransition() { }

    public virtual void PlayHideTransition() { }

    /// <summary>Called before each show.</summary>
    public virtual void Initialize() { }

    public virtual void OnShown() => OnUiItemShown?.Invoke();

    public virtual void OnHidden() => OnUiItemHidden?.Invoke();
}

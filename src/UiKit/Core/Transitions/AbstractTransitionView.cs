using Engine;

namespace Modules.UiKit;

/// <summary>A cover over the whole screen, to hide what changes behind it.</summary>
public abstract class AbstractTransitionView : Component
{
    /// <summary>The direction of the last fade that was asked for, also while it still runs.</summary>
    public abstract bool IsFadedIn { get; }

    public virtual void Initialize() { }

    /// <summary>Covers the screen, then calls back.</summary>
    public abstract void FadeIn(Action? callback);

    /// <summary>Uncovers the screen, then calls back.</summary>
    public abstract void FadeOut(Action? callback);
}

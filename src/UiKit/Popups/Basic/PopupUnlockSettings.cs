using Engine;

namespace Modules.UiKit;

public interface IPopupUnlockSettings : IScreenSettings
{
    Action? OnScreenHide { get; }
    Reward? Reward { get; }

    /// <summary>The trigger or animator state that the reward's object plays; may be null.</summary>
    string? RewardObjectAnimatorStateName { get; }

    /// <summary>Creates the reward's object under a parent. It takes precedence over the reward's preview object and icon.</summary>
    Func<Transform, SceneObject>? RewardObjectFactory { get; }
}

public sealed class PopupUnlockSettings : IPopupUnlockSettings
{
    public Action? OnScreenHide { get; set; }
    public Reward? Reward { get; set; }
    public string? RewardObjectAnimatorStateName { get; set; }
    public Func<Transform, SceneObject>? RewardObjectFactory { get; set; }
}

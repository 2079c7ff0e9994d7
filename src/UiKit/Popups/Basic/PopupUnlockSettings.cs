using Engine;
using Engine.Rendering;

namespace Modules.UiKit;

public interface IPopupUnlockSettings : IScreenSettings
{
    Action? OnScreenHide { get; }
    Reward? Reward { get; }

    /// <summary>What the reward's object does: a trigger, or a state of its animator.</summary>
    string? RewardObjectAnimatorStateName { get; }

    /// <summary>Makes the reward's object below a parent. It goes before everything that the reward has to show.</summary>
    Func<Transform, SceneObject>? RewardObjectFactory { get; }
}

public sealed class PopupUnlockSettings : IPopupUnlockSettings
{
    public Action? OnScreenHide { get; set; }
    public Reward? Reward { get; set; }
    public string? RewardObjectAnimatorStateName { get; set; }
    public Func<Transform, SceneObject>? RewardObjectFactory { get; set; }
}

public interface IInfoPopupSettings : IScreenSettings
{
    Sprite? RewardImage { get; }
    bool HasPet { get; }
}

/// <summary>For the "Info" popup.</summary>
public sealed class InfoPopupSettings : IInfoPopupSettings
{
    public Sprite? RewardImage { get; set; }
    public bool HasPet { get; set; }
}

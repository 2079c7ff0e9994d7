using Engine;
using Engine.Rendering;

namespace Modules.UiKit;

/// <summary>Settings for a panel that presents a new item.</summary>
public interface INewItemUnlockPanelSettings : IScreenSettings
{
    SceneObject? RewardObject { get; }
    Action? HideCallback { get; }
}

/// <inheritdoc cref="INewItemUnlockPanelSettings"/>
public sealed class NewItemUnlockPanelSettings : INewItemUnlockPanelSettings
{
    public SceneObject? RewardObject { get; set; }
    public Action? HideCallback { get; set; }
}

/// <summary>Settings for a panel that presents an amount of a currency.</summary>
public interface IRewardTicketsPanelSettings : IScreenSettings
{
    Sprite? RewardSprite { get; }
    int RewardAmount { get; }
    Action? HideCallback { get; }
}

/// <inheritdoc cref="IRewardTicketsPanelSettings"/>
public sealed class RewardTicketsPanelSettings : IRewardTicketsPanelSettings
{
    public Sprite? RewardSprite { get; set; }
    public int RewardAmount { get; set; }
    public Action? HideCallback { get; set; }
}

using Engine;
using Engine.Rendering;
using Modules.UiKit;

/// <summary>Settings of the unlock popup for one reward.</summary>
public sealed class CustomPopupUnlockSettings(
    Reward? reward = null, Func<Transform, SceneObject>? rewardObjectFactory = null, string? stateName = null) : IPopupUnlockSettings
{
    public Sprite? RewardSprite => Reward?.Icon;
    public SceneObject? RewardObject => Reward?.PreviewObject;
    public Func<Transform, SceneObject>? RewardObjectFactory => rewardObjectFactory;
    public string? RewardObjectAnimatorStateName => stateName;
    public int RewardAmount => Reward?.Amount ?? 0;
    public Reward? Reward => reward;
    public Action? OnScreenHide { get; set; }
}

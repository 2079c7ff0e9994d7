/*
 * Adds a lap count, an idle effect and a done icon to the shared reward display. SetClaimed first
 * runs the base blend, which also covers the extra images and the lap label listed here, and then
 * switches the effect and the icon. The icon's tween has this component as its id, so the
 * inherited Deinitialize kills it too.
 */
using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>A reward for a number of laps.</summary>
public sealed class MonopolyLapsElement : MonopolyElement
{
    /// <summary>The icon's scale for an item.</summary>
    [Authored] public float ScaleIconSkinsMultiplier = .3f;
    [Authored] public BlendImage backBlendImage = null!, lapsInfoBlendImage = null!;
    [Authored] public Label lapsTextInfo = null!;
    [Authored] public SceneObject claimDoneIcon = null!;
    [Authored] public Particles idleEffect = null!;
    [Authored] public VectorAnimation claimDoneAnimation = new();

    protected override List<BlendImage> BlendImages => [icon, backBlendImage, lapsInfoBlendImage];

    protected override List<Label> TextToAnimateMaterial => [textInfo, lapsTextInfo];

    public void SetLapsesInfo(int count) => lapsTextInfo.Text = count.ToString();

    public override void RefreshVisual()
    {
        base.RefreshVisual();
        icon.Transform.LocalScale = new(RewardData?.Type == RewardType.Currency ? 1 : ScaleIconSkinsMultiplier);
    }

    public override void SetClaimed(bool claimed, bool isImmediately)
    {
        base.SetClaimed(claimed, isImmediately);
        idleEffect.SetPlaying(!claimed);
        // An animated return to unclaimed keeps the icon active so that its reversed scaling can
        // be seen, and the callback below hides it at the end. An immediate one hides it here.
        claimDoneIcon.SetActive(claimed || !isImmediately);
        // The immediate path sets the end scale for both states, since an unclaimed icon is
        // already inactive.
        if (isImmediately) ScaleCheck(claimDoneAnimation.endValue);
        else claimDoneAnimation.Play(ScaleCheck, this, () => claimDoneIcon.SetActive(claimed), isReversed: !claimed);
    }

    /// <summary>
    /// Goes by the icon's active flag and not by IsClaimed, so the effect stays off while the icon
    /// is still scaling away.
    /// </summary>
    public void UpdateIdleEffectAppearance() => idleEffect.SetPlaying(!claimDoneIcon.ActiveSelf);

    public override void ShowWinEffect() { }

    protected override Sprite? GetRewardActiveSprite(Reward reward) => reward.Icon;

    protected override Texture? GetRewardClaimedTexture(Reward reward) => reward.InactiveIcon?.Texture;

    void ScaleCheck(Vector3 scale) => claimDoneIcon.Transform.LocalScale = scale;
}

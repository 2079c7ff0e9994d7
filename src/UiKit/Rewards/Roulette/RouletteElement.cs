/*
 * Shows one slot as two icons, an amount and a background colour. Initialize binds the slot, and
 * RefreshVisual then switches between the available and the claimed look from its isActive flag. A
 * change of that flag stays unseen until RefreshVisual runs again.
 */
using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Modules.UiKit;

/// <summary>The view of one segment of the wheel.</summary>
public class RouletteElement : Component
{
    [Authored] public Image backImage = null!, activeIcon = null!, claimedIcon = null!;
    [Authored] public Label textInfo = null!;
    [Authored] public SceneObject availableRoot = null!, claimedRoot = null!;
    [Authored] public Particles idleRewardEffect = null!;

    /// <summary>The slot that it shows; null leaves the segment empty.</summary>
    public virtual RouletteRewardContainer? RouletteRewardContainer { get; set; }

    public virtual void Initialize(RouletteRewardContainer container)
    {
        // Both icons are filled now, so a later win needs only RefreshVisual to swap the roots.
        RouletteRewardContainer = container;
        activeIcon.Sprite = container.reward.Icon;
        claimedIcon.Sprite = container.reward.InactiveIcon;
        textInfo.Text = container.reward.Amount.ToString();
        textInfo.SceneObject.SetActive(container.reward.Type == RewardType.Currency);
    }

    public virtual void RefreshVisual()
    {
        // Both patterns fail on null, so a segment without a slot shows neither root.
        RouletteUtil.SetObjectActive(availableRoot, RouletteRewardContainer is { isActive: true });
        RouletteUtil.SetObjectActive(claimedRoot, RouletteRewardContainer is { isActive: false });
    }

    public virtual void ShowWinEffect() => idleRewardEffect.Play();

    public virtual void HideWinEffect() => idleRewardEffect.Stop();

    public virtual void SetBackColor(Color color) => backImage.Color = color;

    /// <summary>
    /// Stops a win effect left from before the segment was disabled.
    /// </summary>
    protected override void OnEnabled() => HideWinEffect();

    protected override void OnDisabled() => Tweens.Kill(this);
}

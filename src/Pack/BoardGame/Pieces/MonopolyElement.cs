using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>A reward on the board or over the laps bar. It is greyed out when it is claimed.</summary>
public abstract class MonopolyElement : Component
{
    [Authored] public Label textInfo = null!;
    [Authored] public BlendImage icon = null!;
    [Authored] public Transform iconCurrencyTransform = null!;

    /// <summary>Each goes from the unclaimed state to the claimed one.</summary>
    [Authored] public ColorAnimation materialTextOutlineAnimation = new(), materialTextAnimation = new();
    [Authored] public FactorAnimation materialBlendAnimation = new();

    public Transform IconCurrencyTransform => iconCurrencyTransform;

    /// <summary>Null until <see cref="SetupReward"/>.</summary>
    public Reward? RewardData { get; private set; }

    public bool IsClaimed { get; private set; }

    protected virtual List<BlendImage> BlendImages => [icon];

    protected virtual List<Label> TextToAnimateMaterial => [textInfo];

    /// <summary>A reward without an inactive icon is shown at half alpha once it is claimed.</summary>
    public void SetupReward(Reward reward)
    {
        RewardData = reward;
        foreach (var image in BlendImages)
        {
            image.CreateTextureComponent(materialBlendAnimation);
            image.TextureBlender!.SetBlendFactor(0);
        }
        icon.TextureBlender!.SetupTextures(reward.Icon?.Texture, GetRewardClaimedTexture(reward));
    }

    public virtual void SetClaimed(bool claimed, bool isImmediately)
    {
        IsClaimed = claimed;
        foreach (var image in BlendImages)
        {
            if (claimed) image.TextureBlender?.BlendToSecond(isImmediately);
            else image.TextureBlender?.BlendToFirst(isImmediately);
        }
        var labels = TextToAnimateMaterial;
        // The outline comes first: a change of a label's style resets its colour.
        Animate(materialTextOutlineAnimation, color => labels.ForEach(label => label.OutlineColor = color));
        Animate(materialTextAnimation, color => labels.ForEach(label => label.Color = color));

        void Animate(ColorAnimation animation, Action<Color> setter)
        {
            if (isImmediately) setter(claimed ? animation.endValue : animation.beginValue);
            else animation.Play(setter, this, isReversed: !claimed);
        }
    }

    public virtual void RefreshVisual()
    {
        if (RewardData is not { } reward) return;
        if (reward.Type is not (RewardType.Currency or RewardType.Content)) CustomDebug.Log($"Not implemented logic for {reward.Type}");
        textInfo.Text = reward.Type == RewardType.Currency ? reward.Amount.ToString() : "";
        icon.Image.ShowNative(GetRewardActiveSprite(reward));
    }

    public abstract void ShowWinEffect();

    public void Deinitialize()
    {
        foreach (var image in BlendImages) image.TextureBlender?.Deinitialize();
        Tweens.Kill(this);
    }

    protected abstract Sprite? GetRewardActiveSprite(Reward reward);

    protected abstract Texture? GetRewardClaimedTexture(Reward reward);
}

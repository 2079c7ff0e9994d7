/*
 * Adds to the shared reward display a tile that is raised or lowered and an announcer that floats
 * the reward's icon and amount. The claimed look comes from the base class, which blends the three
 * images listed here. Bump tweens use this component as their id, so the inherited Deinitialize
 * kills them with the colour tweens, while the announcer owns its tweens and needs its own
 * Deinitialize.
 */
using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>A cell of the board. It rises under the hero.</summary>
public sealed class MonopolyDeskElement : MonopolyElement
{
    public enum ColorType { None = 0, Yellow = 1, Blue = 2 }

    [Authored] public ColorType type;
    [Authored] public RectTransform backUpRectTransform = null!;
    [Authored] public BlendImage backUpBlendImage = null!, backDownBlendImage = null!;
    [Authored] public Particles stepRootEffect = null!;
    [Authored] public MonopolyCurrencyAnnouncer announcer = null!;

    /// <summary>From the lowered anchored position of the tile to the raised one.</summary>
    [Authored] public VectorAnimation deskElementBumpAnimation = new();

    VectorAnimation? bumpAnimation;

    /// <summary>The anchored position that the hero hops to.</summary>
    public Vector2 Position => ((RectTransform)Transform).AnchoredPosition;

    protected override List<BlendImage> BlendImages => [icon, backUpBlendImage, backDownBlendImage];

    public void PlayBumpAnimation(bool isBumped, bool isImmediately)
    {
        if (bumpAnimation == null)
        {
            // Set up from the authored animation on the first call and reused by all later ones.
            bumpAnimation = new();
            bumpAnimation.SetupData(deskElementBumpAnimation);
        }
        // The raised position is endValue and the lowered one beginValue, so lowering is the same
        // tween played in reverse.
        if (isImmediately) MoveTile(isBumped ? bumpAnimation.endValue : bumpAnimation.beginValue);
        else bumpAnimation.Play(MoveTile, this, isReversed: !isBumped);
    }

    public void PlayStepEffect()
    {
        stepRootEffect.Play();
        ShowCurrencyAnnouncer();
    }

    public void ShowCurrencyAnnouncer() => announcer.PlayLocal();

    /// <summary>
    /// Needs SetupReward first: RewardData is null until then and this line would throw.
    /// </summary>
    public void InitializeRewardInAnnouncer() => announcer.SetupValues(RewardData!.Icon, RewardData.Amount.ToString());

    public override void ShowWinEffect() { }

    protected override Sprite? GetRewardActiveSprite(Reward reward) => reward.Icon;

    protected override Texture? GetRewardClaimedTexture(Reward reward) => reward.InactiveIcon?.Texture;

    void MoveTile(Vector3 position) => backUpRectTransform.AnchoredPosition = position.AsVector2();
}

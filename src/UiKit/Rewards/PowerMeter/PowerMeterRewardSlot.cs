using Engine;
using Engine.Animation;
using Engine.Interface;

namespace Modules.UiKit;

/// <summary>Shows the reward of one strike on the meter.</summary>
public class PowerMeterRewardSlot : Component
{
    [Authored] public Image image = null!;
    [Authored] public Label rewardText = null!;
    [Authored] public Skeleton powerMeterAnimator = null!;

    /// <summary>The skeleton's slot and attachment behind an amount.</summary>
    [Authored] public string textSlotName = "", textAttachmentName = "";

    public Reward? RewardItem { get; private set; }

    /// <summary>The world position of the image.</summary>
    public Vector3 ImageRoot => image.Transform.Position;

    public virtual void Initialize(Reward reward)
    {
        RewardItem = reward;
        bool isCurrency = reward.Type == RewardType.Currency;
        SetAttachmentEnabled(isCurrency);
        rewardText.Text = reward.Amount.ToString();
        rewardText.SceneObject.SetActive(isCurrency);
        image.Sprite = reward.Icon;
    }

    public virtual void SetAttachmentEnabled(bool enabled) =>
        powerMeterAnimator.SetAttachment(textSlotName, enabled ? textAttachmentName : null);
}

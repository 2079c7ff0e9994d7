using Engine;
using Engine.Animation;
using Engine.Interface;
using Modules.General.Abstraction;

namespace Modules.UiKit.Builder;

/// <summary>The card of one variant in the unlock panel.</summary>
public class BuilderVariantCell : Component
{
    static readonly int IsSelected = Animator.IdOf("IsSelected");

    [Authored] public Image variantImage = null!;
    [Authored] public Animator selectionAnimator = null!;
    [Authored] public Button selectButton = null!;

    /// <summary>Carries a plain button in the currency template, and a rewarded-video button in the other.</summary>
    [Authored] public SceneObject actionButtonGo = null!;

    /// <summary>The price is appended to the text that this label has in the template.</summary>
    [Authored] public Label? priceLabel;

    Action? onHammer;
    Action<AdActionResultType>? onReward;

    /// <summary>Raised by a click on the card, and before either way to unlock is reported.</summary>
    public event Action<BuilderVariantCell>? SelectClick;

    public ItemVariant Variant { get; private set; } = null!;
    public SceneObject ActionButtonGo => actionButtonGo;

    /// <exception cref="InvalidOperationException">The variant has no unlock type.</exception>
    public void Initialize(string itemId, ItemVariant variant, string rewardedVideoPlacement, Action onHammer,
        Action<AdActionResultType> onReward)
    {
        Variant = variant;
        variantImage.Sprite = variant.Sprite;
        priceLabel?.Text += BuilderData.Instance.GetItemData(itemId).Price;
        this.onHammer = onHammer;
        this.onReward = onReward;
        if (NeedsVideo())
        {
            GetRewardedVideoButton().Initialize(rewardedVideoPlacement);
            GetRewardedVideoButton().OnRewardedVideoShown += VideoButton_OnShown;
        }
        else GetHammersButton().Clicked += HammersButton_OnClick;
    }

    public void SetSelected(bool isSelected) => selectionAnimator.SetFlag(IsSelected, isSelected);

    public Button GetHammersButton() => actionButtonGo.GetComponent<Button>()!;

    public RewardedVideoAdvertisingButton GetRewardedVideoButton() => actionButtonGo.GetComponent<RewardedVideoAdvertisingButton>()!;

    public void Dispose()
    {
        if (actionButtonGo == null) return;                 // destroyed with its screen
        if (NeedsVideo())
        {
            GetRewardedVideoButton().StopRewardRequest();
            GetRewardedVideoButton().OnRewardedVideoShown -= VideoButton_OnShown;
        }
        else GetHammersButton().Clicked -= HammersButton_OnClick;
    }

    protected override void OnCreated() => selectButton.Clicked += Select;

    bool NeedsVideo() => Variant.UnlockType switch
    {
        ItemUnlockType.RewardedVideo => true,
        ItemUnlockType.Hammers => false,
        _ => throw new InvalidOperationException($"The variant \"{Variant.VariantId}\" has no unlock type."),
    };

    void Select() => SelectClick?.Invoke(this);

    void HammersButton_OnClick()
    {
        Select();
        onHammer?.Invoke();
    }

    void VideoButton_OnShown(AdActionResultType result)
    {
        Select();
        onReward?.Invoke(result);
    }
}

using Engine;
using Engine.Interface;
using Engine.Rendering;
using Modules.General;
using Modules.General.Abstraction;

namespace Modules.UiKit;

/// <summary>One offer of the <see cref="ShopScreen"/>: a card, or a chest in the lottery. Durations are unscaled seconds.</summary>
public class ShopScreenSlot : Component
{
    [Authored] public SingleRewardedVideoButton rewardedVideoButton = null!;
    [Authored] public Button currencyButton = null!, lotteryButton = null!;
    [Authored] public Image currencyImage = null!, rewardImage = null!, currencyRewardImage = null!;
    [Authored] public Label buttonText = null!, currencyCount = null!, rewardAmount = null!, lotteryRewardAmount = null!;
    [Authored] public SceneObject rewardedVideoButtonRoot = null!, currencyButtonRoot = null!, rewardRoot = null!, lotteryImageRoot = null!;
    [Authored] public CanvasGroup videoButtonCanvasGroup = null!, rewardGotMark = null!;
    [Authored] public float videoButtonShowDuration = .2f, rewardGotMarkFadeDuration = .2f;
    [Authored] public LotteryElementController lotteryElementController = null!;
    [Authored] public Transform fxTrailStartPosition = null!;
    [Authored] public string rvButtonText = "FREE", lotteryButtonText = "OPEN";
    [Authored] public Image lotteryRewardImage = null!, currencyLotteryRewardImage = null!;
    [Authored] public Transform lotteryRewardRoot = null!, lotteryElementRoot = null!;

    /// <summary>Where the chest stands before the free one is chosen, and afterwards.</summary>
    [Authored] public Transform startPosition = null!, endPosition = null!;
    [Authored] public float lotteryTweenDuration = .2f;
    [Authored] public SoundSettings openSlotSound = new();
    [Authored] public Particles buttonEffect = null!, rewardEffect = null!;
    [Authored] public float lotteryRewardScaleDuration = .5f, lotteryRewardScaleDelay = .3f;
    [Authored] public float chestHideScaleDuration = .3f, chestHideScaleDelay = .3f;

    protected string placement = "";
    protected ShopSlotButtonType currentType;
    protected Func<int> getCurrencyCount = null!;
    protected int price;
    protected Action<int> spendMoney = null!;
    protected Action<Reward, Transform> onRewardGet = null!;
    protected Reward reward = null!;
    protected ShopScreenType screenType;
    protected Action onFreeLotteryOpened = null!;
    protected IShopScreenSettings shopScreenSettings = null!;

    bool isOpened;

    /// <summary>Raised once, in the frame that takes the price and before any animation: the moment to credit the reward.</summary>
    public event Action<Reward>? Opened;

    public bool CanBeOpened => getCurrencyCount() >= price;

    bool IsLottery => screenType == ShopScreenType.Lottery;

    public virtual void Initialize(ThreeItemShopRewardInfo info, Func<int> getCurrencyCount, Action<int> spendMoney,
        Action<Reward, Transform> onRewardGet, ShopScreenType screenType, Action onFreeLotteryOpened, IShopScreenSettings settings,
        string placement)
    {
        reward = info.reward;
        price = info.price;
        shopScreenSettings = settings;
        this.getCurrencyCount = getCurrencyCount;
        this.spendMoney = spendMoney;
        this.onRewardGet = onRewardGet;
        this.screenType = screenType;
        this.onFreeLotteryOpened = onFreeLotteryOpened;
        this.placement = placement;
        isOpened = false;

        currentType = IsLottery || info.isAds ? ShopSlotButtonType.Advertising : ShopSlotButtonType.Currency;
        if (currentType == ShopSlotButtonType.Advertising) rewardedVideoButton.Initialize(placement);
        else
        {
            currencyImage.Sprite = info.currencyIcon;
            currencyCount.Text = price.ToString();
        }
        if (IsLottery)
        {
            lotteryElementController.Initialize();
            lotteryElementRoot.LocalPosition = startPosition.LocalPosition;
            ShowReward(lotteryRewardImage, currencyLotteryRewardImage, lotteryRewardAmount, reward.Amount.ToString());
        }
        else ShowReward(rewardImage, currencyRewardImage, rewardAmount, $"+{reward.Amount}");
        buttonText.Text = IsLottery ? lotteryButtonText : rvButtonText;
        lotteryButton.Interactable = IsLottery;
        videoButtonCanvasGroup.Alpha = IsLottery ? 0 : 1;
        videoButtonCanvasGroup.Interactable = !IsLottery;

        rewardedVideoButtonRoot.SetActive(currentType == ShopSlotButtonType.Advertising);
        currencyButtonRoot.SetActive(currentType == ShopSlotButtonType.Currency);
        rewardGotMark.Alpha = 0;
        rewardRoot.SetActive(!IsLottery);
        lotteryImageRoot.SetActive(IsLottery);
        lotteryRewardRoot.LocalScale = Vector3.Zero;
        lotteryElementRoot.LocalScale = Vector3.One;
        PowerMeterEffects.StopAndRewind(buttonEffect, rewardEffect);
    }

    /// <summary>The free chest has been chosen: this one makes room for its video button.</summary>
    public virtual void MoveLotteryChests()
    {
        lotteryButton.Interactable = false;
        lotteryElementRoot.LocalMoveTo(endPosition.LocalPosition, lotteryTweenDuration).Unscaled().WithId(this);
        videoButtonCanvasGroup.Interactable = true;
        videoButtonCanvasGroup.FadeTo(1, videoButtonShowDuration).Unscaled().WithId(this);
    }

    protected override void OnEnabled()
    {
        rewardedVideoButton.OnRewardedVideoShown += RewardedVideoButton_OnRewardedVideoShown;
        currencyButton.Clicked += CurrencyButton_OnClick;
        lotteryButton.Clicked += LotteryButton_OnClick;
    }

    protected override void OnDisabled()
    {
        rewardedVideoButton.OnRewardedVideoShown -= RewardedVideoButton_OnRewardedVideoShown;
        currencyButton.Clicked -= CurrencyButton_OnClick;
        lotteryButton.Clicked -= LotteryButton_OnClick;
        Tweens.Kill(this);
    }

    /// <summary>Shows the slot as opened.</summary>
    protected virtual void UpdateVisual()
    {
        openSlotSound.PlayBy(Services.SoundManager);
        buttonEffect.Play();
        rewardedVideoButtonRoot.SetActive(false);
        currencyButtonRoot.SetActive(false);
        rewardGotMark.FadeTo(1, rewardGotMarkFadeDuration).Unscaled().WithId(this);
        rewardRoot.SetActive(!IsLottery);
        lotteryRewardRoot.SceneObject.SetActive(IsLottery);
        if (IsLottery)
            this.CallAfter(chestHideScaleDelay, () => lotteryElementRoot.ScaleTo(0, chestHideScaleDuration).Unscaled().WithId(this));
    }

    protected virtual void RewardedVideoButton_OnRewardedVideoShown(AdActionResultType result)
    {
        if (result == AdActionResultType.Success && !isOpened) Open();
    }

    protected virtual void CurrencyButton_OnClick()
    {
        if (isOpened) return;
        if (!CanBeOpened)
        {
            Services.GetService<IUiManager>()?.Show(UiPopupType.NotEnoughMoney, null, null);
            return;
        }
        spendMoney(price);
        Open();
    }

    protected virtual void LotteryButton_OnClick()
    {
        if (isOpened) return;
        onFreeLotteryOpened();
        Open();
    }

    void ShowReward(Image itemImage, Image coinsImage, Label amount, string amountText)
    {
        bool isCurrency = reward.Type == RewardType.Currency;
        (isCurrency ? coinsImage : itemImage).Sprite = reward.FlatIcon;
        itemImage.SceneObject.SetActive(!isCurrency);
        coinsImage.SceneObject.SetActive(isCurrency);
        amount.SceneObject.SetActive(isCurrency);
        amount.Text = amountText;
    }

    void Open()
    {
        isOpened = true;
        Opened?.Invoke(reward);
        UpdateVisual();
        if (!IsLottery)
        {
            onRewardGet(reward, fxTrailStartPosition);
            return;
        }
        this.CallAfter(lotteryRewardScaleDelay, () =>
        {
            rewardEffect.Play();
            lotteryRewardRoot.ScaleTo(1, lotteryRewardScaleDuration).Eased(Ease.OutBack).Unscaled().WithId(this);
        });
        lotteryElementController.PlayReceiveAnimation(() => onRewardGet(reward, fxTrailStartPosition));
    }
}

using Art.Controls;
using Art.Rewards;
using Engine;
using Engine.Interface;
using Engine.Rendering;
using Modules.UiKit;
using Modules.UiKit.FlowKit.Tessel;

namespace Showcases;

/// <summary>A reward screen that the game's flow doesn't show, on the pack's services. Behind it is a button that opens it again.</summary>
public abstract class KitRewardShowcase(string screenType) : Showcase
{
    const int StartCoins = 500;

    SceneObject againButton = null!;

    protected static string[] Lists => ["Heroes"];

    protected PackHost Host { get; private set; } = null!;

    /// <summary>How often the screen has been opened, from 1.</summary>
    protected int Visit { get; private set; }

    protected int Balance => Host.Balance(CurrencyKeys.Soft);

    public sealed override void Build() => Start(new PackHost());

    /// <summary>Opens the screen on a host of the caller's.</summary>
    public void Start(PackHost host)
    {
        Host = host;
        Visit = 0;
        host.StartWith(CurrencyKeys.Soft, StartCoins);
        // The game's own popup of this type needs the running game.
        host.Ui.PopupManager.ItemsPrefabs[UiPopupType.Unlock] =
            Assets.Load<SceneObject>(UnlockPopupContent.Template)!.GetComponent<UiPopupUnlock>()!;
        var background = Canvas.Make("Background", UiRoot.ScreenOrder - 1).Transform;
        Kit.Backdrop(background, Fairground.Gift);
        var again = Kit.MainButton(Kit.Stage(background), "AGAIN");
        again.Clicked += Open;
        againButton = again.SceneObject;
        Open();
    }

    protected static Sprite? Icon(string name) => Assets.Load<Sprite>($"icons/{name}");

    protected static Reward Coins(int amount) => Reward.CreateCurrencyReward(amount, Icon("coin-heap"), CurrencyKeys.Soft, "");

    protected static Reward Gems(int amount) => Reward.CreateCurrencyReward(amount, Icon("gem"), CurrencyKeys.Hard, "");

    protected abstract IScreenSettings MakeSettings();

    /// <summary>An item needs nothing here: the pool remembers it.</summary>
    protected void Credit(Reward reward)
    {
        if (reward.Type == RewardType.Currency) Host.Add(reward.Id, reward.Amount);
    }

    protected void OfferAnotherVisit() => againButton.SetActive(true);

    void Open()
    {
        againButton.SetActive(false);
        Visit++;
        Host.Ui.Show(screenType, MakeSettings(), null);
    }
}

/// <summary>The kit's result screen. Every other visit fills the bar, the first one too; the others are bonus levels.</summary>
public sealed class KitResultShowcase() : KitRewardShowcase(UiScreenType.Result)
{
    protected override IScreenSettings MakeSettings()
    {
        bool fillsBar = Visit % 2 == 1;
        return new ResultScreenSettings
        {
            LevelNumber = Visit,
            HeaderText = fillsBar ? "LEVEL DONE!" : "BONUS DONE!",
            ShouldIncludeLevelInHeader = fillsBar,
            CurrencyRewards = [Coins(50), Gems(2)],
            StartProgress = fillsBar ? .5f : 0,
            EndProgress = fillsBar ? 1 : .5f,
            RewardButtonReward = Coins(150),
            NormalButtonReward = Coins(50),
            GetRewardPoolLists = static () => Lists,
            OnClaimedCallback = Credit,
            OnScreenHide = OfferAnotherVisit,
        };
    }
}

/// <summary>The 3D power meter, with and without outlines in turn.</summary>
public sealed class PowerMeter3DShowcase() : KitRewardShowcase(UiScreenType.PowerMeter3D)
{
    protected override IScreenSettings MakeSettings() => new PowerMeter3DSettings
    {
        PowerMeterType = Visit % 2 == 1 ? PowerMeterType.Outline : PowerMeterType.NoOutline,
        CurrencyReward = Coins(50),
        GetRewardPoolListsSlot = static _ => Lists,
        GetRewardForSlot = static slot => Coins(100 * slot),
        GetMoney = () => Balance,
        OnRewardGet = Credit,
        OnScreenHide = OfferAnotherVisit,
    };
}

/// <summary>The shop screen as a shop; the coins are enough for one of the two items that have a price.</summary>
public class ShopShowcase() : KitRewardShowcase(UiScreenType.Shop)
{
    const int Price = 350;

    protected virtual ShopScreenType Kind => ShopScreenType.Default;

    protected override IScreenSettings MakeSettings() => new ShopScreenSettings
    {
        ShopScreenType = Kind,
        GetRewardsPoolListsSlot = static _ => Lists,
        GetSlotPrice = static _ => Price,
        GetSlotCurrencyIcon = static _ => Icon("coin"),
        GetCurrencyCount = () => Balance,
        GetRewardForSlot = static slot => Coins(100 * (slot + 1)),
        GetCurrencyRewards = static () => [Coins(75), Gems(5)],
        OnClaimedCallback = Credit,
        OnScreenHide = OfferAnotherVisit,
        SpendMoney = price => Host.Add(CurrencyKeys.Soft, -price),
        CharacterSkinName = Kind == ShopScreenType.Default ? ShopContent.PlainSkin : ShopContent.FestiveSkin,
        CharacterAnimationName = ShopContent.Greeting,
        ShouldDestroyView = static _ => true,
        Placement = Kind == ShopScreenType.Lottery ? RewardedVideoPlacements.Lottery : RewardedVideoPlacements.VipShop,
    };
}

/// <summary>The shop screen as a lottery: one chest is free, the other two cost a video each.</summary>
public sealed class LotteryShowcase : ShopShowcase
{
    protected override ShopScreenType Kind => ShopScreenType.Lottery;
}

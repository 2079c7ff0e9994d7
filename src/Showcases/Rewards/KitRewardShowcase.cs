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
        var background = Canvas.Make("Background", UiRoot.ScreenOrder - 1).Transform;
        Kit.Backdrop(background, Fairground.Gift);
        var again = Kit.MainButton(Kit.DesignFrame(background), "AGAIN");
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

namespace Modules.UiKit.FlowKit.Tessel.Builder;

/// <summary>An offer of one currency for another.</summary>
public interface ICurrencyButtonProposal
{
    Reward RewardForCurrency { get; }

    float PriceAmount { get; }

    string PriceCurrencyType { get; }
}

public class CurrencyButtonProposal : ICurrencyButtonProposal
{
    public float PriceAmount { get; set; } = 60;

    public string PriceCurrencyType { get; set; } = CurrencyKeys.Hard;

    public int RewardAmount => 10;

    public string RewardCurrencyType => CurrencyKeys.Hammers;

    public Reward RewardForCurrency => Reward.CreateCurrencyReward(RewardAmount, null, RewardCurrencyType, contentType: "");
}

/// <summary>An offer of a currency for a rewarded video.</summary>
public interface IRewardedVideoProposal
{
    /// <summary>Seconds from one video until the next is offered.</summary>
    float TimerCooldown { get; }

    Reward CurrencyRewardForVideo { get; }

    string RewardedVideoPlacement { get; }
}

public class RewardedVideoProposal : IRewardedVideoProposal
{
    public string RewardedVideoPlacement => "get_hammers_button";

    public float TimerCooldown => 0;

    public int RewardAmount => 5;

    public string RewardCurrencyType => CurrencyKeys.Hammers;

    public Reward CurrencyRewardForVideo => Reward.CreateCurrencyReward(RewardAmount, null, RewardCurrencyType, contentType: "");
}

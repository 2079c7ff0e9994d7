namespace Modules.UiKit.FlowKit.Tessel.Builder;

/// <summary>What completing an object or a room earns.</summary>
public interface IBuilderRewards
{
    void Initialize(IBuilderSettings builderSettings);

    Reward GetObjectCompleteReward(string objectKey);

    /// <summary>Null if there is nothing left to win.</summary>
    Reward? GetRoomCompleteReward(int roomIndex, bool shouldSkipReservedReward, bool shouldReserveReward);
}

/// <summary>The default: currency for an object, and for a room the next item of the rewards pool, whichever room it is.</summary>
public class BuilderRewards : IBuilderRewards
{
    IBuilderObjectSettings settings = null!;
    string[] rewardsLists = [];
    string metaName = "";

    public string MetaName => metaName;

    public string[] RewardsLists => rewardsLists;

    /// <summary>For an object without settings.</summary>
    public CurrencyData ObjectCompleteDefaultReward => new() { amount = 5, currencyKey = CurrencyKeys.Hard };

    public void Initialize(IBuilderSettings builderSettings)
    {
        settings = builderSettings.Objects;
        rewardsLists = builderSettings.Rooms.RoomsRewardListsNames;
        metaName = builderSettings.MetaName;
    }

    public Reward GetObjectCompleteReward(string objectKey) =>
        (settings.GetData(objectKey)?.completeReward ?? ObjectCompleteDefaultReward).ToReward();

    public Reward? GetRoomCompleteReward(int roomIndex, bool shouldSkipReservedReward, bool shouldReserveReward)
    {
        // The pool throws for a list that it lacks, as after an A/B test has replaced its lists. The room must complete all the same.
        string[] known = Array.FindAll(RewardsLists, static list => RewardsPool.Service?.Rewards.ContainsKey(list) == true);
        return Reward.CreateFromPool(MetaName, known, shouldSkipReservedReward, shouldReserveReward);
    }
}

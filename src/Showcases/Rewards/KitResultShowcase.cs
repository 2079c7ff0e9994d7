using Modules.UiKit;

namespace Showcases;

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

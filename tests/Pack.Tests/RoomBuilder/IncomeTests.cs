using Engine;
using Modules.General.HelperClasses;
using Modules.UiKit.FlowKit.Tessel.Builder;

namespace Pack.Tests;

public sealed class IncomeTests : CottageTest
{
    readonly DateTime collectedAt;

    public IncomeTests()
    {
        Visit();
        Furnish(0);
        ClosePopup();
        Collect();
        collectedAt = Builder.PassiveRewards.GetRefreshTimer(0)!.StartTime;
    }

    [Theory]
    [InlineData(3595, 2)]
    [InlineData(3601, 3)]
    [InlineData(40 * 3600, 12)]
    [InlineData(-24 * 3600, 0)]
    public void IncomeGrowsWhileTheGameIsClosedUpToOneFullAmount(int secondsAway, int expected)
    {
        Restart(collectedAt.AddSeconds(secondsAway));
        Host.Store.Set("Hammers", 0);
        Assert.Equal(expected == 12, Builder.Proposal.CanShowAlert);
        Assert.Equal(expected, CollectAtOnce());
    }

    [Fact]
    public void APeriodThatBeganUnderAClockFarAheadStartsAnew()
    {
        var timer = Builder.PassiveRewards.GetRefreshTimer(0)!;
        CustomPlayerPrefs.SetDateTime(timer.StartTimeKey, FirstDay.AddYears(3));
        CustomPlayerPrefs.SetDateTime(timer.FinishTimeKey, FirstDay.AddYears(3).AddHours(4));
        Leave();
        Assert.Equal(0, CollectAtOnce());
        Restart(FirstDay.AddHours(5));
        Assert.Equal(12, CollectAtOnce());
    }

    [Fact]
    public void AHostsOwnIncomeCanRefreshTheWidgetAtOnce()
    {
        Leave();
        var income = new InstantIncome();
        Builder.Initialize(passiveRewards: income);
        Visit(BuilderEnterType.Tutorial);
        Assert.False(Cottage.rewardProposal.claimButton.Interactable);
        income.Fill(0);
        Assert.Equal("12/12", Cottage.rewardProposal.availableRewardButtonInfo.rewardAmountText.Text);
    }

    /// <summary>Twice, and before any timer has ticked.</summary>
    int CollectAtOnce()
    {
        int before = Host.Balance("Hard");
        Host.Ui.Show(Modules.UiKit.UiScreenType.Builder2D, new BuilderScreenSettings { EnterType = BuilderEnterType.Tutorial }, null);
        Play(.6f);
        Cottage.rewardProposal.claimButton.Click();
        Cottage.rewardProposal.claimButton.Click();
        Play(2);
        return Host.Balance("Hard") - before;
    }

    sealed class InstantIncome : BuilderPassiveRewards
    {
        public void Fill(int room)
        {
            GetRefreshTimer(room)!.Stop();
            RaiseIncomeReady();
        }
    }
}

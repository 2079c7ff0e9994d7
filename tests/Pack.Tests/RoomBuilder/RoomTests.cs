using Engine;
using Modules.General.Abstraction;
using Modules.UiKit;
using Modules.UiKit.FlowKit.Tessel.Builder;

namespace Pack.Tests;

public sealed class RoomTests : CottageTest
{
    const string Hammers = "Hammers", Gems = "Hard";

    [Fact]
    public void EveryRoomPaysItsResidentAndLeadsOnToTheNext()
    {
        Visit();
        for (int room = 0; room < 3; room++)
        {
            Assert.Equal(room, Cottage.uiBuilderSwipe.CurrentScreen);
            Furnish(room);
            var resident = Cottage.builderRooms[room].skinObjects[0];
            Play(1);
            Assert.False(resident.WasReceived || resident.animationHandler.skinAnimation.Enabled);
            ClosePopup();
            Assert.True(resident.WasReceived && resident.animationHandler.skinAnimation.Enabled);
            Assert.Equal("Completed", Cottage.builderRooms[room].mainAnimator.State!.Name);
            Collect();
            Play(1);
        }
        Assert.Equal(40 + 55 + 60 + 105 + 12 + 20 + 28, Host.Balance(Gems));
        Assert.False(Builder.Proposal.CanShowAlert);
    }

    [Fact]
    public void EveryEffectHasParticles()
    {
        foreach (var link in BuilderSettingsHub.Instance.Effects.EffectAssetLinks)
        {
            var effect = Builder.Effects.PlaySystemOnce(link.Name)!;
            WaitFor(() => effect.ParticleSystems.Any(system => system.Count > 0), 1, link.Name);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void RewardsOnTheirWayAreCreditedOnce(bool isKilled)
    {
        Visit();
        Furnish(0);
        Play(.2f);
        Assert.Equal(40, Host.Balance(Gems));
        if (isKilled) Restart(FirstDay);
        else Host.Ui.Hide(UiScreenType.Builder2D, null, null);
        Assert.Equal(95, Host.Balance(Gems));
        ClosePopup();

        Restart(FirstDay);
        Visit();
        Assert.Equal(95, Host.Balance(Gems));
        Assert.True(Cottage.builderRooms[0].skinObjects[0].WasReceived && Cottage.builderRooms[1].IsOpen);
    }

    [Fact]
    public void ACurrencyThatTheBarLeavesOutIsCreditedAtOnce()
    {
        Host.Ui.Show(UiScreenType.Builder2D, new BuilderScreenSettings { ExcludedCurrencyTypes = [Gems] }, null);
        Play(1.5f);
        Furnish(0);
        Assert.Equal(95, Host.Balance(Gems));
        ClosePopup();
        Assert.Equal(95, Host.Balance(Gems));
    }

    [Fact]
    public void AnObjectLeftDuringItsRevealStandsAtTheNextVisit()
    {
        Visit();
        Hammer(0, 0, blows: 5);
        Leave();
        Visit(BuilderEnterType.None);
        Assert.Equal(10, Host.Balance(Hammers));
        Assert.True(Cottage.builderRooms[0].upgradableObjects[0].animationHandler.idleAnimationInfo[0].skeletonGraphic.IsActive);
        Assert.True(Cottage.proposeButton.currencyButton.AcceptsInput);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ARoomCompletesWithAnEmptyPoolOrWithoutItsList(bool hasList)
    {
        Host.Pool.Rewards = hasList ? new() { ["Cottage"] = [] } : [];
        Visit();
        Furnish(0);
        Play(2);
        Assert.Empty(Host.Ui.PopupManager.ActiveItems);
        Assert.True(Cottage.builderRooms[1].IsOpen);
        Assert.True(Cottage.builderRooms[0].skinObjects[0].animationHandler.previewButton.IsActive);
    }

    [Fact]
    public void NothingIsSpentInAClosedRoomOrWithoutThePrice()
    {
        Visit();
        Cottage.uiBuilderSwipe.GoToNextScreen();
        Play(1);
        Hammer(1, 0);
        Press(Cottage.proposeButton.currencyButton);
        Assert.Equal((12, 40), (Host.Balance(Hammers), Host.Balance(Gems)));

        Host.Store.Set(Hammers, 0);
        Hammer(0, 0);
        Assert.Equal(UiPopupType.NotEnoughMoney, Assert.Single(Host.Ui.PopupManager.ActiveItems).ItemType.popupType);
        Assert.Equal(0, Cottage.builderRooms[0].RoomProgress);
    }

    [Theory]
    [InlineData(AdActionResultType.Success, 5)]
    [InlineData(AdActionResultType.Skip, 0)]
    [InlineData(AdActionResultType.Error, 0)]
    [InlineData(AdActionResultType.NoInternet, 0)]
    [InlineData(AdActionResultType.NotAvailable, 0)]
    public void HammersComeForGemsAndForAWatchedVideo(AdActionResultType result, int forVideo)
    {
        Host.Store.Set(Gems, 60);
        Ads.Answer = result;
        Visit();
        Press(Cottage.proposeButton.currencyButton);
        Press(Cottage.proposeButton.rewardedVideoButton.rewardButton!);
        Play(1.5f);
        Assert.Equal((12 + 10 + forVideo, 0), (Host.Balance(Hammers), Host.Balance(Gems)));
    }

    [Fact]
    public void TheSaveKeepsProgressByKeyAndKnowsACompleteObject()
    {
        Visit();
        Hammer(0, 0, blows: 2);
        Hammer(0, 1);
        Leave();
        var data = Builder.Statistics.Data;
        string[] keys = data.RoomObjectKeys(0)!;
        Assert.Equal((true, false), (data.IsObjectCompleted(0, keys[0]), data.IsObjectCompleted(0, keys[1])));
        Assert.Equal((false, true), (data.IsObjectCompleted(9, keys[0]), data.WasObjectHardEnter(9, keys[0])));

        data.FillContainedObjects(0, ["new", keys[1]]);
        Assert.Equal([keys[1], "new"], data.RoomObjectKeys(0)!);
        Assert.Equal(1, data.FindObjectUpgradesCount(0, keys[1]));
    }

    [Fact]
    public void AForcedEntryNeedsSpareHammersAndComesOnceForAnObject()
    {
        Visit();
        Leave();
        Host.Store.Set(Hammers, 2);
        Assert.False(Builder.Proposal.CanBuild());
        Host.Store.Set(Hammers, 3);
        Assert.Equal("kitchen_table", Builder.Proposal.UnlockObject());
        Visit(BuilderEnterType.Unlock);
        Assert.Equal("kitchen_apples", Builder.Proposal.UnlockObject());
        Builder.Proposal.MarkForceShow();
        Assert.False(Builder.Proposal.CanBuild());
    }

    [Theory]
    [InlineData("{ not json")]
    [InlineData("""{"roomsData":[null,{"containedObjects":null}]}""")]
    [InlineData("{roomsData:[{containedObjects:[{objectKey:'kitchen_sink',currentUpgrades:-9},{objectKey:'kitchen_sink'}]}]}")]
    [InlineData("""{"roomsData":[{"wasCompleted":true}]}""")]
    public void ADamagedSaveLeavesARoomThatCanBeFinished(string text)
    {
        Restart(FirstDay, () =>
        {
            Preferences.SetString(BuilderPrefsKeys.BuilderDataHolderKey, text);
            Preferences.SetString(BuilderPrefsKeys.PendingRewardsKey, text);
            Preferences.SetString(BuilderPrefsKeys.TimeValidatorBackgroundEnter, DateTime.MaxValue.ToBinary().ToString());
        });
        Visit();
        int room = Cottage.builderRooms.FindIndex(one => one.IsOpen && !one.IsCompleted);
        Furnish(room);
        Assert.True(Cottage.builderRooms[room].WasCompleted);
        Assert.DoesNotContain("Progress", Preferences.GetString(BuilderPrefsKeys.BuilderDataHolderKey));
    }
}

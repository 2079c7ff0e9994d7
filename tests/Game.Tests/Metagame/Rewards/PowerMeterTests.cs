using Engine;
using Engine.Animation;
using Gameplay.Character;
using Modules.UiKit;

namespace Game.Tests.Metagame.Rewards;

public sealed class PowerMeterTests : BoothTest
{
    PowerMeterScreen Open() => Open<PowerMeterScreen>(UiScreenType.PowerMeter, Env.Instance.SDKFlowStates.PowerMeter);

    static int Lamps(PowerMeterScreen meter) => meter.powerMeterController.GetComponentsInChildren<Follower>().Count;

    static float Fill(PowerMeterScreen meter) => meter.powerMeterController.animator[1]!.Time;

    [Theory]
    [InlineData(2, 50, "skin_09", "transport_01")]
    [InlineData(1, 150, "skin_09")]
    [InlineData(0, 300)]
    public void ThreeStrikesWinThreeRewards(int itemsLeft, int coins, params string[] items)
    {
        Leave(itemsLeft, "PowerMeter");
        var meter = Open();
        Press(meter.freeHitButton);
        Assert.Equal(StartCoins + 50, Coins);
        Collect();
        Assert.Equal((1f, 6, Coins), (Fill(meter), Lamps(meter), meter.moneyCounter.MoneyCount));
        FailVideos(meter.superHitRewardedButton);
        Press(meter.superHitRewardedButton.rewardButton);
        Collect();
        Assert.DoesNotContain("skin_09", Won);                      // a single item waits for the last strike
        Press(meter.megaHitRewardedButton.rewardButton);
        Collect();
        Assert.False(meter.IsActive);
        Assert.Equal(StartCoins + coins, Coins);
        Assert.Equal(items, Won);
    }

    [Fact]
    public void DecliningTheSecondStrikeClosesTheMeterWithoutItsItem()
    {
        var meter = Open();
        Press(meter.freeHitButton);
        Collect();
        Press(meter.superHitRewardedButton.skipButton);
        Assert.Equal((false, StartCoins + 50, 0), (meter.IsActive, Coins, Won.Length));
    }

    [Fact]
    public void AnyAnimatorCanAnswerTheStrikes()
    {
        var meter = Open();
        var animator = new SceneObject("Onlooker").AddComponent<Animator>(made => made.Controller = ControllerReader.Read(
            "clips Animation/StrikingFaces\nstate Rest\nstate Hit1\nany > Hit1 on HitWeak", "test", "test"));
        animator.AddComponent<TempAnimController>(made => made.animator = animator);
        Press(meter.freeHitButton);
        Play();
        Assert.Equal("Hit1", animator.State!.Name);
    }

    [Fact]
    public void ClosingInMidStrikeKeepsThePrizeAndLeavesNothingBehind()
    {
        var meter = Open();
        var hero = meter.GetComponentInChildren<CharController>()!;
        Press(meter.freeHitButton);
        Play(.3f);
        Assert.Same(hero.Faces.Threatening, hero.face.CurrentFace);
        Play(.7f);
        Assert.NotEqual(0, Lamps(meter));
        Press(meter.closeButton);
        Play(3);
        Assert.Null(Popup);
        Assert.Equal(StartCoins + 50, Coins);

        Open();
        Assert.Equal((0f, 0, true), (Fill(meter), Lamps(meter), meter.freeHitButton.IsActive));
        Assert.Single(meter.GetComponentsInChildren<CharController>(includeInactive: true));
    }

    [Fact]
    public void APracticeSwingPlaysItsClipAndWinsNothing()
    {
        var hero = Open().GetComponentInChildren<PowerMeterCharacter>()!;
        Action[] swings = [hero.Hit1, hero.Hit2, hero.Hit3];
        for (int i = 0; i < swings.Length; i++)
        {
            swings[i]();
            Assert.Equal($"Hit{i + 1}", hero.facesController.facesAnimations.State!.Name);
            Play(2);
        }
        Assert.Equal((StartCoins, null), (Coins, Popup));
    }
}

using Engine;
using Engine.Physics;
using Gameplay;
using Gameplay.Construction;
using static Gameplay.GoblinUnderStones;
using State = Gameplay.GameplayRoomState.State;

namespace Game.Tests.Level.Gimmicks;

public sealed class PileTests : GimmickTest
{
    [Fact]
    public void EveryItemIsReleasedAndPaidOnceWhileTheHeroDances()
    {
        var pile = Enter<GoldenPile>("bonus_gems_01");
        Play(6);
        var items = pile.GetComponentsInChildren<GoldenPileItem>();
        Assert.Equal(pile.amountToSpawn, items.Count);
        Assert.Equal(0, pile.ownVisualObjects.FindIndex(look => look.ActiveSelf));

        Room.OnUserClick(Room.GameplayCamera.WorldToScreen(new(2, 6.7f, 0)).AsVector2());
        WaitFor(State.BonusLevel_FallingStaff_Countdown2);
        Assert.StartsWith("DanceChest", Room.CharController!.Animator.State!.Name);
        WaitFor(State.BonusLevel_FallingStaff_Countdown1);
        int caught = items.Count(item => item.AlreadyCatched);
        Assert.Equal(caught * Env.Instance.ABTestData.coinsForJevel, GameplayRoom.Current!.Session!.Coins);
        WaitFor(State.BonusLevel_FallingStaff_Finishing);
        Play();
        Assert.Empty(pile.GetComponentsInChildren<GoldenPileItem>());
    }

    [Theory]
    [InlineData(.9f, .9f, 1)]
    [InlineData(.5f, 1.3f, 2)]
    public void ADoubleClickTakesOneRampAndTwoQuickClicksTakeNeighbours(float first, float second, int taken)
    {
        Enter<GoldenPile>("bonus_gems_01");
        int loose = CountLoose();
        foreach (float x in (float[])[first, second])           // the ramps meet at 1,6
        {
            Point(x, 6.2f, isDown: true);
            Play();
            Point(x, 6.2f, isDown: false);
            Play();
        }
        Assert.Equal(taken, loose - CountLoose());

        static int CountLoose() => Room.Construction!.CurrentStage!.Blocks.Count(block => block.UserCanMove);
    }

    [Fact]
    public void StonesClatterWhileTheyFallAndLieStillInSilence()
    {
        var sound = Env.Instance.Sound.StonesCollision;
        sound.Playback = PlaybackOrder.AllInOrder;
        sound.Tracks = [.. Enumerable.Repeat(sound.Tracks[0], 999)];
        LevelBench.EnterRoom("bonus_goblin_01");
        Assert.InRange(ClattersIn(seconds: 6), 20, 60);
        Play(4);
        Assert.InRange(ClattersIn(seconds: 6), 0, 1);

        int ClattersIn(float seconds)
        {
            int before = sound.GetNextTrackIndex();
            Play(seconds);
            return sound.GetNextTrackIndex() - before;
        }
    }

    [Theory]
    [InlineData(0, 50)]
    [InlineData(1, 50)]
    [InlineData(20, 60)]
    public void ACatchNeverPaysLessThanNone(int caught, int coins)
    {
        Enter<GoldenPile>("bonus_gems_01");
        var tuning = Env.Instance.ABTestData;
        tuning.CoinsFor1Star = 0;
        tuning.CoinsFor2Stars = 0;
        tuning.CoinsFor3Stars = 0;
        for (int i = 0; i < caught; i++) Room.OnCatcher_CoinInTheTrolley();
        Room.ApplyRewardedCoins();
        Assert.Equal(coins, GameplayRoom.Current!.Session!.Coins);
    }

    [Fact]
    public void TheFloorReportsEveryContactAndATrolleyOnlyTheFirst()
    {
        var pile = Enter<GoldenPile>("bonus_gems_01");
        var item = pile.GetComponentInChildren<GoldenPileItem>()!.GetComponentInChildren<Collider>()!;
        Assert.Equal((2, 1), (Reports<CoinsCatcher_Floor>(), Reports<CoinsCatcher_Trolley>()));

        int Reports<T>() where T : CoinsCatcher
        {
            int reports = 0;
            var catcher = Room.GetComponentInChildren<T>()!;
            catcher.Init(_ => reports++);
            for (int i = 0; i < 2; i++) ((ITriggerListener)catcher).OnTriggerEnter(catcher.GetComponent<Collider>()!, item);
            return reports;
        }
    }

    [Theory]
    [InlineData(.2, 1, false, false)]
    [InlineData(.25, 1.5, true, false)]
    [InlineData(.25, 1.6, false, true)]
    [InlineData(.2, 1.6, false, false)]
    public void TheGoblinFlinchesUntilHeHasHadEnough(double sinceLast, double sinceFirst, bool flinches, bool falls)
    {
        var goblin = Enter<GoblinUnderStones>("bonus_goblin_01");
        var part = GoblinParts.Head;
        Assert.Equal(flinches, goblin.MakeGoblinReaction(GoblinParts.Head, ref part, default, sinceLast, sinceFirst, firstReaction: false));
        Assert.Equal(falls, goblin.IsFinished);
        Assert.Equal(flinches, part is GoblinParts.ArmLeft or GoblinParts.LegLeft);
    }
}

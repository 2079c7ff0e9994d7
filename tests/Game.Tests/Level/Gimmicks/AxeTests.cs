using Engine;
using Gameplay;
using Gameplay.Construction;
using static Gameplay.AxeCreationController;

namespace Game.Tests.Level.Gimmicks;

public sealed class AxeTests : GimmickTest
{
    [Fact]
    public void TheCastingTakesSixRealSecondsAndOnlyThenTheHandShows()
    {
        LevelBench.EnterRoom("bonus_axe_01");
        WaitFor(() => GameplayRoom.CurrentState != null);
        var mould = Room.GetComponentInChildren<AxeCreationController>()!;
        Play(.5f);
        Time.Scale = 0;
        Point(0, 6.3f, isDown: true);
        Play(5.4f);
        Assert.Equal((State.Pouring, false), (mould.CurrentState, Room.IsTutorialReady));
        Assert.Equal(mould.AxeObstaclesCountAtStart, mould.AxeObstaclesCount);
        Play(.3f);
        Assert.Equal((State.DrawingOnSand, true), (mould.CurrentState, Room.IsTutorialReady));
        Assert.InRange(mould.AxeObstaclesCount, 1, mould.AxeObstaclesCountAtStart - 1);
    }

    [Theory]
    [InlineData(.1f, true)]
    [InlineData(.4f, false)]
    public void OnlySandThatCanBeSeenKeepsTheBladeCovered(float stripWidth, bool isBare)
    {
        const float bladeY = 6.3f;
        var mould = Enter<AxeCreationController>("bonus_axe_01");
        WaitFor(() => mould.CurrentState == State.DrawingOnSand);
        float offset = mould.DrawingPenRadius * mould.DrawingQuadScale + stripWidth / 2;
        foreach (float y in new[] { bladeY - offset, bladeY + offset })
        {
            Point(-2, y, isDown: true);
            Play();
            Point(2, y, isDown: false);
            Play();
        }
        Assert.Equal(isBare, mould.IsBladeBare);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(.1f)]
    public void TheThresholdSaysHowMuchMayStayOnTheBlade(float threshold)
    {
        Env.Instance.ABTestData.minigameThreshold = threshold;
        var mould = Enter<AxeCreationController>("bonus_axe_01");
        WaitFor(() => mould.CurrentState == State.DrawingOnSand);
        var size = new Vector2(mould.ObstaclesFieldWidth, mould.ObstaclesFieldHeight);
        for (int y = 0; y < size.Y; y++)
            for (int x = 0; x < size.X && !mould.IsBladeBare; x++)
            {
                var cell = new Vector2(x + .5f, y + .5f) / size;
                mould.DrawLine(cell, cell, .5f / size.X);
            }
        Assert.Equal((int)(threshold * mould.AxeObstaclesCountAtStart), mould.AxeObstaclesCount);

        int level = Env.Instance.Inventory.Level;
        Play(STATE_LENGTH_CONGRATULATIONS + STATE_LENGTH_END + .1f);
        Assert.Equal((State.End, level + 1), (mould.CurrentState, Env.Instance.Inventory.Level));
        Assert.InRange(GameplayRoom.Current!.Session!.Coins, Env.Instance.ABTestData.coinsForBonusGoblin, int.MaxValue);
    }
}

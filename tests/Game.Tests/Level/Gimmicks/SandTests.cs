using Engine;
using Engine.Physics;
using Gameplay;
using Modules.Sound;

namespace Game.Tests.Level.Gimmicks;

public sealed class SandTests : GimmickTest
{
    bool IsDiggingHeard => World.Scenes.FindAll<AudioSourceWrapper>()
        .Any(sound => sound.Source is { IsPlaying: true, Clip.Name: var name } && name.StartsWith("SandDig"));

    [Fact]
    public void ADigTakesTheCellsWithinItsRadiusButNoRock()
    {
        var sand = Enter<SandController>("bonus_sand_01");
        var center = sand.Rocks[0].From + new Vector2(-.6f, .3f);
        sand.DrawCustomLine(center, center, 1, useSandParticles: false);
        for (int y = 0; y < sand.ObstaclesFieldHeight; y++)
            for (int x = 0; x < sand.ObstaclesFieldWidth; x++)
            {
                bool stays = sand.Obstacles[x, y] || Vector2.Distance(sand.Field.CenterOf(x, y), center) >= 1;
                Assert.Equal(y < SandController.FILLING_LEVEL * sand.ObstaclesFieldHeight && stays, sand.SandObstacles[x, y]);
                Assert.Equal(sand.SandObstacles[x, y], sand.Field.IsSolid(x, y));
            }
    }

    [Fact]
    public void TheHandShowsAStrokeUntilThePlayerDigs()
    {
        Enter<SandController>("bonus_sand_01");
        var hand = GameplayRoom.Current!.UI!.tutorialHandTransform;
        WaitFor(() => hand.SceneObject.IsActive && hand.LocalScale.X > .8f);
        float top = hand.LocalPosition.Y;
        WaitFor(() => hand.LocalScale.X > .8f && hand.LocalPosition.Y < top - 100);
        Point(0, 8, isDown: true);
        Play(.1f);
        Assert.False(hand.SceneObject.IsActive);
    }

    [Fact]
    public void AFlickDigsToWhereItEndsAndTwoClicksAreNoStroke()
    {
        var sand = Enter<SandController>("bonus_sand_01");
        Point(-2, 8, isDown: true);
        Play();
        Assert.False(HasSand(-2, 8));
        Point(2, 8, isDown: false);
        Play();
        Assert.All([-1, 0, 1, 2], x => Assert.False(HasSand(x, 8)));

        Point(2, 5, isDown: true);
        Point(2, 5, isDown: false);
        Play();
        Assert.Equal((false, true), (HasSand(2, 5), HasSand(2, 6.5f)));

        bool HasSand(float x, float y) => sand.Field.DistanceAt(sand.Transform.ToLocal(new(x, y, 0)).AsVector2()) <= 0;
    }

    [Fact]
    public void TheDiggingSoundPausesAndDoesNotOutliveAnAbort()
    {
        var sand = Enter<SandController>("bonus_sand_01");
        Assert.False(IsDiggingHeard);
        sand.DrawCustomLine(default, default, 1, useSandParticles: true);
        Play();
        Assert.True(IsDiggingHeard);
        Play(1);
        Assert.False(IsDiggingHeard);

        sand.DrawCustomLine(default, default, 2, useSandParticles: true);
        Play();
        Room.TurnOffGameplay();
        Play();
        Assert.False(IsDiggingHeard);
    }

    [Theory]
    [InlineData(-1)]
    [InlineData(1)]
    public void ARowOfKegsGoesOffOneByOneToItsEnd(int side)
    {
        var sand = Enter<SandController>("bonus_sand_03");
        var row = sand.GetComponentsInChildren<SandCustomObj>().FindAll(keg => keg.Transform.Position is { Y: < 10 } at && at.X * side > 0);
        row[0].Activate();
        for (int gone = 1; gone <= row.Count; gone++)
        {
            WaitFor(() => row[gone - 1] == null);
            Assert.Equal(gone, row.Count(keg => keg == null));
        }
        Assert.All(sand.GetComponentsInChildren<SandCustomObj>(), other => Assert.True(other.GetComponent<Collider>()!.Enabled));
    }

    [Fact]
    public void TheRocketAloneBringsTheCoinsDown()
    {
        var sand = Enter<SandController>("bonus_sand_03");
        sand.GetComponentsInChildren<SandCustomObj>().Single(gimmick => gimmick.drawSandPath).Activate();
        WaitFor(GameplayRoomState.State.BonusLevel_FallingStaff_Countdown3);
    }

    [Fact]
    public void ABlastOnACoinLeavesThePhysicsSound()
    {
        var sand = Enter<SandController>("bonus_sand_04");
        sand.AddExplosionForce(sand.GetComponentInChildren<GoldenPileItem>()!.Transform.Position, 14);
        Play(1);
        Assert.All(sand.GetComponentsInChildren<Body>(), body => Assert.InRange(body.Center.Y, 2, 13));
    }
}

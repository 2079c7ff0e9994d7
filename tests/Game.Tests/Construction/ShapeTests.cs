using Engine;
using Gameplay.Construction;
using static Gameplay.Construction.LevelProof;
using static Gameplay.Construction.TrialRide;

namespace Game.Tests.Construction;

/// <summary>The rules that the levels teach hold for every rider.</summary>
public sealed class ShapeTests : GameTest
{
    [Theory]
    [InlineData(true, "3,1", "plank 0,0; ramp-up 1,0")]
    [InlineData(true, "3,-1", "ramp-down 0,0; plank 2,-1")]
    [InlineData(true, "8,1", "steel-plank 0,0 1,0 2,0 3,0 4,0; plank 5,0; ramp-up 6,0")]
    [InlineData(true, "4,0", "ramp-up 0,0; ramp-down 2,1")]
    [InlineData(false, "3,1", "ramp-up 0,0; plank 2,1")]
    [InlineData(false, "3,-1", "plank 0,0; ramp-down 1,0")]
    [InlineData(false, "2,0", "plank 0,0 1,0")]
    [InlineData(false, "4,2", "ramp-up 0,0 2,1")]
    public void DipsAndTentsHoldWhileCrestsAndStraightJointsFall(bool holds, string farBank, string blocks)
    {
        foreach (float speed in (float[])[Slow, Usual, Fast])
            Assert.Equal((speed, holds), (speed, Ride(farBank, blocks, speed).Ride.Outcome == Verdict.Arrived));
    }

    [Fact]
    public void ABridgeThatCannotCarryItselfSagsLongEnoughToBeSeen() =>
        Assert.InRange(Ride("3,0", "plank 0,0 1,0 2,0", Slow).Ride.Steps * Time.PhysicsStep, .6f, 3);

    [Fact]
    public void ABridgeBendsTheSameInWhateverOrderItWasBuilt()
    {
        const string Road = "plank 0,0 1,0 2,0 3,0; bolt 2,-1", Supports = "brace-down 1,0 2,0; brace-up 2,-1 3,-1; rod 2,-1";
        var ride = Ride("4,0", $"{Road}; {Supports}", Usual).Ride;
        Assert.InRange(ride.WorstStrain, .1f, 1);
        Assert.Equal(ride.WorstStrain, Ride("4,0", $"{Supports}; {Road}", Usual).Ride.WorstStrain);
    }

    [Fact]
    public void TooMuchLiftBowsTheRoadUpAndTheBalloonsFlyOff()
    {
        var (ride, blocks) = Ride("6,0", "plank 0,0 3,1; ramp-up 1,0; ramp-down 4,1; balloon 4,1 4,1 4,1 4,1", Slow);
        var balloon = blocks[^1].Transform;
        Assert.Equal(Verdict.Fallen, ride.Outcome);
        Assert.InRange(ride.Steps * Time.PhysicsStep, .2f, 1);
        Assert.True(balloon.Position.Y > 1.1f);
        Play(2);
        Assert.True(balloon.Position.Y > 2);
    }

    /// <summary>Rides until the verdict, over a gap from 0,0 to the far bank with a bolt on each side.</summary>
    (TrialRide Ride, List<ConstructionBlock> Blocks) Ride(string farBank, string blocks, float speed)
    {
        var end = PlacedBlocks.Read($"bolt {farBank}").Blocks[0].At;
        var level = new LevelFile
        {
            Theme = "meadow",
            Grounds = [new(0, [new(-4, 0), new(0, 0)]), new(0, [end, end + new Cell(4, 0)])],
            Stops = [-1, end.X + 1],
            Stages =
            [
                new()
                {
                    Build = new(0, [new(0, 0), end]),
                    Fixed = [.. $"bolt 0,0 {farBank}; {blocks}".Split("; ").Select(text => PlacedBlocks.Read(text))],
                },
            ],
        };
        var stage = LevelBench.Start(LevelBench.TemplateOfStage(level, 0));
        var standing = stage.Blocks.ToList();
        var ride = Begin(stage, new(speed));
        while (ride.Outcome == Verdict.Riding) Play();
        return (ride, standing);
    }
}

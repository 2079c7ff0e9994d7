using Engine;
using Gameplay.Construction;

namespace Game.Tests.Construction;

public sealed class RoadTests : StageTest
{
    [Fact]
    public void IsSampledByDistance()
    {
        Assert.Equal((ConstructionPathPointInfo.State.Broken, 1f, new Vector2(-1, 0)), Sample(3));
        Build("plank 0,0 1,0 2,0 3,0");
        Assert.Equal(6, Stage.PathLength);
        Assert.Equal((ConstructionPathPointInfo.State.Connected, 0f, new Vector2(-1, 0)), Sample(-5));
        Assert.Equal(new(1.5f, 0), Stage.GetPathPointInfo(2.5f).WorldPosition);
        Assert.Same(Stage.Blocks[3], Stage.GetPathPointInfo(2.5f).ConstructionItem);
        Assert.Equal(1.7f, Stage.GetPathPointInfo(2.5f).CharacterSpeedCoeff);
        Assert.Equal(new(5, 0), Stage.GetPathPointInfo(99).WorldPosition);

        (ConstructionPathPointInfo.State, float, Vector2) Sample(float meter)
        {
            var point = Stage.GetPathPointInfo(meter);
            return (point.PointState, point.Tension, point.WorldPosition);
        }
    }

    [Fact]
    public void LeadsThroughPortals()
    {
        Build("plank 0,0 3,0", "portal 1,0 3,0");
        Assert.True(Stage.PathBroken);
        Stage.CreatePortalRoads();
        Stage.Controller!.FullRefreshPath();
        Assert.Equal(4, Stage.PathLength);
        Assert.Equal(2, Stage.GetPortalPathCoord());
        Play();
        Assert.Equal([ConstructionBlockPortal.TypeOfGates.Input, ConstructionBlockPortal.TypeOfGates.Output],
            Stage.Blocks.OfType<ConstructionBlockPortal>().Select(gate => gate.GatesType));

        // A gate that leads back to the start doesn't send the search in circles.
        Build("portal 0,0");
        Stage.CreatePortalRoads();
        Stage.Controller.FullRefreshPath();
        Assert.False(Stage.PathBroken);
    }

    [Fact]
    public void EachPairOfBlocksHasOneJoint()
    {
        var blocks = Build("plank 1,0", "rod 1,0", "post 2,0", "portal 2,0 3,0");
        Stage.CreatePortalRoads();
        Stage.Controller!.FullRefreshPath();
        Stage.InitPhysics();
        Assert.Equal(3, blocks[0].GetRigidbody()!.Joints.Count);
        var place = blocks[3].Transform.Position;
        Play(.5f);
        Assert.Equal(place, blocks[3].Transform.Position);
        Stage.StopSimulation();
        Assert.All(blocks, block => Assert.Empty(block.GetRigidbody()!.Joints));
        place = blocks[0].Transform.Position;
        Play(.5f);
        Assert.Equal(place, blocks[0].Transform.Position);
    }

    [Fact]
    public void AHardStrainThrowsChipsOfWoodOrMetal()
    {
        var blocks = Build("plank 1,0", "steel-plank 2,0");
        foreach (var block in blocks) block.SetTension(0, .6f);
        Play(.1f);
        Assert.All([blocks[0].WoodenPartFXs[0], blocks[1].MetallicPartFXs[0]],
            chips => Assert.NotEqual(0, chips.GetComponentInChildren<Engine.Rendering.Particles>()!.Count));
        Assert.False(blocks[0].MetallicPartFXs[0].ActiveSelf);
    }

    [Fact]
    public void AnErrorAtOneNodeLeavesTheOthersChecked()
    {
        Env.Instance.Overrides.ConnectionFractureAngle = 30;
        var blocks = Build("plank 2,0 0,0 1,0 3,0");
        Stage.InitPhysics();
        var first = Stage.ConnectionNodes[0].ConnectedBlocks;
        first.Add(first[0]);
        blocks[0].Transform.LocalAngles = new(0, 0, 10);
        Stage.CheckTension();
        Assert.Contains("STEP: 5", Assert.Single(TakeErrors()));
        Assert.True(blocks[0].GetMaxTension() > 0);
    }

    [Fact]
    public void TensionIsTheAngleToTheMedian()
    {
        Env.Instance.Overrides.ConnectionFractureAngle = 30;
        var blocks = Build("plank 1,0", "rod 1,0", "post 1,0", "balloon 1,0", "ramp-up 0,0", "ramp-down 2,1");
        Stage.InitPhysics();
        // A balloon counts as upright, however it hangs. So the middle is at half a degree.
        const float strain = .2679f;
        Tilt(0, 1, 10, 70);
        Assert.Equal([0, 0, strain, 0], Tensions());
        Assert.Equal((strain, 3), (MathF.Round(Stage.MaxTension, 4), Stage.Quality));
        Tilt(0, 0, 0, 0);
        Stage.CheckTension();
        Assert.Equal(strain * .97f * .97f, Tensions()[2], .001f);
        Stage.OnCharacterFalling();
        Assert.Equal((1, 0), (Stage.MaxTension, Stage.Quality));

        void Tilt(params float[] angles)
        {
            for (int i = 0; i < angles.Length; i++) blocks[i].Transform.LocalAngles = new(0, 0, angles[i]);
            Stage.CheckTension();
        }

        float[] Tensions() => [.. blocks.Take(4).Select(block => MathF.Round(block.ConnectionPointTensions[0], 4))];
    }

    [Fact]
    public void AnOverstrainedJointBreaks()
    {
        var blocks = Build("plank 0,0 1,0 2,0 3,0", "rod 1,0", "post 2,0");
        Stage.InitPhysics();
        blocks[4].Transform.LocalAngles = new(0, 0, 40);
        Stage.CheckTension();
        Assert.False(Stage.PathBroken);
        Assert.DoesNotContain(blocks[4], Stage.Blocks);
        Assert.Empty(blocks[4].GetRigidbody()!.Joints);
        Assert.True(Stage.MaxTension <= .95f);

        blocks[1].Transform.LocalAngles = new(0, 0, 60);
        Stage.CheckTension();
        Assert.True(Stage.PathBroken);
        Assert.DoesNotContain(blocks[1], Stage.Blocks);
        Assert.Contains(blocks[0], Stage.Blocks);
        Assert.Equal(0, Stage.Blocks.Max(block => block.GetMaxTension()));
    }

    /// <summary>Alone or still joined to others, off a road that stands or with one that snaps.</summary>
    [Theory]
    [InlineData("plank 0,0 1,0 2,0 3,0", "rod 1,0", 0, 3)]
    [InlineData("plank 0,0 1,0 2,0 3,0", "post 2,-1 2,-2", 4)]
    public void FallingBlocksLandOnTheGround(string road, string more, params int[] bent)
    {
        var ground = new SceneObject("Shelf") { Layer = ConstructionLayers.Ground };
        ground.Transform.Position = new(2, -5, 0);
        ground.AddComponent<Engine.Physics.BoxCollider>(box => box.Size = new(20, 2, 4));
        var blocks = Build(road, more);
        Stage.InitPhysics();
        foreach (int i in bent) blocks[i].Transform.LocalAngles = new(0, 0, blocks[i].Transform.LocalAngles.Z + 60);
        Stage.CheckTension();
        Play(5);
        Assert.All(blocks, block => Assert.InRange(block.Transform.Position.Y, -4.1f, .1f));
    }

    [Fact]
    public void ABlockHangingFromABoltComesToRest()
    {
        var blocks = Build("plank 0,0 1,0 2,0 3,0");
        Stage.InitPhysics();
        blocks[2].Transform.LocalAngles = new(0, 0, 60);
        Stage.CheckTension();
        Play(5);
        Assert.NotEmpty(Stage.Blocks);
        Assert.All(Stage.Blocks, static block => Assert.InRange(block.Transform.Position.X, -.2f, 4.2f));
        Assert.All(Stage.Blocks, static block => Assert.InRange(block.GetRigidbody()!.Velocity.Length(), 0, .1f));
    }

    [Fact]
    public void BalloonsDoNotLiftOtherBalloons()
    {
        var blocks = Build("balloon 1,1 1,1", "post 2,0", "balloon 2,1");
        Stage.InitPhysics();
        Play(1);
        Assert.Equal(1, blocks[0].Transform.Position.Y, .01f);
        var balloon = (ConstructionBlockBalloon)blocks[3];
        Assert.True(balloon.Transform.Position.Y > 1);
        Assert.Equal([12, 80, 0], new[] { 1, .85f, 1.25f }.Select(height => MathF.Round(balloon.LiftAt(height))));
        Play(20);
        float low = float.MaxValue, high = float.MinValue;
        for (int i = 0; i < 60; i++)
        {
            Play();
            low = MathF.Min(low, balloon.Transform.Position.Y);
            high = MathF.Max(high, balloon.Transform.Position.Y);
        }
        Assert.True(high - low < .01f);
    }

    [Fact]
    public void OneKeyIsCollectedAtATime()
    {
        for (int i = 0; i < 2; i++)
            new SceneObject("key", Stage.Transform).AddComponent<ConstructionKey>(key => key.TouchRadius = Vector3.One);
        Stage.InitSelfForRuntime(Stage.Controller!);
        Stage.CheckNearestKeys(new(1.1f, 0, 0));
        Assert.Equal(2, Stage.Keys.Count);
        Stage.CheckNearestKeys(new(1, -1, 0));
        Assert.Single(Stage.Keys);
    }
}

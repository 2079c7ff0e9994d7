using Engine;
using Engine.Rendering;
using Gameplay;
using Gameplay.Construction;

namespace Game.Tests.Construction;

public sealed class BuildingTests : StageTest
{
    [Fact]
    public void ABlockSnapsWhereItMayStand()
    {
        Assert.Equal("placed", Drop("plank", .3f, -.2f));
        var plank = Stage.Blocks[^1];
        Assert.Equal(Vector3.Zero, plank.Transform.Position);
        Assert.Equal("returned", Drop("plank", 0, 0));
        Assert.Equal("placed", Drop("rod", 1, 0));
        Assert.Equal("returned", Drop("plank", 4, 0));
        Assert.Equal("returned", Drop("plank", 0, 3));
        Play(.1f);
        Assert.Equal(4, Stage.GetComponentsInChildren<ConstructionBlock>().Count);
    }

    [Fact]
    public void BalloonsHangOnTheEndsOfBlocks()
    {
        Assert.Equal("returned", Drop("balloon", 2, 0));
        Build("plank 1,0");
        Assert.Equal("placed", Drop("balloon", 2, 0));
        Assert.Equal("placed", Drop("balloon", 2, 0));
        Assert.Equal("returned", Drop("weight", 3, .5f));
        Assert.Equal("placed", Drop("weight", 2.4f, .7f));
        Assert.Equal(new(2, 0, 0), Stage.Blocks[^1].Transform.Position);
        Assert.Equal("placed", Drop("balloon", 2, -1.8f));         // the balloon itself covers the joint
        Assert.Equal(new(2, 0, 0), Stage.Blocks[^1].Transform.Position);
    }

    [Theory]
    [InlineData(1.6f, 0)]
    [InlineData(1, 1)]
    [InlineData(-.8f, null)]
    public void ABalloonIsTiedWhereItsKnotIsOrElseThePointerOnItsBody(float pointerHeight, int? jointHeight)
    {
        Vector3? place = null;
        Build("post 2,0");
        var balloon = Build("balloon 0,0")[0];
        PointAt(0, 1.6f);
        balloon.StartDragging(block => place = block.Transform.Position, null, grabPoint: new(0, 1.6f));
        PointAt(2, pointerHeight);
        PointAt(2, pointerHeight, isDown: false);
        Assert.Equal(jointHeight is { } height ? new Vector3(2, height, 0) : null, place);
    }

    [Fact]
    public void ARemovedBalloonPullsTheSceneryTowardsIt()
    {
        Assert.True(Stage.TryToRemoveBlockFromConstruction(Build("balloon 0,0")[0], needDestroyingFX: true));
        var pull = Stage.WaveSource!.GetWavesResult(new(1, 1, 0));
        Assert.True(pull.X < 0);
        Assert.Equal(0, pull.Y);
    }

    [Fact]
    public void AnUnregisteredStageIsNoSubLevel()
    {
        var controller = Stage.Controller!;
        controller.OnGroundDestroy(Stage.GroundLeft);
        controller.OnStageDestroy(Stage);
        controller.SetCurrentStage(0);
        Assert.Null(controller.CurrentStage);
    }

    [Fact]
    public void ALastPlankMakesTheRoad()
    {
        Build("plank 0,0 1,0 3,0");
        Assert.True(Stage.PathBroken);
        Assert.Equal([new(2, 0)], Stage.UnconnectedStartPoints);
        Assert.Equal([new(3, 0)], Stage.UnconnectedEndPoints);
        Drop("plank", 2, 0);
        Assert.False(Stage.PathBroken);
        Assert.Equal(6, Stage.PathLength);
    }

    [Fact]
    public void WhenBuildingEndsTheBlockGoesBack()
    {
        string outcome = "";
        PointAt(2, 0);
        Stage.Controller!.CreateDraggedBlock("plank", null, id => outcome = id);
        Play();
        Room.RoomState!.SetStateWalking();
        Play();
        Assert.Equal("plank", outcome);
        Assert.Equal(2, Stage.GetComponentsInChildren<ConstructionBlock>().Count);
    }

    [Fact]
    public void TheGroundDoesNotBlockPickingABlock()
    {
        var post = Build("post -1,0")[0];
        Assert.Same(post, Stage.Raycast(new(new(-1, .8f, -1), Vector3.Normalize(new(0, -.7f, 1)))));
    }

    /// <summary>They hang in front of the road's plane, which the tilted camera shows elsewhere.</summary>
    [Theory]
    [InlineData("weight 1,0", "post 1,-1")]
    [InlineData("balloon 1,0 1,0 1,0 1,0", "post 1,1")]
    public void WhatHangsIsGrabbedWhereItIsSeen(string hanging, string behind)
    {
        const float reach = .35f;                                   // nearly to a balloon's top
        var camera = Room.GameplayCamera;
        camera.Lens = new();
        var blocks = Build(hanging);
        foreach (var rod in Build(behind)) rod.IncreaseTouchPriority();
        Play(5);
        foreach (var block in blocks)
            foreach (int side in (int[])[-1, 1])
            {
                var point = camera.WorldToScreen(block.AttachmentCenter!.Value + new Vector3(0, side * reach, 0)).AsVector2();
                Assert.Equal(blocks[0].ID, Stage.Raycast(camera.ScreenToRay(point))?.ID);
            }
    }

    [Fact]
    public void ABlockUnderThePointerComesBeforeANewerOneBesideIt()
    {
        var post = Build("post 1,0")[0];
        var brace = Build("brace-down 1,1")[0];
        brace.IncreaseTouchPriority();
        Assert.Same(post, GrabAt(1, .65f));
        Assert.Same(brace, GrabAt(1.25f, .7f));
        var plank = Build("plank 2,0")[0];
        Build("balloon 2,0")[0].IncreaseTouchPriority();
        Assert.Same(plank, GrabAt(2.3f, .25f));
        Assert.Equal("balloon", GrabAt(2.1f, 0)?.ID);                // by its knot

        ConstructionBlock? GrabAt(float x, float y) => Stage.Raycast(new(new(x, y, -10), Vector3.UnitZ));
    }

    [Fact]
    public void ThePointerGrabsTheBlockThatWasReleasedLast()
    {
        var planks = Build("plank 1,0 1,1");
        planks[1].Transform.Position = planks[0].Transform.Position;
        var ray = new Ray(new(1.5f, 0, -10), Vector3.UnitZ);
        planks[0].IncreaseTouchPriority();
        Assert.Same(planks[0], Stage.Raycast(ray));
        planks[1].IncreaseTouchPriority();
        Assert.Same(planks[1], Stage.Raycast(ray));

        // Anything that the player can't move protects what lies at the same place.
        planks[0].UserCanMove = false;
        Assert.Null(Stage.Raycast(ray));
        Stage.DisableUnmovableColliders();
        Assert.Same(planks[1], Stage.Raycast(ray));
        Assert.Equal("plank", Stage.TryToRemoveBlockFromConstructionByRay(ray, needDestroyingFX: true));
        Assert.DoesNotContain(planks[1], Stage.Blocks);
        Assert.Null(Stage.Raycast(new(new(1.5f, 2, -10), Vector3.UnitZ)));
    }

    [Theory]
    [InlineData(true, "bolt,bolt", 6)]
    [InlineData(false, "bolt,bolt,plank,plank", 4)]
    public void ARestoreRebuildsTheDesignersOrThePlayersConstruction(bool fullReset, string expected, int planksLeft)
    {
        Stage.Restorer!.PreventAddingBlocks = fullReset;
        Stage.Restorer.PreventRemovingBlocks = fullReset;
        Drop("plank", 0, 0);
        Drop("plank", 1, 0);
        Drop("plank", 2, 0);
        Stage.TryToRemoveBlockFromConstruction(Stage.Blocks[^1], needDestroyingFX: false);
        Stage.InitPhysics();
        Play(1);
        Stage.StopSimulation();
        Stage.Restorer.RestoreConstruction();
        Stage.Restorer.RestoreConstruction();
        Play();
        Assert.Equal(expected, string.Join(",", Stage.Blocks.Select(block => block.ID)));
        Assert.Equal(Stage.Blocks, Stage.Restorer.GetOriginalStageBlocks());
        Assert.All(Stage.Blocks, block => Assert.Equal((0, 0), (block.Transform.Position.Y, block.Transform.LocalAngles.Z)));
        Assert.Equal(planksLeft, Stage.Restorer.GetNoPresentBlocksCount()["plank"]);
    }

    /// <summary>A picture may be drawn before the new blocks start.</summary>
    [Fact]
    public void RestoredBlocksOfTheLevelLookAsBeforeAtOnce()
    {
        var stage = LevelBench.Load("levels/harbour_chain_lvl_02");
        Play();
        var looks = Looks();
        stage.Restorer!.RestoreConstruction();
        Assert.Equal(looks, Looks());

        List<(MeshShape?, Color?)> Looks() => [.. stage.Blocks.Where(static block => !block.UserCanMove)
            .SelectMany(static block => block.GetComponentsInChildren<MaterialsSwitcher>())
            .Select(static part => part.GetComponent<MeshRenderer>()!).Select(static part => (part.Mesh, part.Material?.Color))];
    }
}

using Engine;
using Gameplay.Construction;

namespace Game.Tests.Construction;

public sealed class DraggingTests : StageTest
{
    [Fact]
    public void AFingerHoldsTheBlockTwoCellsAboveItself()
    {
        Touch(isDown: true);
        Stage.Controller!.CreateDraggedBlock("plank", null, null);
        Play();
        Touch(isDown: false);
        Assert.Equal(new(1, 1, 0), Stage.Blocks[^1].Transform.Position);
        Play(1);
        Assert.Equal(0, Vector3.Distance(new(1, 1, 0), Stage.Blocks[^1].VisualRoot.Position), .001f);

        void Touch(bool isDown)
        {
            Pointers.Report(0, Room.GameplayCamera.WorldToScreen(new(1.5f, -1, 0)).AsVector2(), isDown, isTouch: true);
            Play();
        }
    }

    [Fact]
    public void TheShadowSnapsAndTicksOnceForEachCell()
    {
        var plank = Build("plank 1,0")[0];
        PointAt(1, 0, plank.DraggingAnchor);
        plank.StartDragging(null, null);
        Play(.2f);
        int ticks = 0;
        Haptics.Played += _ => ticks++;
        foreach (float x in (float[])[1.2f, 1.4f, 1.7f, 2.2f])
        {
            PointAt(x, 0, plank.DraggingAnchor);
            Play(.2f);
        }
        Assert.Equal((1, 2.5f), (ticks, plank.shadowQuad!.Position.X));
        Assert.True(plank.shadowQuad.SceneObject.IsActive);
        PointAt(4, 0, plank.DraggingAnchor);
        Assert.False(plank.shadowQuad.SceneObject.IsActive);
    }

    [Fact]
    public void MarkersShowEachBalloonPointOnceAndFadeAfterTheDrop()
    {
        Build("plank 0,0 1,0", "girder 2,0");
        Assert.Equal([new(0, 0), new(4, 0), new(1, 0)], Stage.GetAllPointsForBalloon());
        PointAt(1, 0);
        Stage.Controller!.CreateDraggedBlock("balloon", null, null);
        Play(1);
        Assert.Equal(3, Room.GetComponentsInChildren<BalloonConnectionTarget>().Count);
        PointAt(1, 0, isDown: false);
        Play(1);
        Assert.Empty(Room.GetComponentsInChildren<BalloonConnectionTarget>());
    }

    [Fact]
    public void TwoBalloonsOnOneJointUnfoldAndKeepApart()
    {
        var chains = Build("balloon 0,0 0,0").ConvertAll(block => ((ConstructionBlockBalloon)block).GetChain()!);
        Play(5);
        Assert.All(chains, chain => Assert.InRange(chain.GetAttachedBalloon()!.Position.Y, .3f, 1.5f));
        float distance = Vector3.Distance(chains[0].GetLastNodePosition(), chains[1].GetLastNodePosition());
        Assert.InRange(distance, chains[0].LastNodeRadius, 2);
    }
}

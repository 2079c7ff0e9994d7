/*
 * Checks where hanging weights are drawn, as opposed to the cells they occupy, while one is
 * dragged and after it is dropped.
 */
using Gameplay.Construction;

namespace Game.Tests.Construction;

public sealed class WeightLookTests : StageTest
{
    [Fact]
    public void AWeightIsSeenBelowItsJointAndBesideItsNeighbour()
    {
        var weights = Build("plank 0,0 1,0", "weight 1,0 2,0").OfType<ConstructionBlockWeight>().ToList();
        Play();
        PointAt(2, 0);
        weights[1].StartDragging(_ => Stage.Controller!.FullRefreshPath(), null);
        PointAt(3, 1);
        Play(2);
        Assert.Equal(3, SeenX(1), .05f);

        // The cell already holds the first weight, so the two must spread evenly around x = 1.
        PointAt(1, 0, isDown: false);
        Play(2);
        Assert.Equal(1, (SeenX(0) + SeenX(1)) / 2, .05f);
        Assert.True(SeenX(1) - SeenX(0) > .3f);

        float SeenX(int index) => weights[index].ChainWeight!.Transform.Position.X;
    }
}

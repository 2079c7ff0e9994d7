using Engine.Interface;

namespace Engine.Tests.Interface;

public sealed class CanvasRegionsTests
{
    static readonly Vector2 screen = new(100, 100);

    readonly CanvasRegions regions = new();

    [Fact]
    public void BatchesRebuiltWithoutAVisibleChangeAreStillRedrawnAfterALargeMove()
    {
        BoundingBox before = Square(-1, 0), after = Square(-.5f, .5f);
        Update(before);
        regions.MarkRedrawn();

        // So much changes that the frame is drawn directly, and the texture stays out of date.
        Assert.True(Update(after, before, after).ChangedFraction > .5f);

        var (batch, changedFraction) = Update(after);
        Assert.Equal(0, changedFraction);
        Assert.Equal(new Rect(24, 24, 52, 52), batch.Pixels);
        Assert.Equal([new Rect(0, 0, 76, 76)], regions.Dirty.ToArray());
    }

    [Fact]
    public void OnlyWhatChangedIsDirtyUntilTheTextureIsReplaced()
    {
        var box = Square(0, .5f);
        Update(box);
        regions.MarkRedrawn();
        Update(box, box);
        Assert.Equal([new Rect(49, 49, 27, 27)], regions.Dirty.ToArray());

        regions.Invalidate();
        Update(box);
        Assert.Equal([new Rect(Vector2.Zero, screen)], regions.Dirty.ToArray());
    }

    /// <summary>A square in clip space.</summary>
    static BoundingBox Square(float min, float max) => new(new(min, min, 0), new(max, max, 0));

    /// <summary>A frame whose one batch has just been built.</summary>
    (CanvasBatch Batch, float ChangedFraction) Update(BoundingBox box, params List<BoundingBox> changed)
    {
        List<CanvasBatch> batches = [new(0, 6, null, null!, box)];
        float fraction = regions.Update(batches, changed, Matrix4x4.Identity, screen);
        return (batches[0], fraction);
    }
}

using System.Numerics;
using Engine.Hosting;

namespace Engine.Tests.Hosting;

public class WindowSizeTests
{
    [Theory]
    [InlineData(540, 960, 270, 240)]
    [InlineData(1080, 1920, 540, 480)]
    public void TheMouseIsReadInPixels(int width, int height, int x, int y) =>
        Assert.Equal(new(x, y), new WindowSize(new(540, 960), new(width, height)).ToPixels(new(270, 240)));

    [Fact]
    public void AMinimisedWindowIsEmpty() => Assert.True(new WindowSize(Vector2.Zero, Vector2.Zero).IsEmpty);
}

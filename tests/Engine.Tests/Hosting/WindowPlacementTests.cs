using System.Numerics;
using Engine.Hosting;
using Engine.Interface;

namespace Engine.Tests.Hosting;

public class WindowPlacementTests
{
    [Theory]
    [InlineData(0, 0, 1366, 768)]
    [InlineData(1920, 30, 2560, 1410)]
    [InlineData(-1080, 0, 1080, 1920)]
    [InlineData(0, 0, 300, 900)]
    public void TheWindowIsWholeAndInTheMiddle(int x, int y, int width, int height)
    {
        var room = new Rect(x, y, width, height);
        var size = WindowPlacement.SizeIn(room);
        var window = new Rect(WindowPlacement.CornerIn(room, size), size);
        Assert.Equal(window, window.Intersect(room));
        Assert.True(Vector2.Distance(window.Center, room.Center) < 2);
        Assert.True(window.Height > .94f * height || window.Width > .94f * width);
    }

    [Fact]
    public void TheTitleBarOfATooLargeWindowStaysInReach() =>
        Assert.Equal(new(10, 50), WindowPlacement.CornerIn(new(10, 50, 1346, 700), new(1400, 900)));

    /// <summary>A laptop beside a larger monitor, whose lower edge is the desktop's.</summary>
    [Theory]
    [InlineData(Panel.Edge.Bottom, 712, 0, 1365, 728, 1440)]
    [InlineData(Panel.Edge.Top, 30, 1366, 3925, 768, 1410)]
    [InlineData(Panel.Edge.Bottom, 36, 1366, 3925, 768, 1404)]
    public void APanelNarrowsItsOwnMonitorOnly(Panel.Edge side, int depth, int start, int end, int laptopHeight, int monitorHeight)
    {
        var panel = new Panel(side, depth, start, end);
        var desktop = new Vector2(3926, 1440);
        Assert.Equal(laptopHeight, panel.CutFrom(new(0, 0, 1366, 768), desktop).Height);
        Assert.Equal(monitorHeight, panel.CutFrom(new(1366, 0, 2560, 1440), desktop).Height);
    }

    [Fact]
    public void AReportedWorkAreaCountsUnlessItIsThatOfOtherMonitors()
    {
        var laptop = new Rect(0, 0, 1366, 768);
        Assert.Equal(new(0, 30, 1366, 738), WindowPlacement.Confirm(laptop, new Rect(0, 30, 3926, 1410)));
        Assert.Equal(laptop, WindowPlacement.Confirm(laptop, new Rect(1366, 30, 2560, 1410)));
    }
}

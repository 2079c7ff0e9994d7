using Engine.Hosting;
using Engine.Rendering;

namespace Engine.Tests.Hosting;

public class DetailChooserTests : WorldTest
{
    /// <summary>The rates are whole numbers, so that of 47.95 Hz is 48 or 47. Some drivers call the usual one 0 or 1.</summary>
    [Theory]
    [InlineData(60, 59.94, true)]
    [InlineData(50, 50, true)]
    [InlineData(48, 47.95, true)]
    [InlineData(30, 29.97, true)]
    [InlineData(23, 23.976, true)]
    [InlineData(144, 40, false)]
    [InlineData(60, 30, false)]
    [InlineData(48, 24, false)]
    [InlineData(24, 12, false)]
    [InlineData(1, 30, false)]
    [InlineData(0, 10, false)]
    public void DetailFollowsTheSpeedUnlessTheDisplayIsSlow(int refreshRate, double framesPerSecond, bool isHigh)
    {
        var chooser = new DetailChooser(() => refreshRate);
        Watch(chooser, framesPerSecond, seconds: 20);
        Assert.Equal((isHigh, isHigh), (Detail.IsHigh, chooser.Supersampling == 2));
    }

    [Theory]
    [InlineData(45)]
    [InlineData(30)]
    [InlineData(10)]
    public void OneSlowSecondCostsNothing(double framesPerSecond)
    {
        for (double start = 0; start < 5; start += .25)
        {
            var chooser = new DetailChooser(() => 60);
            Watch(chooser, 60, start);
            Watch(chooser, framesPerSecond, seconds: 1);
            Watch(chooser, 60, seconds: 10);
            Assert.Equal((true, 2), (Detail.IsHigh, chooser.Supersampling));
        }
    }

    [Fact]
    public void ALevelThatIsTooSlowLowersDetailAfterAFastLobby()
    {
        var chooser = new DetailChooser(() => 60);
        Watch(chooser, 60, seconds: 4.1);
        Watch(chooser, 30, seconds: 20);
        Assert.False(Detail.IsHigh);
    }

    static void Watch(DetailChooser chooser, double framesPerSecond, double seconds)
    {
        for (int i = 0; i < seconds * framesPerSecond; i++) chooser.Watch(1 / framesPerSecond);
    }
}

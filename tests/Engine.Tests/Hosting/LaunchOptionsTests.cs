using Engine.Hosting;

namespace Engine.Tests.Hosting;

public class LaunchOptionsTests
{
    [Fact]
    public void OptionsAreRead()
    {
        var options = LaunchOptions.Parse(["--scene", "Level", "--size", "720x1280", "--detail", "low", "--frames", "3", "--shot", "a.png",
            "--dev"]);
        Assert.Equal(("level", (720, 1280), false, 3, "a.png", true),
            (options.Scene, options.Size!.Value, options.HighDetail, options.Frames, options.Shot, options.IsDev));
    }

    [Theory]
    [InlineData("--shots", "--shot FILE.png")]
    [InlineData("--scene", "needs a value")]
    [InlineData("--size 12", "like 720x1280")]
    [InlineData("--size 40000x40000", "at most")]
    [InlineData("--detail best", "low or high")]
    [InlineData("--frames -3", "above 0")]
    public void InvalidOptionsGetAHelpfulMessage(string line, string expected) =>
        Assert.Contains(expected, Assert.Throws<FormatException>(() => LaunchOptions.Parse(line.Split(' '))).Message);
}

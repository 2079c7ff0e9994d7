using Engine;
using Modules.General;

namespace Showcases.Tests;

public sealed class ServicesShowcaseTests : WorldTest
{
    [Fact]
    public void ServicesStartAndTheirValuesOutlastTheProgram()
    {
        Assert.Equal(1, StartAndEnd());
        Assert.Equal(2, StartAndEnd());
    }

    int StartAndEnd()
    {
        using var world = new World();
        Preferences.SaveFolder = TempFolder;
        new ServicesShowcase().Build();
        world.Run(1);
        return DataStateService.Instance.Get<int>(ServicesShowcase.StartsPath);
    }
}

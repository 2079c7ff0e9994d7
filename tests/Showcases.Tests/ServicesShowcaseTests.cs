using Engine;
using Modules.General;

namespace Showcases.Tests;

public sealed class ServicesShowcaseTests : WorldTest
{
    [Fact]
    public void ServicesStartAndTheirValuesOutlastTheProgram()
    {
        string folder = Directory.CreateTempSubdirectory().FullName;
        try
        {
            Assert.Equal(1, StartAndEnd(folder));
            Assert.Equal(2, StartAndEnd(folder));
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    static int StartAndEnd(string folder)
    {
        using var world = new World();
        Preferences.SaveFolder = folder;
        new ServicesShowcase().Build();
        world.Run(1);
        return DataStateService.Instance.Get<int>(ServicesShowcase.StartsPath);
    }
}

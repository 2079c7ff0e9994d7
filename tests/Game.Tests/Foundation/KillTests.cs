using System.Diagnostics;

namespace Game.Tests.Foundation;

public sealed class KillTests
{
    [Fact]
    public void AKilledGameHasEveryPurchaseOrNothingOfIt()
    {
        string folder = Directory.CreateTempSubdirectory().FullName, file = Path.Combine(folder, "preferences.json");
        int skins = 1;
        for (int round = 0; round < 3; round++)
        {
            var before = File.GetLastWriteTimeUtc(file);
            using var program = Process.Start("dotnet", [typeof(Shopper).Assembly.Location, folder]);
            Assert.True(SpinWait.SpinUntil(() => File.GetLastWriteTimeUtc(file) != before, 30000));
            Thread.Sleep(100 + round * 17);
            program.Kill();
            program.WaitForExit();

            using var world = Shopper.Open(folder);
            Assert.Equal(Shopper.Budget, Shopper.Worth);
            Assert.True(Shopper.Skins > skins);
            skins = Shopper.Skins;
        }
        Directory.Delete(folder, recursive: true);
    }
}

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
            using var program = Process.Start("dotnet", [typeof(Shopper).Assembly.Location, folder]);
            bool hasBought = SpinWait.SpinUntil(() => IsSaved($"skin {skins}"), TimeSpan.FromMinutes(1));
            // Only moves the kill to another moment of a write.
            Thread.Sleep(round * 17);
            program.Kill();
            program.WaitForExit();
            Assert.True(hasBought);

            using var world = Shopper.Open(folder);
            Assert.Equal(Shopper.Budget, Shopper.Worth);
            Assert.True(Shopper.Skins > skins);
            skins = Shopper.Skins;
        }
        Directory.Delete(folder, recursive: true);

        bool IsSaved(string skin) => SharedFile.ReadOrEmpty(file).Contains(skin);
    }
}

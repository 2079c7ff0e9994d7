/*
 * Runs Shopper as a separate process on a temporary folder, kills it in the middle of its
 * purchases and reopens the save here, three times over, to see that coins and skins still match.
 */
using System.Diagnostics;

namespace Game.Tests.Foundation;

public sealed class KillTests : WorldTest
{
    [Fact]
    public void AKilledGameHasEveryPurchaseOrNothingOfIt()
    {
        string file = Path.Combine(TempFolder, "preferences.json");
        int skins = 1;
        for (int round = 0; round < 3; round++)
        {
            using var program = Process.Start("dotnet", [typeof(Shopper).Assembly.Location, TempFolder]);
            // With n skins owned the next one bought is named "skin n", so seeing it in the file
            // proves a new purchase was saved.
            bool hasBought = SpinWait.SpinUntil(() => IsSaved($"skin {skins}"), TimeSpan.FromMinutes(1));
            // Only moves the kill to another moment of a write.
            Thread.Sleep(round * 17);
            program.Kill();
            program.WaitForExit();
            Assert.True(hasBought);

            using var world = Shopper.Open(TempFolder);
            // Each skin after the first costs 10, so 3 skins must leave 99,980 coins. Half a
            // purchase would be off by 10.
            Assert.Equal(Shopper.Budget, Shopper.Worth);
            Assert.True(Shopper.Skins > skins);
            skins = Shopper.Skins;
        }

        bool IsSaved(string skin) => SharedFile.ReadOrEmpty(file).Contains(skin);
    }
}

using Engine;
using Metagame.Advertising;

namespace Game.Tests;

static class Spots
{
    /// <summary>Plays until the spot on the screen, if there is one, has closed by itself.</summary>
    public static void Watch()
    {
        for (float waited = 0; SpotView.Current != null; waited += 1 / 60f)
        {
            Assert.True(waited < SpotView.Duration * 2, "The spot doesn't end.");
            World.Current.Advance(1 / 60f);
        }
    }
}

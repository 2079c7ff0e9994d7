using Modules.General;
using Modules.UiKit.FlowKit;

namespace Showcases.Tests;

public sealed class BoothShowcaseTests : WorldTest
{
    [Fact]
    public void ASavedGameKeepsItsLevel()
    {
        _ = new Storage();
        new StatisticsManager().CurrentLevelNumber = 43;
        new ItemStoreShowcase().Build();
        WaitFor(() => Env.Instance?.SDKFlow?.CurrentState?.StateAlias == State.ItemStore);
        Assert.Equal(43, Env.Instance.Inventory.Level);
    }
}

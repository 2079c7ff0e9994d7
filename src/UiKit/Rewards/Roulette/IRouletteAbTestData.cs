using Modules.General.Abstraction;

namespace Modules.UiKit;

public interface IRouletteAbTestData : IAbTestData
{
    int RouletteRefreshInterval { get; set; }
    List<int> RouletteCurrencyRewards { get; set; }
}

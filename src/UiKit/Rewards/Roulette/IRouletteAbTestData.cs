using Modules.General.Abstraction;

namespace Modules.UiKit;

/// <summary>The A/B values of a wheel.</summary>
public interface IRouletteAbTestData : IAbTestData
{
    int RouletteRefreshInterval { get; set; }
    List<int> RouletteCurrencyRewards { get; set; }
}

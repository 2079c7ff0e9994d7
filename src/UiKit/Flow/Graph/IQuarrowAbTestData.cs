using Modules.General.Abstraction;
using Modules.UiKit.Builder;

namespace Modules.UiKit.FlowKit;

/// <summary>Tunable values of the flow and its screens.</summary>
public interface IQuarrowAbTestData : IAbTestRewardSettingsData, IRouletteAbTestData, IBuilderAbTestData;

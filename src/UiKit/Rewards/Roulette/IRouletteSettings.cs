using Modules.UiKit.FlowKit;

namespace Modules.UiKit;

/// <summary>What the game tells the wheel.</summary>
public interface IRouletteSettings : IAdvertisedScreenSettings
{
    /// <summary>Time between two free spins.</summary>
    TimeSpan RouletteUpdateInterval { get; }
}

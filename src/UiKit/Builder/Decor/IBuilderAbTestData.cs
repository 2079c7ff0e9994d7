using Modules.General;
using Modules.General.Abstraction;

namespace Modules.UiKit.Builder;

/// <summary>The builder's A/B values.</summary>
public interface IBuilderAbTestData : IAbTestData
{
    /// <summary>Whether a decor item is shown in the world before it is taken.</summary>
    bool IsDecorPreviewAvailable { get; set; }

    /// <summary>The values of the player's test group; null when the game has none, or no A/B service.</summary>
    internal static IBuilderAbTestData? Find() => Services.AbTestService?.TestsData.Values.OfType<IBuilderAbTestData>().FirstOrDefault();
}

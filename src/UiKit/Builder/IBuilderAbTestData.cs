using Modules.General.Abstraction;

namespace Modules.UiKit.Builder;

public interface IBuilderAbTestData : IAbTestData
{
    /// <summary>Decor can be looked at before it is taken.</summary>
    bool IsDecorPreviewAvailable { get; set; }
}

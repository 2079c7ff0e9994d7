using Engine;
using Modules.General.HelperClasses;

namespace Modules.UiKit.Builder;

/// <summary>A trophy that grows from level to level.</summary>
[Authored]
public sealed class TrophyData
{
    [Authored] string title = "";
    [Authored] List<AssetLink> levels = [];

    public string Title => title;

    /// <summary>A template for each, the first level first.</summary>
    public IReadOnlyList<AssetLink> Levels => levels;
}

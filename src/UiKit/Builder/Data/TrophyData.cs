using Engine;
using Modules.General.HelperClasses;

namespace Modules.UiKit.Builder;

/// <summary>A trophy type: its title and its levels.</summary>
[Authored]
public sealed class TrophyData
{
    [Authored] string title = "";
    [Authored] List<AssetLink> levels = [];

    public string Title => title;

    /// <summary>The link to the template of each level, level 1 first.</summary>
    public IReadOnlyList<AssetLink> Levels => levels;
}

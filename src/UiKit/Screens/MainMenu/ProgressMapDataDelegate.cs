using Engine;
using Modules.General;

namespace Modules.UiKit;

/// <summary>A data source for a progress map whose level kinds repeat in a loop.</summary>
public sealed class ProgressMapDataDelegate : SettingsAsset, ProgressMap.IProgressMapDelegate
{
    [Authored] public List<int> levelKindsLoop = [];
    [Authored] public List<ProgressMap.ProgressMapData> levelKindsData = [];
    [Authored] public int startLevelIndex;

    public int StartLevelIndex => startLevelIndex;
    public int CurrentLevelIndex => Services.StatisticsManager?.CurrentLevelNumber - 1 ?? 0;
    public Func<int, int> GetKindByLevelIndex => level => levelKindsLoop[level % levelKindsLoop.Count];
    public Func<int, ProgressMap.ProgressMapData> GetMapDataByKind => kind => levelKindsData[kind];
}

using Engine;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The settings asset with the shake of each strike.</summary>
public sealed class PowerMeterShakeSettings : SettingsAsset
{
    public ShakeData[] stageShakeDatas = [];

    /// <summary>Null, with a note in the log, for a strike index without an entry.</summary>
    public ShakeData? FindShakeAnimation(int index)
    {
        if (index >= 0 && index < stageShakeDatas.Length) return stageShakeDatas[index];
        CustomDebug.Log($"No Shake Data found for index {index}");
        return null;
    }
}

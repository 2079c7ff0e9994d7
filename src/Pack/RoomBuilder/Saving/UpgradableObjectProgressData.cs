using Newtonsoft.Json;

namespace Modules.UiKit.FlowKit.Tessel.Builder;

/// <summary>The saved progress of one object.</summary>
public class UpgradableObjectProgressData
{
    const float CompletionTolerance = .01f;

    public string objectKey = "";
    public int currentUpgrades;

    /// <summary>The builder was already entered by force for the sake of this object.</summary>
    public bool wasHardEnter;
    public bool wasCompleted;

    /// <summary>Needs the registered <see cref="IBuilderService"/>.</summary>
    [JsonIgnore]
    public int NeedUpgrades => BuilderService.Registered.Upgrades.GetNeededUpgradesCount(objectKey);

    /// <summary>From 0 to 1. A completed object stays at 1 when the settings change.</summary>
    [JsonIgnore]
    public float Progress => wasCompleted ? 1 : Math.Clamp((float)currentUpgrades / Math.Max(NeedUpgrades, 1), 0, 1);

    [JsonIgnore]
    public bool IsCompleted => wasCompleted || 1 - Progress < CompletionTolerance;

    public void IncrementUpgrades()
    {
        currentUpgrades++;
        if (IsCompleted) wasCompleted = true;
    }

    public virtual void AssertWrongProgress(float progress)
    {
        if (progress is not (>= 0 and <= 1)) CustomDebug.Log("Wrong progress.");
    }
}

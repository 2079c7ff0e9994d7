namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The settings of the collections screen.</summary>
public interface ICollectionsSettings : IScreenSettings
{
    /// <summary>The name of a list of the rewards pool. It is also the title, and the meta key of the selection.</summary>
    string ItemsList { get; }

    /// <summary>The wait between two videos.</summary>
    TimeSpan RvAvailabilityInterval { get; }
    string Placement { get; }

    /// <summary>Called as soon as a video has earned an item.</summary>
    Action<Reward>? OnUnlocked { get; }

    /// <summary>Gets the id of the chosen item. The screen doesn't store it.</summary>
    Action<string>? OnSelected { get; }
}

/// <inheritdoc cref="ICollectionsSettings"/>
public sealed class CollectionsSettings : ICollectionsSettings
{
    public string ItemsList { get; set; } = "";
    public TimeSpan RvAvailabilityInterval { get; set; }
    public string Placement { get; set; } = RewardedVideoPlacements.Collections;
    public Action<Reward>? OnUnlocked { get; set; }
    public Action<string>? OnSelected { get; set; }
}

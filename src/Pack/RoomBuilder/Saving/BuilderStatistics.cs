namespace Modules.UiKit.FlowKit.Tessel.Builder;

/// <summary>The room builder's saved progress, and whether the player may enter it.</summary>
public interface IBuilderStatistics
{
    BuilderDataHolder Data { get; }

    bool IsBuilderAvailable { get; }

    int MinLevelForBuilder { get; }
}

/// <summary>The default: available from the start, with the rooms of the <see cref="BuilderSettingsHub"/>.</summary>
public class BuilderStatistics : IBuilderStatistics
{
    BuilderDataHolder? dataHolder;

    public BuilderDataHolder Data => dataHolder ??= new BuilderDataHolder(BuilderSettingsHub.Instance.Rooms.RoomsCount);

    public bool IsBuilderAvailable => true;

    public int MinLevelForBuilder => 0;

    public string TutorialObjectKey => BuilderSettingsHub.Instance.Visual.TutorialObjectKey;
}

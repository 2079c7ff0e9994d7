using Engine;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>A row with a dot for each stage of a level.</summary>
public sealed class StagesUiHandler : Component
{
    [Authored] public StageUi stageUiPrefab = null!;

    readonly List<StageUi> stages = [];
    int stagesCompleted;

    /// <summary>At most the number of dots. Setting it changes none of them.</summary>
    public int StagesCompleted { get => stagesCompleted; set => stagesCompleted = Math.Min(value, stages.Count); }

    public void Initialize(int stagesTotal, int stagesCompleted)
    {
        stages.DestroyAll();
        for (int i = 0; i < stagesTotal; i++)
        {
            stages.Add(Instantiate(stageUiPrefab, Transform));
            stages[i].Initialize(i < stagesCompleted);
        }
        StagesCompleted = stagesCompleted;
    }

    /// <summary>Animates the next dot; nothing happens when all are complete.</summary>
    public void IncreaseStagesCompleted()
    {
        stages.ElementAtOrDefault(StagesCompleted)?.PlayCompleteAnimation();
        StagesCompleted++;
    }

    protected override void OnDisabled() => stages.DestroyAll();
}

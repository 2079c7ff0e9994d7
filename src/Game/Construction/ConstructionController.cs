using Engine;

namespace Gameplay.Construction;

/// <summary>The root of a level: its grid, its stages in playing order and its grounds.</summary>
public sealed class ConstructionController : ConstructionItem
{
    readonly List<ConstructionStage> stages = [];
    readonly List<ConstructionGround> grounds = [];

    [Authored] public ConstructionGrid Grid = null!;

    [Authored] bool isBonusLevel;
    [Authored] bool needSpawnCharacter = true;

    /// <summary>Where the level ends; there once the final scene is chosen.</summary>
    public ConstructionFinal? Final { get; private set; }

    public ConstructionStage? CurrentStage { get; private set; }

    public bool IsBonusLevel { get => isBonusLevel; set => isBonusLevel = value; }

    public bool NeedSpawnCharacter => needSpawnCharacter;

    /// <summary>Makes a freshly loaded level ready to play.</summary>
    public void InitSelfForRuntime()
    {
        foreach (var stage in GetComponentsInChildren<ConstructionStage>()) stage.InitSelfForRuntime(this);
        foreach (var ground in GetComponentsInChildren<ConstructionGround>()) ground.InitSelfForRuntime(this);
    }

    /// <param name="finalSceneType">How the level's chain wants it to end.</param>
    /// <param name="historyScene">The scene of a story, if there is one.</param>
    public void InitFinalScene(string finalSceneType, ConstructionFinalSceneVariant? historyScene) =>
        GetComponentInChildren<ConstructionFinal>()?.InitSelfForRuntime(this, finalSceneType, historyScene);

    public void SetCurrentStage(int index)
    {
        CurrentStage = GetStage(index);
        CurrentStage?.RefreshKeys();
    }

    /// <summary>None past the last one.</summary>
    public ConstructionStage? GetStage(int index) => index < stages.Count ? stages[index] : null;

    public int GetStagesCount() => stages.Count;

    public void OnNewStage(ConstructionStage stage) => stages.Add(stage);

    public void OnStageDestroy(ConstructionStage stage) => stages.Remove(stage);

    public void OnNewGround(ConstructionGround ground) => grounds.Add(ground);

    public void OnGroundDestroy(ConstructionGround ground) => grounds.Remove(ground);

    public void OnNewFinal(ConstructionFinal final) => Final = final;

    public void OnFinalDestroy() => Final = null;

    /// <summary>The player takes a new block of a kind out of the palette.</summary>
    public void CreateDraggedBlock(string originalBlockID, Action<string>? onDragFinished, Action<string>? onDragFailed) =>
        CurrentStage!.CreateDraggedBlock(originalBlockID, id =>
        {
            FullRefreshPath();
            onDragFinished?.Invoke(id);
        }, id =>
        {
            FullRefreshPath();
            onDragFailed?.Invoke(id);
        });

    /// <summary>Finds the road anew, after blocks have come, gone or moved.</summary>
    public void FullRefreshPath()
    {
        CurrentStage!.PrecalculateControlPoints();
        CurrentStage.CalculatePath(highlightPathByWandy: true);
    }

    /// <summary>The kinds of all blocks that stand in the level or can be placed; each as often as it occurs.</summary>
    public List<ConstructionBlock.TypeOfBlock> GetAllBlockTypes() => [.. stages.SelectMany(stage => stage.GetAllBlockTypes())];

    protected override void OnFrame() => UpdateSelf(Time.Delta);

    public void UpdateSelf(float deltaTime)
    {
        PreventTransformations();
        for (int i = 0; i < stages.Count; i++) stages[i].UpdateSelf(deltaTime);
        for (int i = 0; i < grounds.Count; i++) grounds[i].UpdateSelf(deltaTime);
    }
}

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

    /// <summary>The level's final part; null before <see cref="InitFinalScene"/>, and in a bonus level.</summary>
    public ConstructionFinal? Final { get; private set; }

    /// <summary>Null before the first <see cref="SetCurrentStage"/>, and past the last stage.</summary>
    public ConstructionStage? CurrentStage { get; set; }

    public bool IsBonusLevel { get => isBonusLevel; set => isBonusLevel = value; }

    public bool NeedSpawnCharacter => needSpawnCharacter;

    /// <summary>Prepares and registers the stages and grounds of a level that has just been loaded.</summary>
    public void InitSelfForRuntime()
    {
        foreach (var stage in GetComponentsInChildren<ConstructionStage>()) stage.InitSelfForRuntime(this);
        foreach (var ground in GetComponentsInChildren<ConstructionGround>()) ground.InitSelfForRuntime(this);
    }

    /// <param name="finalSceneType">The ending that the level's row in the level chains names.</param>
    /// <param name="historyScene">The final scene of its story; null without one.</param>
    public void InitFinalScene(string finalSceneType, ConstructionFinalSceneVariant? historyScene) =>
        GetComponentInChildren<ConstructionFinal>()?.InitSelfForRuntime(this, finalSceneType, historyScene);

    public void SetCurrentStage(int index)
    {
        CurrentStage = GetStage(index);
        CurrentStage?.RefreshKeys();
    }

    /// <summary>Null past the last stage.</summary>
    public ConstructionStage? GetStage(int index) => index < stages.Count ? stages[index] : null;

    public int GetStagesCount() => stages.Count;

    public void OnNewStage(ConstructionStage stage) => stages.Add(stage);

    public void OnStageDestroy(ConstructionStage stage) => stages.Remove(stage);

    public void OnNewGround(ConstructionGround ground) => grounds.Add(ground);

    public void OnGroundDestroy(ConstructionGround ground) => grounds.Remove(ground);

    public void OnNewFinal(ConstructionFinal final) => Final = final;

    public void OnFinalDestroy() => Final = null;

    /// <summary>Starts dragging a new block from the palette. The path is refreshed before either callback runs.</summary>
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

    /// <summary>Searches the current stage's road anew. Call it after a block was added, removed or moved.</summary>
    public void FullRefreshPath()
    {
        CurrentStage!.PrecalculateControlPoints();
        CurrentStage.CalculatePath(highlightPathByWandy: true);
    }

    /// <summary>The kinds of the blocks and palette entries of all stages. Kinds repeat.</summary>
    public List<ConstructionBlock.TypeOfBlock> GetAllBlockTypes() => [.. stages.SelectMany(stage => stage.GetAllBlockTypes())];

    protected override void OnFrame() => UpdateSelf(Time.Delta);

    public void UpdateSelf(float deltaTime)
    {
        PreventTransformations();
        for (int i = 0; i < stages.Count; i++) stages[i].UpdateSelf(deltaTime);
        for (int i = 0; i < grounds.Count; i++) grounds[i].UpdateSelf(deltaTime);
    }
}

using Engine;
using Modules.General;
using Modules.General.Abstraction;

namespace Gameplay.Construction;

/// <summary>Sets up a stage of a level with a construction on it, mostly for tests and for whoever designs levels.</summary>
public static class LevelBench
{
    /// <summary>Creates the environment that a level needs, without the loader, the flow and the online services.</summary>
    public static void StartGame()
    {
        Services.CreateServiceSingleton<IStatisticsManager, StatisticsManager>();
        Env.Create(GlobalConfig.LoadSelf());
        Env.Instance.LoadGame();
        Env.Instance.Inventory.CheckInitialCoins();
    }

    /// <summary>Switches to the gameplay room and starts a level there, as its first row in the level chains describes it.</summary>
    /// <param name="level">The asset id, such as "bonus_sand_01".</param>
    /// <param name="sublevel">How many sub-levels count as passed; null to take that from the save.</param>
    public static void EnterRoom(string level, int? sublevel = null)
    {
        var env = Env.Instance;
        int number = env.LevelChains.GetLevelByRefID(level);
        if (number < 0) throw new ArgumentException($"No row of the level chains names \"{level}\".", nameof(level));
        env.Inventory.SetLevel(number);
        var context = new GameplayRoomContext(env.LevelChains.GetChain(number)!.ChainItems[number], null) { ForcedSublevel = sublevel };
        env.Mailbox.AddMail<GameplayRoom>(context, replaceExisting: true);
        env.Rooms.SwitchToRoom(typeof(GameplayRoom).FullName!, reloadScene: GameplayRoom.Current != null, null);
    }

    /// <summary>Instantiates a level by its asset path, outside of any room, and makes one of its stages current.</summary>
    public static ConstructionStage Load(string level, int stage = 0)
    {
        if (Assets.Load<ConstructionController>(level) is { } template) return Start(template, stage);
        string known = string.Join(", ", Assets.In(LevelFile.Folder));
        throw new ArgumentException($"There is no level \"{level}\". There are: {known}.", nameof(level));
    }

    /// <summary>The same for a template.</summary>
    public static ConstructionStage Start(ConstructionController template, int stage = 0)
    {
        var controller = EngineObject.Instantiate(template);
        controller.InitSelfForRuntime();
        controller.SetCurrentStage(stage);
        var current = controller.CurrentStage!;
        current.PrecalculateControlPoints();
        current.CreatePortalRoads();
        controller.FullRefreshPath();
        return current;
    }

    /// <summary>A template of one stage between its two grounds, without scenery: cheap to copy for thousands of rides.</summary>
    public static ConstructionController TemplateOfStage(LevelFile level, int stage)
    {
        var alone = new LevelFile
        {
            Theme = level.Theme,
            Grounds = level.Grounds.GetRange(stage, 2),
            Stops = level.Stops.GetRange(stage, 2),
            Stages = [level.Stages[stage]],
        };
        // No bridge bears a load once its rider is on the far bank.
        alone.Stops[1] = MathF.Min(alone.Stops[1], alone.Grounds[1].Cells[0].X + LevelTemplate.Arrival);
        return Template.Make(level.Name, root => LevelTemplate.BuildConstruction(root, alone)).GetComponent<ConstructionController>()!;
    }

    /// <summary>Replaces the stage's movable blocks with a construction, and searches its road.</summary>
    public static void Build(ConstructionStage stage, IEnumerable<PlacedBlocks> construction)
    {
        ReplaceBlocks(stage, construction);
        stage.Controller!.FullRefreshPath();
    }

    /// <summary>Replaces the stage's movable blocks with a construction.</summary>
    public static void ReplaceBlocks(ConstructionStage stage, IEnumerable<PlacedBlocks> construction)
    {
        foreach (var block in stage.Blocks.Where(block => block.UserCanMove).ToList())
        {
            stage.OnBlockDestroy(block);
            EngineObject.Destroy(block.SceneObject);
        }
        foreach (var block in construction.SelectMany(entry => entry.Blocks)) LevelTemplate.Place(block, stage.Transform).InitSelf(stage);
    }
}

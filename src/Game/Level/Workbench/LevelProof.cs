using Engine;
using Gameplay.Character;
using Gameplay.Movable;
using static Gameplay.Construction.TrialRide;

namespace Gameplay.Construction;

/// <summary>
/// Proves what a level's file says of one stage: its solutions hold for every vehicle, its mistake doesn't, no key is out of
/// reach, and there is neither another way across nor much luck in building without a thought. Runs in a world of its own.
/// </summary>
public sealed class LevelProof : IDisposable
{
    /// <summary>A way across that needs every one of its blocks.</summary>
    public sealed record Way(IReadOnlyList<PlacedBlock> Blocks, float WorstStrain, int Keys);

    /// <summary>Careless builders may get across this often.</summary>
    const float MostLuck = .4f;

    const int CarelessBuilders = 60, MostSteps = 3600;

    /// <summary>The slowest, the usual and the fastest vehicle, in units a second before the state of the road counts.</summary>
    public const float Slow = .6f * 1.38f, Usual = .7f * 1.38f, Fast = 2 * 1.38f;

    /// <summary>How hard the heaviest one treads.</summary>
    const float Heavy = .75f;

    readonly World world = new();
    readonly ConstructionController template;
    readonly MovableCart? cart;
    readonly string name;
    readonly int stageIndex;
    readonly StageFile file;
    readonly List<string> problems = [];

    /// <param name="level">What its file says.</param>
    /// <param name="stageIndex">From 0.</param>
    /// <param name="name">Of the file, for the problems.</param>
    public LevelProof(LevelFile level, int stageIndex, string name)
    {
        this.stageIndex = stageIndex;
        this.name = name;
        file = level.Stages[stageIndex];
        LevelBench.StartGame();
        cart = FindCart(Path.GetFileNameWithoutExtension(name));
        template = LevelBench.TemplateOfStage(level, stageIndex);
        var solutions = file.Solutions.ConvertAll(BlocksOf);
        foreach (var solution in solutions) CheckSolution(solution);
        CheckMistake(BlocksOf(file.Mistake.Blocks));
        Ways = new WaySearch(level, stageIndex).FindLeanWays(blocks => Ride(blocks).Holds).ConvertAll(MakeWay);
        foreach (var way in Ways)
            if (!solutions.Exists(solution => solution.Count == way.Blocks.Count && WaySearch.IsPartOf(way.Blocks, solution)))
                AddProblem($"Another way leads across: {Describe(way.Blocks)}.");
        if (file.Keys.Count > 0 && !Ways.Any(way => way.Keys == file.Keys.Count)) AddProblem("No way leads to every key.");
        int lucky = Enumerable.Range(0, CarelessBuilders)
            .Count(seed => Ride(new CarelessBuilder(level, stageIndex, new Random(seed)).Build()).Holds);
        Luck = (float)lucky / CarelessBuilders;
        // Where a hand shows what to do, nobody needs luck.
        if (Luck > MostLuck && file.Hint == null) AddProblem($"Who builds without a thought gets across in {Luck:P0} of all cases.");
    }

    public IReadOnlyList<Way> Ways { get; }

    /// <summary>Share of careless builders who get across.</summary>
    public float Luck { get; }

    /// <summary>Each with the place of the stage in its file.</summary>
    public IReadOnlyList<string> Problems => problems;

    /// <summary>One line for each way, the simplest first.</summary>
    public IEnumerable<string> Report =>
    [
        $"stage {stageIndex + 1}, luck {Luck:P0}",
        .. Ways.Select(way => $"  {way.Blocks.Count} blocks, strain {way.WorstStrain:0.00}, {way.Keys} keys: {Describe(way.Blocks)}"),
    ];

    /// <summary>Those of the game's transports, and a margin for others to come.</summary>
    static IEnumerable<RideStyle> Styles => RideStyle.OfAllTransports.Union([new(Slow), new(Usual), new(Fast)]);

    public void Dispose() => world.Dispose();

    /// <summary>The cart of the story that the level chains give a level; null if there is none.</summary>
    static MovableCart? FindCart(string level) => Env.Instance.LevelChains.Lines.SelectMany(line => line.Levels)
        .Where(row => row.LevelAsset == level && row.FinalScene == ConstructionFinalScene.FORCED_SCENE_TYPE_HISTORY)
        .Select(row => Assets.Load<StoryItemAsset>($"stories/{row.History}")?.Truck)
        .FirstOrDefault(cart => cart != null);

    static string Describe(IEnumerable<PlacedBlock> blocks) => string.Join(", ", blocks.GroupBy(block => block.Kind)
        .Select(alike => $"{alike.Key} {string.Join(' ', alike.Select(block => block.At))}"));

    static List<PlacedBlock> BlocksOf(IEnumerable<PlacedBlocks> entries) => [.. entries.SelectMany(entry => entry.Blocks)];

    void AddProblem(string text) => problems.Add(new ContentException(name, file.Build!.Line, text).Message);

    void CheckSolution(List<PlacedBlock> blocks)
    {
        foreach (var style in Styles.Append(new(Usual, Heavy)))
            if (!Ride(blocks, style).Holds) AddProblem($"The solution fails {style}: {Describe(blocks)}.");
    }

    void CheckMistake(List<PlacedBlock> blocks)
    {
        foreach (var style in Styles)
            if (Ride(blocks, style).Holds) AddProblem($"The mistake leads across {style}: {Describe(blocks)}.");
    }

    Way MakeWay(IReadOnlyList<PlacedBlock> blocks)
    {
        var (_, strain, keys) = Ride(blocks);
        return new(blocks, strain, keys);
    }

    (bool Holds, float WorstStrain, int Keys) Ride(IReadOnlyList<PlacedBlock> blocks, RideStyle? style = null)
    {
        var stage = LevelBench.Start(template);
        LevelBench.Build(stage, [new(0, blocks)]);
        var ride = Begin(stage, style ?? new(Usual), cart);
        var keys = new HashSet<ConstructionKey>();
        while (ride.Outcome == Verdict.Riding && ride.Steps < MostSteps)
        {
            world.Advance(Time.PhysicsStep);
            foreach (var key in stage.Keys) if (key.IsTouching(CharController.KeyReachAt(ride.Place))) keys.Add(key);
        }
        EngineObject.Destroy(ride.SceneObject);
        EngineObject.Destroy(stage.Controller!.SceneObject);
        world.Advance(Time.PhysicsStep);
        return (ride.Outcome == Verdict.Arrived, ride.WorstStrain, keys.Count);
    }
}

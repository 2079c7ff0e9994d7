using Engine;
using Gameplay.Character;
using Gameplay.Movable;
using static Gameplay.Construction.TrialRide;

namespace Gameplay.Construction;

/// <summary>
/// Proves what a level's file says of one stage: its solutions hold for every vehicle, its mistake doesn't, no key is out of
/// reach, there is neither another way across nor much luck in building at random, and what looks sound holds. It runs in a world
/// of its own.
/// </summary>
public sealed class LevelProof : IDisposable
{
    /// <summary>A construction that holds, and needs every one of its blocks.</summary>
    public sealed record Solution(IReadOnlyList<PlacedBlock> Blocks, float WorstStrain, int Keys);

    /// <summary>The largest share of random builders that may get across.</summary>
    const float MaxLuck = .4f;

    const int RandomBuilders = 60, MaxSteps = 3600;

    /// <summary>The slowest, the usual and the fastest vehicle, in units a second, before the road's speed coefficient.</summary>
    public const float Slow = .6f * 1.38f, Usual = .7f * 1.38f, Fast = 2 * 1.38f;

    /// <summary>The pressure amplitude of the heaviest one.</summary>
    const float Heavy = .75f;

    readonly World world = new();
    readonly ConstructionController template;
    readonly MovableCart? cart;
    readonly string name;
    readonly int stageIndex;
    readonly StageFile file;
    readonly List<string> problems = [];

    /// <param name="level">The level's file.</param>
    /// <param name="stageIndex">From 0.</param>
    /// <param name="name">The file's name, for the messages.</param>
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
        Found = Search(new(level, stageIndex));
        foreach (var way in Found)
            if (!solutions.Exists(solution => IsSame(solution, way.Blocks)))
                AddProblem($"Another way leads across: {Describe(way.Blocks)}.");
        if (file.Keys.Count > 0 && !Found.Any(way => way.Keys == file.Keys.Count)) AddProblem("No way leads to every key.");
        int lucky = Enumerable.Range(0, RandomBuilders)
            .Count(seed => Ride(new RandomBuilder(level, stageIndex, new Random(seed)).Build()).Holds);
        Luck = (float)lucky / RandomBuilders;
        // A tutorial stage is meant to be easy.
        if (Luck > MaxLuck && file.Hint == null) AddProblem($"A random construction holds in {Luck:P0} of all cases.");
    }

    /// <summary>Every minimal solution that the search has found, the simplest first.</summary>
    public IReadOnlyList<Solution> Found { get; }

    /// <summary>The share of random builders who get across.</summary>
    public float Luck { get; }

    /// <summary>Each begins with the file and the stage's line.</summary>
    public IReadOnlyList<string> Problems => problems;

    /// <summary>A heading, and one line for each solution.</summary>
    public IEnumerable<string> Report =>
    [
        $"stage {stageIndex + 1}, luck {Luck:P0}",
        .. Found.Select(way => $"  {way.Blocks.Count} blocks, strain {way.WorstStrain:0.00}, {way.Keys} keys: {Describe(way.Blocks)}"),
    ];

    /// <summary>The styles of the game's transports, and a margin for future ones.</summary>
    static IEnumerable<RideStyle> Styles => RideStyle.OfAllTransports.Union([new(Slow), new(Usual), new(Fast)]);

    /// <summary>The same with the heaviest one, for what must hold.</summary>
    static IEnumerable<RideStyle> Loads => Styles.Append(new(Usual, Heavy));

    public void Dispose() => world.Dispose();

    /// <summary>The cart of the story that the level chains give a level; null if there is none.</summary>
    static MovableCart? FindCart(string level) => Env.Instance.LevelChains.Lines.SelectMany(line => line.Levels)
        .Where(row => row.LevelAsset == level && row.FinalScene == ConstructionFinalScene.FORCED_SCENE_TYPE_HISTORY)
        .Select(row => Assets.Load<StoryItemAsset>($"stories/{row.History}")?.Truck)
        .FirstOrDefault(cart => cart != null);

    static string Describe(IEnumerable<PlacedBlock> blocks) => string.Join(", ", blocks.GroupBy(block => block.Kind)
        .Select(alike => $"{alike.Key} {string.Join(' ', alike.Select(block => block.At))}"));

    static bool IsSame(IReadOnlyList<PlacedBlock> construction, IReadOnlyList<PlacedBlock> other) =>
        construction.Count == other.Count && SolutionSearch.IsPartOf(construction, other);

    static List<PlacedBlock> BlocksOf(IEnumerable<PlacedBlocks> entries) => [.. entries.SelectMany(entry => entry.Blocks)];

    void AddProblem(string text)
    {
        string problem = new ContentException(name, file.Build!.Line, text).Message;
        if (!problems.Contains(problem)) problems.Add(problem);
    }

    void CheckSolution(List<PlacedBlock> blocks)
    {
        foreach (var style in Loads)
            if (!Ride(blocks, style).Holds) AddProblem($"The solution fails {style}: {Describe(blocks)}.");
    }

    void CheckMistake(List<PlacedBlock> blocks)
    {
        foreach (var style in Styles)
            if (Ride(blocks, style).Holds) AddProblem($"The mistake leads across {style}: {Describe(blocks)}.");
    }

    /// <summary>Rides over whatever a player could build. Returns the ways across that contain no smaller one.</summary>
    List<Solution> Search(SolutionSearch search)
    {
        var found = new List<Solution>();
        foreach (var blocks in search.FindAll())
        {
            bool isRigid = search.IsRigid(blocks);
            bool isNew = !found.Exists(way => SolutionSearch.IsPartOf(way.Blocks, blocks));
            if (!isRigid && !isNew) continue;
            var ride = Ride(blocks);
            if (ride.Holds && isNew) found.Add(new(blocks, ride.WorstStrain, ride.Keys));
            if (isRigid) CheckRigid(blocks);
        }
        return found;
    }

    void CheckRigid(IReadOnlyList<PlacedBlock> blocks)
    {
        if (IsSame(BlocksOf(file.Mistake.Blocks), blocks)) return;
        foreach (var style in Loads)
        {
            if (Ride(blocks, style).Holds) continue;
            AddProblem($"{Describe(blocks)} is rigid, but falls {style}.");
            return;
        }
    }

    RideResult Ride(IReadOnlyList<PlacedBlock> blocks, RideStyle? style = null)
    {
        var stage = LevelBench.Start(template);
        LevelBench.Build(stage, [new(0, blocks)]);
        var ride = Begin(stage, style ?? new(Usual), cart);
        var keys = new HashSet<ConstructionKey>();
        while (ride.Outcome == Verdict.Riding && ride.Steps < MaxSteps)
        {
            world.Advance(Time.PhysicsStep);
            foreach (var key in stage.Keys) if (key.IsTouching(CharController.KeyReachAt(ride.Position))) keys.Add(key);
        }
        EngineObject.Destroy(ride.SceneObject);
        EngineObject.Destroy(stage.Controller!.SceneObject);
        world.Advance(Time.PhysicsStep);
        return new(ride.Outcome == Verdict.Arrived, ride.WorstStrain, keys.Count);
    }

    readonly record struct RideResult(bool Holds, float WorstStrain, int Keys);
}

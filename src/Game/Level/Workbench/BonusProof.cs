using System.Collections;
using Engine;

namespace Gameplay.Construction;

/// <summary>
/// Proves what the file of a bonus level says, in the real room and at 30, 60 and 144 frames a second: the solution reaches the
/// goal and the mistake gets half of it at most. It also proves that the goal pays more than a failure, that the level waits for
/// a player who does nothing, and that one who has done anything at all can still end it. Each trial runs in a world of its own,
/// so none may exist.
/// </summary>
public sealed class BonusProof
{
    /// <summary>Real seconds: for the level to end after the last move, and for an idle player to be left in peace.</summary>
    const float Aftermath = 8, IdleTime = 15;

    /// <summary>The goal's catch must be worth so many times the minimum that every bonus level pays.</summary>
    const float MinRewardRatio = 1.5f;

    const int SlowestRate = 30, Scribblers = 3, StrokesPerScribbler = 6;

    /// <summary>Each frame rate comes with another inexact finger, and other random numbers.</summary>
    static readonly (int Rate, Vector2 Offset)[] players = [(SlowestRate, new(.08f, 0)), (60, default), (144, new(-.08f, .05f))];

    readonly string level;
    readonly BonusFile file;
    readonly List<string> problems = [], report = [];

    /// <param name="level">The asset path, such as "bonus/bonus_sand_01".</param>
    /// <param name="file">What to prove of it; null for what its file says.</param>
    public BonusProof(string level, BonusFile? file = null)
    {
        this.level = level;
        this.file = file ?? Read(level);
        report.Add($"goal {this.file.Goal}");
        foreach (var (rate, offset) in players) CheckGestures(rate, new() { Offset = offset });
        CheckReward();
        CheckWaiting();
        CheckEnding("the mistake", this.file.Mistake.Moves);
        for (int seed = 0; seed < Scribblers; seed++) CheckEnding($"scribble {seed + 1}", Scribble(new(seed)));
    }

    /// <summary>Each begins with the file and the line.</summary>
    public IReadOnlyList<string> Problems => problems;

    /// <summary>The goal, and the scores at each frame rate.</summary>
    public IReadOnlyList<string> Report => report;

    /// <summary>The score of the running level, in the measure of <see cref="BonusFile.Goal"/>.</summary>
    static int Score
    {
        get
        {
            var room = GameplayRoom.Current!;
            var construction = room.Controller!.Construction!;
            if (construction.GetComponentInChildren<AxeCreationController>() is { } mould) return mould.IsBladeBare ? 1 : 0;
            // A trolley hides its catch; what has hit the goblin counts as caught too, but pays nothing.
            return construction.GetComponentsInChildren<GoldenPileItem>(includeInactive: true).Count(item => !item.SceneObject.ActiveSelf);
        }
    }

    /// <summary>Whether an asset path names a bonus level.</summary>
    public static bool IsFor(string level) => level.StartsWith($"{BonusFile.Folder}/", StringComparison.Ordinal);

    static BonusFile Read(string level)
    {
        using var world = new World();
        return Assets.Load<BonusFile>(level)!;
    }

    /// <summary>Strokes and taps all over the shaft.</summary>
    static List<Move> Scribble(Random random)
    {
        return [.. Enumerable.Range(0, StrokesPerScribbler).Select(i => new Move(0, i % 2 == 0 ? [Anywhere(), Anywhere()] : [Anywhere()]))];

        Vector2 Anywhere() => Vector2.Lerp(BonusFile.ShaftMin, BonusFile.ShaftMax, new Vector2(random.NextSingle(), random.NextSingle()));
    }

    static IEnumerator PlayAndWait(BonusFinger finger, IEnumerable<Move> moves)
    {
        yield return finger.Play(moves);
        yield return Wait.RealSeconds(Aftermath);
    }

    void CheckGestures(int rate, BonusFinger finger)
    {
        int solution = Try(rate, PlayAndWait(finger, file.Solution)).Score;
        int mistake = Try(rate, PlayAndWait(finger, file.Mistake.Moves)).Score;
        report.Add($"  {rate} frames a second: the solution gets {solution}, the mistake {mistake}");
        if (solution < file.Goal)
            AddProblem(file.Solution, $"At {rate} frames a second the solution gets {solution}; the goal is {file.Goal}.");
        if (mistake > file.Goal / 2) AddProblem(file.Mistake.Moves, $"At {rate} frames a second the mistake gets {mistake}.");
    }

    void CheckReward()
    {
        // The axe has no catch, and can't be failed.
        if (file.Axe) return;
        using var world = new World();
        LevelBench.StartGame();
        var tuning = Env.Instance.ABTestData;
        int reward = file.Goal * tuning.coinsForJevel;
        if (reward < MinRewardRatio * tuning.coinsForBonusGoblin)
            AddProblem(file.Solution, $"The goal is worth only {reward} coins, and a failure pays {tuning.coinsForBonusGoblin}.");
    }

    void CheckWaiting()
    {
        if (Try(SlowestRate, new BonusFinger().Play([new(0, [], IdleTime)])).HasEnded)
            AddProblem(file.Solution, "The level ends before the player has done anything.");
    }

    void CheckEnding(string name, List<Move> moves)
    {
        if (!Try(SlowestRate, PlayAndClear(new())).HasEnded)
            AddProblem(file.Mistake.Moves, $"After {name} the level can't end: nothing gets to the gallery, whatever is cleared away.");

        IEnumerator PlayAndClear(BonusFinger finger)
        {
            yield return finger.Play(moves);
            yield return Wait.RealSeconds(Aftermath / 2);
            yield return finger.ClearEverything();
            yield return Wait.RealSeconds(Aftermath);
        }
    }

    /// <summary>Runs the level until it is over or the script is.</summary>
    (int Score, bool HasEnded) Try(int rate, IEnumerator script)
    {
        using var world = new World();
        GameRandom.Seed = rate;
        LevelBench.StartGame();
        LevelBench.EnterRoom(Path.GetFileName(level));
        while (!BonusFinger.IsLevelOpen) world.Advance(1f / rate);
        var runner = new SceneObject("Script").AddComponent<ScriptRunner>(component => component.Script = script);
        while (BonusFinger.IsLevelOpen && !runner.IsDone) world.Advance(1f / rate);
        return (Score, !BonusFinger.IsLevelOpen);
    }

    void AddProblem(List<Move> moves, string text) => problems.Add(new ContentException($"{level}.bonus", moves[0].Line, text).Message);

    sealed class ScriptRunner : Component
    {
        public IEnumerator? Script { get; set; }

        public bool IsDone { get; private set; }

        protected override void OnStarted() => StartRoutine(Run());

        IEnumerator Run()
        {
            yield return Script;
            IsDone = true;
        }
    }
}

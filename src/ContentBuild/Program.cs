/*
 * Checks the game's content and serves the build, with the arguments choosing one task and its
 * result becoming the exit code. A full check first looks at the assets, and only if they have no
 * problems goes on to prove the levels, stage by stage, through ProofWorker. The same program also
 * runs as such a worker when it gets ProofWorker.Argument. Methods that need assets open a world
 * with OpenGame and dispose it before they return, so no world is shared between them.
 */
using ContentBuild;
using Engine;
using Foundation;
using Gameplay.Construction;
using Modules.General.HelperClasses;

const int Success = 0, ProblemsFound = 1, WrongUsage = 2;
const string Help = """
    Checks the folder "content", and names each problem with its file and line.
      (nothing)         checks everything, and proves all levels
      --assets          checks everything but the proofs, which take most of the time
      --levels NAME...  proves these levels, such as canyon_chain_lvl_05, and lists all ways across them
    The build calls it too:
      FILE.table...     compiles these tables
      --identifiers     writes the GUIDs of all assets
      --icon SVG ICO    draws the game's icon for Windows
    """;

Log.IsStrict = true;
try
{
    // The order matters: All is true for no arguments, so the empty case must stand before the
    // tables. "--levels" without a name matches no task and ends in the help with WrongUsage.
    return args switch
    {
        [] => Check(provesLevels: true),
        ["--assets"] => Check(provesLevels: false),
        ["--identifiers"] => WriteIdentifiers(),
        ["--icon", var drawing, var icon] => DrawIcon(drawing, icon),
        ["--levels", _, ..] => Prove([.. args.Skip(1).Select(PathOf)], isBrief: false),
        [ProofWorker.Argument] => ProofWorker.Serve(Read),
        ["--help" or "-h"] => PrintHelp(Console.Out, Success),
        _ when args.All(file => file.EndsWith(".table", StringComparison.Ordinal)) => Compile(args),
        _ => PrintHelp(Console.Error, WrongUsage),
    };
}
catch (ContentException error)
{
    Console.Error.WriteLine(error.Message);
    return ProblemsFound;
}

static int PrintHelp(TextWriter writer, int exitCode)
{
    writer.WriteLine(Help);
    return exitCode;
}

// Rides over everything that can be built, and plays the gestures of the bonus levels.
static int Prove(IReadOnlyList<string> levels, bool isBrief)
{
    // One request a stage, so a level of three stages gives 0, 1 and 2; a bonus level gives stage
    // 0 only and isn't read as a LevelFile.
    var requests = levels.SelectMany(level => Enumerable.Range(0, BonusProof.IsFor(level) ? 1 : Read(level).Stages.Count)
        .Select(stage => new ProofWorker.Request(level, stage))).ToList();
    int problems = 0;
    // Zip pairs by position, so the results must come in the order of the requests.
    foreach (var (request, result) in requests.Zip(ProofWorker.ProveAll(requests)))
    {
        if (!isBrief) Console.WriteLine($"{request.Level}, {string.Join(Environment.NewLine, result.Report)}");
        foreach (string problem in result.Problems) Console.Error.WriteLine(problem);
        problems += result.Problems.Count;
    }
    Console.WriteLine($"Levels: {levels.Count}. Problems: {problems}.");
    return problems > 0 ? ProblemsFound : Success;
}

// Takes a level's name, or the path of its file. The file is read here, so that its errors don't end a worker.
static string PathOf(string level)
{
    using var world = OpenGame();
    string name = Path.GetFileNameWithoutExtension(level);
    var levels = AllLevels();
    // Asset paths carry no extension, so the bare name is compared, whether a name or a file's
    // path was given.
    string path = levels.Find(known => Path.GetFileName(known) == name) ?? throw new ContentException(level, 0,
        $"There is no such level. There are: {string.Join(", ", levels.Select(Path.GetFileName))}.");
    // The result is dropped: loading is only meant to raise the file's errors here.
    Assets.Load(path, BonusProof.IsFor(path) ? typeof(BonusFile) : typeof(LevelFile));
    LevelBench.StartGame();
    // Zero or less means that the level has no row in the chains. An ordinary level is proved all
    // the same, a bonus level is refused.
    int number = Env.Instance.LevelChains.GetLevelByRefID(name);
    if (number > 0) Console.WriteLine($"{path} is level {number}.");
    else if (BonusProof.IsFor(path))
        throw new ContentException(level, 0, "A bonus level is proved in the game, so it needs its row in the level chains first.");
    return path;
}

// Needs an open world, which both callers provide.
static List<string> AllLevels() => [.. Assets.In(LevelFile.Folder), .. Assets.In(BonusFile.Folder)];

static LevelFile Read(string level)
{
    using var world = OpenGame();
    return Assets.Load<LevelFile>(level)!;
}

static int WriteIdentifiers()
{
    using var world = OpenGame();
    GUIDMapper.Write();
    return Success;
}

static int DrawIcon(string drawing, string icon)
{
    IconFile.Write(drawing, icon);
    return Success;
}

// The classes of the game and the pack are only found once these are loaded.
static World OpenGame()
{
    System.Reflection.Assembly.Load("Game");
    System.Reflection.Assembly.Load("Pack");
    return new World();
}

static int Compile(string[] tables)
{
    int problems = 0;
    // A faulty table is reported and counted, and the others are still compiled, so one run shows
    // the errors of all.
    foreach (string file in tables)
    {
        try
        {
            var compiled = new DataWorker();
            var document = TableText.Read(File.ReadAllText(file), file);
            // Validation comes before saving, so a table that fails it writes no ".bytes" file.
            if (document.Name == LevelChainConfig.DocumentName) Gameplay.LevelChainTables.Validate(document, file);
            document.Save(compiled);
            compiled.SaveToFile(Path.ChangeExtension(file, ".bytes"));
        }
        catch (ContentException error)
        {
            // The form that builds and editors recognise as an error.
            Console.Error.WriteLine(error.Message.Replace("): ", "): error TABLE: "));
            problems++;
        }
    }
    return problems > 0 ? ProblemsFound : Success;
}

static int Check(bool provesLevels)
{
    IReadOnlyList<string> levels;
    // This world is closed before Prove starts, as Prove opens others through Read; only the list
    // of paths is carried over.
    using (var world = OpenGame())
    {
        levels = AllLevels();
        var problems = ContentCheck.Run().Problems;
        foreach (string problem in problems) Console.Error.WriteLine(problem);
        Console.WriteLine($"Assets: {Assets.In("").Count}. Problems: {problems.Count}.");
        // Proofs would read the same content, so they wait until it has no problems.
        if (problems.Count > 0) return ProblemsFound;
    }
    return provesLevels ? Prove(levels, isBrief: true) : Success;
}

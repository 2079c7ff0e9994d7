using ContentBuild;
using Engine;
using Foundation;
using Gameplay.Construction;
using Modules.General.HelperClasses;

// The build calls it with files, to compile these tables, and with "--identifiers", to list those of all assets.
// Without either it checks all content; with "--levels" and names, such as "canyon_chain_lvl_05", it lists all ways across these.
// "--assets" checks everything but the proofs of the levels, which take most of the time.
// Errors have the form that builds and editors understand: file(line): error.
Log.IsStrict = true;
return args switch
{
    [] => Check(provesLevels: true),
    ["--assets"] => Check(provesLevels: false),
    ["--identifiers"] => Identify(),
    ["--levels", .. var names] => Prove([.. names.Select(PathOf)], isBrief: false),
    [ProofWorker.Argument] => ProofWorker.Serve(Read),
    _ => Compile(args),
};

// Rides over everything that can be built, and plays the gestures of the bonus levels.
static int Prove(IReadOnlyList<string> levels, bool isBrief)
{
    var requests = levels.SelectMany(level => Enumerable.Range(0, BonusProof.IsFor(level) ? 1 : Read(level).Stages.Count)
        .Select(stage => new ProofWorker.Request(level, stage))).ToList();
    int problems = 0;
    foreach (var (request, result) in requests.Zip(ProofWorker.ProveAll(requests)))
    {
        if (!isBrief) Console.WriteLine($"{request.Level}, {string.Join(Environment.NewLine, result.Report)}");
        foreach (string problem in result.Problems) Console.Error.WriteLine(problem);
        problems += result.Problems.Count;
    }
    Console.WriteLine($"{levels.Count} levels, {problems} problems.");
    return Math.Min(problems, 1);
}

static string PathOf(string level)
{
    using var world = OpenGame();
    return Assets.In(BonusFile.Folder).FirstOrDefault(path => Path.GetFileName(path) == level) ?? $"levels/{level}";
}

static LevelFile Read(string level)
{
    using var world = OpenGame();
    return Assets.Load<LevelFile>(level) ?? throw new ArgumentException($"There is no level \"{level}\".");
}

static int Identify()
{
    using var world = OpenGame();
    GUIDMapper.Write();
    return 0;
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
    foreach (string file in tables)
    {
        try
        {
            var compiled = new DataWorker();
            var document = TableText.Read(File.ReadAllText(file), file);
            if (document.Name == LevelChainConfig.DocumentName) Gameplay.LevelChainTables.Validate(document, file);
            document.Save(compiled);
            compiled.SaveToFile(Path.ChangeExtension(file, ".bytes"));
        }
        catch (ContentException error)
        {
            Console.Error.WriteLine(error.Message.Replace("): ", "): error TABLE: "));
            problems++;
        }
    }
    return Math.Min(problems, 1);
}

static int Check(bool provesLevels)
{
    IReadOnlyList<string> levels;
    using (var world = OpenGame())
    {
        levels = [.. Assets.In("levels"), .. Assets.In(BonusFile.Folder)];
        var problems = ContentCheck.Run().Problems;
        foreach (string problem in problems) Console.Error.WriteLine(problem);
        Console.WriteLine($"{Assets.In("").Count} assets, {problems.Count} problems.");
        if (problems.Count > 0) return 1;
    }
    return provesLevels ? Prove(levels, isBrief: true) : 0;
}

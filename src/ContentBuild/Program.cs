using Engine;
using Modules.General.HelperClasses;

// The build calls it with files, to compile these tables, and with "--identifiers", to list those of all assets.
// Without either it checks all content. Errors have the form that builds and editors understand: file(line): error.
return args switch
{
    [] => Check(),
    ["--identifiers"] => Identify(),
    _ => Compile(args),
};

static int Identify()
{
    using var world = OpenGame();
    GUIDMapper.Write();
    return 0;
}

// The game's classes are only found once it is loaded.
static World OpenGame()
{
    System.Reflection.Assembly.Load("Game");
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
            TableText.Read(File.ReadAllText(file), file).Save(compiled);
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

static int Check()
{
    using var world = OpenGame();
    var problems = ContentCheck.Run().Problems;
    foreach (string problem in problems) Console.Error.WriteLine(problem);
    Console.WriteLine($"{Assets.In("").Count} assets, {problems.Count} problems.");
    return Math.Min(problems.Count, 1);
}

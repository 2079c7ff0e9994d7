using Engine;

// With files, it compiles these tables, as the build does. Without any, it checks all content.
// Errors have the form that builds and editors understand: file(line): error.
return args.Length > 0 ? Compile(args) : Check();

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
    // Its classes are only found once it is loaded.
    System.Reflection.Assembly.Load("Game");
    using var world = new World();
    var problems = ContentCheck.Run().Problems;
    foreach (string problem in problems) Console.Error.WriteLine(problem);
    Console.WriteLine($"{Assets.In("").Count} assets, {problems.Count} problems.");
    return Math.Min(problems.Count, 1);
}

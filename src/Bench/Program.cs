using System.Globalization;
using Bench;
using Engine;

// One line a figure: its name, what was measured, what it must not exceed, and the unit. With names, only those benchmarks.
// A figure over its limit is only reported, as times depend on the machine; the exit code is 1 if a benchmark couldn't run
// or an error was logged, since a game that fails may well be fast.
CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
int exitCode = 0;
Log.Written += (level, message, _) =>
{
    if (level != LogLevel.Error) return;
    Console.Error.WriteLine(message);
    exitCode = 1;
};
// The long play goes first: after other benchmarks it would meet no first use, and their caches would dilute its growth.
List<Type> all =
[
    .. typeof(Benchmark).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Benchmark)))
        .OrderBy(type => type != typeof(LongPlay)).ThenBy(type => type.Name),
];
if (Array.Find(args, name => !all.Exists(type => IsNamed(type, name))) is { } unknown)
{
    Console.Error.WriteLine($"There is no benchmark \"{unknown}\". There are: {string.Join(", ", all.Select(type => type.Name))}.");
    return 2;
}
foreach (var type in all.Where(type => args.Length == 0 || args.Any(name => IsNamed(type, name))))
{
    try
    {
        var benchmark = (Benchmark)Activator.CreateInstance(type)!;
        // In a whole run, the benchmarks before it have done that.
        if (args.Length > 0) benchmark.WarmUp();
        foreach (var figure in benchmark.Run())
        {
            Console.WriteLine($"{figure.Name} {figure.Measured:0.00#} {figure.Limit} {figure.Unit}");
            if (figure.Measured > figure.Limit) Console.Error.WriteLine($"{figure.Name} is over its limit.");
        }
    }
    catch (Exception error)
    {
        Console.Error.WriteLine($"{type.Name} failed: {error}");
        exitCode = 1;
    }
}
return exitCode;

static bool IsNamed(Type type, string name) => type.Name.Equals(name.Replace("-", ""), StringComparison.OrdinalIgnoreCase);

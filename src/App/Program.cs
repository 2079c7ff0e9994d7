using Engine;
using Engine.Hosting;
using StartUp;

int errors = 0;
bool isDev = false;
Log.Written += (level, message, _) =>
{
    // What went as it should is for developers only.
    if (level == LogLevel.Info && !isDev) return;
    (level == LogLevel.Error ? Console.Error : Console.Out).WriteLine(message);
    if (level == LogLevel.Error) Interlocked.Increment(ref errors);
};
try
{
    var options = LaunchOptions.Parse(args);
    isDev = options.IsDev;
    var showcase = options.Scene is { } scene ? Find(scene) : null;

    using var window = new GameWindow("Gapwright", options);
    using var world = new World();
    window.ChooseDetail();
    window.Icon = Path.Combine(Assets.Folder, "icons", "hero.svg");
    LaunchOptions.Current = options;
    // A showcase leaves nothing behind, unless it is told where.
    if (options.SaveFolder != null || showcase == null) Preferences.SaveFolder = options.SaveFolder ?? UsualSaveFolder();
    if (showcase != null) showcase.Build();
    else MainScene.Start();
    window.Run(world);
    return errors == 0 ? 0 : 1;
}
catch (Exception error) when (error is FormatException or InvalidOperationException)
{
    Console.Error.WriteLine(error.Message);
    return 2;
}

static Showcase Find(string scene)
{
    var showcases = Showcase.AllIn(typeof(Showcases.ObjectsShowcase).Assembly);
    return showcases.FirstOrDefault(one => one.Name == scene)
        ?? throw new FormatException($"There is no scene \"{scene}\". There are: {string.Join(", ", showcases.Select(one => one.Name))}.");
}

static string UsualSaveFolder() =>
    Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create),
        "Gapwright");

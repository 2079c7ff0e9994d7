using Engine;
using Engine.Hosting;

Log.Written += (level, message, _) => (level == LogLevel.Error ? Console.Error : Console.Out).WriteLine(message);
try
{
    var options = LaunchOptions.Parse(args);
    var showcases = Showcase.AllIn(typeof(Showcases.Objects).Assembly);
    string scene = options.Scene ?? "blocks";
    var showcase = showcases.FirstOrDefault(one => one.Name == scene)
        ?? throw new FormatException($"There is no scene \"{scene}\". There are: {string.Join(", ", showcases.Select(one => one.Name))}.");

    using var window = new GameWindow("Gapwright", options);
    using var world = new World();
    if (options.SaveFolder != null) Preferences.SaveFolder = options.SaveFolder;
    showcase.Build();
    window.Run(world);
    return 0;
}
catch (Exception error) when (error is FormatException or InvalidOperationException)
{
    Console.Error.WriteLine(error.Message);
    return 2;
}

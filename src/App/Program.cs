using App;
using Engine;
using Engine.Hosting;
using StartUp;

const int Success = 0, ErrorsLogged = 1, CannotRun = 2;

ParentConsole.Attach();
LaunchOptions options;
Showcase? showcase;
try
{
    options = LaunchOptions.Parse(args);
    showcase = options.Scene is { } scene ? Find(scene) : null;
}
catch (FormatException error)
{
    Console.Error.WriteLine(error.Message);
    return CannotRun;
}
if (options.WantsHelp || options.WantsSceneList)
{
    Console.WriteLine(options.WantsHelp ? LaunchOptions.Help : string.Join('\n', AllShowcases().Select(one => one.Name)));
    return Success;
}

// A showcase leaves nothing behind, unless it is told where.
string? saveFolder = options.SaveFolder ?? (showcase == null ? UsualSaveFolder() : null);
if (saveFolder != null) StartupProfile.Use(saveFolder);

Log.IsStrict = options.IsStrict;
Log.IsVerbose = options.IsDev;
using var log = new ProgramLog(isVerbose: options.IsDev);
try
{
    return !Run() ? CannotRun : log.HasErrors ? ErrorsLogged : Success;
}
catch (DisplayException error)
{
    Log.Error(error.Message);
    TryTell(error.Message);
    return CannotRun;
}
catch (Exception error)
{
    Log.Error($"The game can't go on: {error}");
    // Such as after unpacking only some of its files.
    bool isIncomplete = error.GetBaseException() is DllNotFoundException or DirectoryNotFoundException;
    TryTell(isIncomplete ? "A part of the game is missing. Please unpack or install all of it again."
        : $"The game can't go on. Please start it again. The file \"{LogFile.Name}\" beside your saved game tells more.");
    return CannotRun;
}

// Tells the player in a window of the system. False if there is none.
bool TryTell(string message) => !options.IsUnattended && NativeMessage.TryShow(message);

// False if another instance has the save folder.
bool Run()
{
    using var world = new World();
    LaunchOptions.Current = options;
    if (saveFolder != null)
    {
        Preferences.SaveFolder = saveFolder;
        if (!Preferences.IsInUse) log.WriteTo(Preferences.SaveFolder);
    }
    bool isSecondInstance = Preferences.IsInUse;
    if (isSecondInstance)
    {
        Log.Warning(FailureNotices.AlreadyRunning);
        if (TryTell(FailureNotices.AlreadyRunning)) return false;
    }

    if (!Directory.Exists(Assets.Folder)) throw new DirectoryNotFoundException($"There is no folder \"{Assets.Folder}\".");

    using var window = new GameWindow("Gapwright", options);
    // The world's textures and sounds must go while the window is still open.
    using var worldInWindow = world;
    window.ChooseDetail();
    window.Icon = Path.Combine(Assets.Folder, "icons", "hero.svg");
    if (isSecondInstance) FailureNotices.SayAlreadyRunning();
    else if (showcase != null) showcase.Build();
    else MainScene.Start();
    window.Run(world);
    // Saving may take seconds if something holds the file.
    window.Hide();
    if (!Preferences.TrySave())
    {
        Log.Error(FailureNotices.UnsavedAtTheEnd);
        TryTell($"{FailureNotices.UnsavedAtTheEnd}\n\nThe game tries once more when you close this message.");
    }
    if (options.IsStrict)
    {
        // A failed task that nobody awaited is reported only when it is collected.
        GC.Collect();
        GC.WaitForPendingFinalizers();
    }
    return !isSecondInstance;
}

static IReadOnlyList<Showcase> AllShowcases() => Showcase.AllIn(typeof(Showcases.ObjectsShowcase).Assembly);

static Showcase Find(string scene) => AllShowcases().FirstOrDefault(one => one.Name == scene)
    ?? throw new FormatException($"There is no scene \"{scene}\". There are: {string.Join(", ", AllShowcases().Select(one => one.Name))}.");

// Not verified: a home that can't be written is reported like any other such folder.
static string UsualSaveFolder() => Path.Combine(
    Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Gapwright");

using System.Diagnostics;
using Engine;
using Engine.Hosting;

namespace Bench;

/// <summary>From the start of the game's process to the first picture of the lobby, with the save of a player at level 30.</summary>
sealed class Start : Benchmark
{
    const int Rounds = 5, Level = 30, LastRunFrames = 20, PollMilliseconds = 5;

    /// <summary>Does nothing: the game runs in a process of its own.</summary>
    public override void WarmUp() { }

    public override IEnumerable<Figure> Run()
    {
        var save = Directory.CreateTempSubdirectory();
        try
        {
            PlayInto(save.FullName);
            double[] seconds = [.. Enumerable.Range(0, Rounds).Select(_ => SecondsToLobby(save.FullName)).Order()];
            yield return new("start", seconds[Rounds / 2], 1.5, "s");
        }
        finally
        {
            save.Delete(recursive: true);
        }
    }

    static void PlayInto(string saveFolder)
    {
        using var world = new World();
        Preferences.SaveFolder = saveFolder;
        RobotGame.Start();
        RobotGame.PlayUntilLobbyAfter(Level - 1);
    }

    static double SecondsToLobby(string saveFolder)
    {
        // A returning player's last run ended normally and left its start-up profile.
        using (var lastRun = Launch(saveFolder, "--frames", $"{LastRunFrames}")) lastRun.WaitForExit();
        string log = Path.Combine(saveFolder, LogFile.Name);
        File.Delete(log);

        var clock = Stopwatch.StartNew();
        using var game = Launch(saveFolder);
        try
        {
            string text;
            while (!(text = Read(log)).Contains(Starter.FirstRoomShownMessage))
            {
                if (game.WaitForExit(PollMilliseconds)) throw new InvalidOperationException($"The game ended:\n{text}");
            }
            return text.Contains($"{Starter.FirstRoomShownMessage} {nameof(MetagameRoom)}") ? clock.Elapsed.TotalSeconds
                : throw new InvalidOperationException($"The game didn't start in the lobby:\n{text}");
        }
        finally
        {
            game.Kill();
            game.WaitForExit();
        }
    }

    static Process Launch(string saveFolder, params string[] options)
    {
        // "./bench" publishes the game and the benchmarks into one folder.
        string program = Path.Combine(AppContext.BaseDirectory, "Gapwright.dll");
        string[] arguments = [program, "--save", saveFolder, "--detail", "low", "--size", "720x1280", .. options];
        var game = Process.Start(new ProcessStartInfo("dotnet", arguments) { RedirectStandardOutput = true })!;
        // Drained and dropped: only figures belong in our own output.
        game.BeginOutputReadLine();
        return game;
    }

    /// <summary>Reads a file that another process is writing; empty if it doesn't exist yet.</summary>
    static string Read(string file)
    {
        if (!File.Exists(file)) return "";
        using var reader = new StreamReader(new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
        return reader.ReadToEnd();
    }
}

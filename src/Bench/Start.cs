using System.Diagnostics;

namespace Bench;

/// <summary>From the start of the program to the first finished picture of the lobby, with everything that ends it.</summary>
sealed class Start : Benchmark
{
    const int Rounds = 5;

    public override IEnumerable<Figure> Run()
    {
        char slash = Path.DirectorySeparatorChar;
        string folder = AppContext.BaseDirectory.Replace($"{slash}Bench{slash}", $"{slash}App{slash}");
        yield return new("start", Median(Rounds, Once) / 1000, 1.5, "s");

        void Once()
        {
            string[] arguments = [Path.Combine(folder, "Gapwright.dll"), "--scene", "lobby", "--detail", "low", "--size", "720x1280",
                "--frames", "1"];
            using var program = Process.Start(new ProcessStartInfo("dotnet", arguments) { RedirectStandardError = true })!;
            string errors = program.StandardError.ReadToEnd();
            program.WaitForExit();
            if (program.ExitCode != 0) throw new InvalidOperationException(errors);
        }
    }
}

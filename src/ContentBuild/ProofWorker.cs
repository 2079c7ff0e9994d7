using System.Diagnostics;
using Gameplay.Construction;
using Newtonsoft.Json;

namespace ContentBuild;

/// <summary>
/// A child process that proves stages, one after another. A process holds only one world, so it takes a process for each core.
/// Requests and results travel over its standard streams, as one line of JSON each.
/// </summary>
sealed class ProofWorker : IDisposable
{
    /// <summary>The command-line argument that makes this program a worker.</summary>
    public const string Argument = "--proof-worker";

    /// <summary>Tells a result from whatever the game logs to the same stream.</summary>
    const string ResultPrefix = "result ";

    /// <param name="Level">The asset path of the level.</param>
    /// <param name="Stage">From 0.</param>
    public sealed record Request(string Level, int Stage);

    public sealed record Result(IReadOnlyList<string> Report, IReadOnlyList<string> Problems);

    readonly Process process = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, StartArguments())
    {
        RedirectStandardInput = true,
        RedirectStandardOutput = true,
    })!;

    /// <summary>Proves all stages on as many cores as there are. The results have the order of the requests.</summary>
    public static Result[] ProveAll(IReadOnlyList<Request> requests)
    {
        var results = new Result[requests.Count];
        int taken = -1;
        Task.WaitAll(Enumerable.Range(0, Math.Min(Environment.ProcessorCount, requests.Count))
            .Select(_ => Task.Factory.StartNew(Work, TaskCreationOptions.LongRunning)));
        return results;

        // The last levels take longest, so they go first.
        void Work()
        {
            using var worker = new ProofWorker();
            while (requests.Count - 1 - Interlocked.Increment(ref taken) is >= 0 and int index)
                results[index] = worker.Prove(requests[index]);
        }
    }

    /// <summary>The worker's side: answers requests until its input ends.</summary>
    public static int Serve(Func<string, LevelFile> read)
    {
        while (Console.ReadLine() is { } line)
        {
            var (level, stage) = JsonConvert.DeserializeObject<Request>(line)!;
            var result = BonusProof.IsFor(level) ? ProveBonus(level) : ProveStage(level, stage);
            Console.WriteLine(ResultPrefix + JsonConvert.SerializeObject(result));
        }
        return 0;

        Result ProveStage(string level, int stage)
        {
            using var proof = new LevelProof(read(level), stage, $"{level}.level");
            return new([.. proof.Report], proof.Problems);
        }

        static Result ProveBonus(string level)
        {
            var proof = new BonusProof(level);
            return new(proof.Report, proof.Problems);
        }
    }

    public void Dispose()
    {
        process.StandardInput.Close();
        process.WaitForExit();
        process.Dispose();
    }

    /// <summary>Started as "dotnet ContentBuild.dll", the program has to name its assembly again.</summary>
    static string[] StartArguments() => Path.GetFileNameWithoutExtension(Environment.ProcessPath) == "dotnet"
        ? [typeof(ProofWorker).Assembly.Location, Argument]
        : [Argument];

    Result Prove(Request request)
    {
        process.StandardInput.WriteLine(JsonConvert.SerializeObject(request));
        while (process.StandardOutput.ReadLine() is { } line)
        {
            if (line.StartsWith(ResultPrefix)) return JsonConvert.DeserializeObject<Result>(line[ResultPrefix.Length..])!;
            Console.WriteLine(line);
        }
        throw new InvalidOperationException($"The proof of {request.Level}, stage {request.Stage + 1}, ended without a result.");
    }
}

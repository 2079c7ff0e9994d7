using System.Runtime.CompilerServices;
using Engine;

namespace Tests;

/// <summary>Every world that a test creates draws the same random numbers in each run, so that no test fails by chance.</summary>
static class FixedSeed
{
    [ModuleInitializer]
    internal static void Set() => GameRandom.DefaultSeed = 1;
}

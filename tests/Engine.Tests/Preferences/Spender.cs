namespace Engine.Tests;

/// <summary>
/// A program that buys as fast as it can, until it is killed: coins become planks, and their sum never changes.
/// Filler values make each write long enough for the kill to interrupt it.
/// </summary>
static class Spender
{
    public const int Sum = 1_000_000;

    static void Main(string[] arguments)
    {
        using var world = new World();
        Preferences.SaveFolder = arguments[0];
        for (int i = 0; i < 2000; i++) Preferences.SetString($"filler {i}", new string('x', 100));
        for (int planks = Preferences.GetInt("planks") + 1; ; planks++)
        {
            Preferences.SetInt("coins", Sum - planks);
            Preferences.SetInt("planks", planks);
            world.Advance(1 / 60f);
        }
    }
}

using Engine;
using Engine.Rendering;
using Gameplay.Construction;

namespace Bench;

/// <summary>From the lobby's letter to the first picture of the level, in low detail; also for the slowest bonus level.</summary>
sealed class LevelEnter : Benchmark
{
    public override IEnumerable<Figure> Run()
    {
        using var world = new World();
        Detail.IsHigh = false;
        LevelVisit.StartGame(world);
        yield return new("level-enter", Measure(LevelVisit.BridgeLevel), 140, "ms");
        yield return new("level-enter-bonus", Assets.In(BonusFile.Folder).Max(path => Measure(Path.GetFileName(path))), 200, "ms");

        double Measure(string level) => Median(5, () => Enter(level), prepare: () => LevelVisit.GoToLobby(world));

        void Enter(string level)
        {
            LevelVisit.Play(level);
            while (!LevelVisit.IsEntered) Window.Advance(world, 1 / 60f);
            Window.Advance(world, 1 / 60f);
            Window.Draw();
        }
    }
}

using Engine;
using Engine.Rendering;

namespace Bench;

/// <summary>From the lobby's letter to the first picture of the level, in low detail.</summary>
sealed class LevelEnter : Benchmark
{
    public override IEnumerable<Figure> Run()
    {
        using var world = new World();
        Detail.IsHigh = false;
        LevelVisit.StartGame(world);
        yield return new("level-enter", Median(5, Enter, prepare: () => LevelVisit.GoToLobby(world)), 400, "ms");

        void Enter()
        {
            LevelVisit.Play();
            while (!LevelVisit.IsEntered) Window.Advance(world, 1 / 60f);
            Window.Advance(world, 1 / 60f);
            Window.Draw();
        }
    }
}

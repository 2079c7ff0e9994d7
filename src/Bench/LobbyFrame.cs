using Engine;
using Showcases.Robots;

namespace Bench;

/// <summary>A frame of the lobby, without the drawing.</summary>
sealed class LobbyFrame : Benchmark
{
    const int Frames = 120;

    public override IEnumerable<Figure> Run()
    {
        using var world = new World();
        ScriptedGame.StartInLobby();
        while (!ScriptedGame.IsInLobby) world.Advance(1 / 60f);
        world.Run(3);                                               // until the hero has waved
        Action frame = () => world.Advance(1 / 60f);
        yield return new("lobby-frame", Median(Frames, frame), .03, "ms");
        yield return new("lobby-frame-memory", MedianBytes(Frames, frame), 0, "bytes");
    }
}

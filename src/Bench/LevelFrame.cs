using Engine;
using Gameplay;
using Showcases.Robots;
using Showcases.Rooms;

namespace Bench;

/// <summary>A frame of a ride with the display over it, without the drawing.</summary>
sealed class LevelFrame : Benchmark
{
    const int Frames = 60;

    static GameplayRoomState.State? Now => GameplayRoom.CurrentState;

    public override IEnumerable<Figure> Run()
    {
        using var world = new World();
        LevelVisit.StartGame(world);
        LevelPlayer.Make();
        LevelVisit.Play();
        while (Now != GameplayRoomState.State.Walking) world.Advance(1 / 60f);
        Action frame = () => world.Advance(1 / 60f);
        double milliseconds = Median(Frames, frame);
        // Now and then a sound begins or the hero pulls a face; all other frames are steady.
        long bytes = MedianBytes(Frames / 3, frame);
        if (Now != GameplayRoomState.State.Walking) throw new InvalidOperationException("The ride was too short.");
        yield return new("level-frame", milliseconds, .6, "ms");
        yield return new("level-frame-memory", bytes, 0, "bytes");
    }
}

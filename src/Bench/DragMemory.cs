/*
 * Enters a level, waits until it can be built in, and drags one block of each kind across the grid
 * while counting the bytes of each frame. All kinds share one room, so every drag must end before
 * the next begins. The largest of the three medians is the figure.
 */
using Engine;
using Gameplay;
using Gameplay.Construction;

namespace Bench;

/// <summary>Allocations in a frame in which a block is dragged over the grid: the worst of a plank, a balloon and a weight.</summary>
sealed class DragMemory : Benchmark
{
    const int Frames = 120;
    const float Frame = 1 / 60f;

    public override IEnumerable<Figure> Run()
    {
        using var world = new World();
        LevelVisit.StartGame(world);
        LevelVisit.Play();
        while (GameplayRoom.CurrentState != GameplayRoomState.State.Building) world.Advance(Frame);
        string[] kinds = ["plank", "balloon", "weight"];
        yield return new("drag-memory", kinds.Max(kind => BytesOfDrag(world, kind)), 0, "bytes");
    }

    static long BytesOfDrag(World world, string kind)
    {
        var room = GameplayRoom.Current!;
        var stage = room.Controller!.Construction!.CurrentStage!;
        var grid = stage.Controller!.Grid;
        Vector2 from = grid.GridToWorld(stage.IngameGridMin), to = grid.GridToWorld(stage.IngameGridMax);
        stage.AvailableBlocks.Add(new() { Block = Assets.Load<ConstructionBlock>(BlockKind.Find(kind)!.AssetPath)! });
        int frame = 0;
        // Puts the pointer down at the grid's first corner before the drag starts there.
        Move();
        room.UI!.BlockStartDragging(kind);
        long bytes = MedianBytes(Frames, Move);
        // Without a block in hand the frames would measure nothing of interest, so a lost drag
        // fails instead of giving a good figure.
        if (!room.UI.isBlockDragging) throw new InvalidOperationException($"The {kind} was dropped.");
        Pointers.Report(0, default, isDown: false);
        world.Advance(Frame);
        return bytes;

        void Move()
        {
            // The call before the drag uses step 0, so the measured calls go from 1 / 120 to 120 /
            // 120 and end exactly at the far corner.
            var place = Vector2.Lerp(from, to, (float)frame++ / Frames);
            Pointers.Report(0, room.Controller.GameplayCamera.WorldToScreen(new(place, 0)).AsVector2(), isDown: true);
            world.Advance(Frame);
        }
    }
}

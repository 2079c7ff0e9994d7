/*
 * Lets a bonus room pour its pile for nine simulated seconds, removes the blocks that hold it, and
 * reports the median frame of the half second after that.
 */
using Engine;
using Gameplay;
using Gameplay.Construction;

namespace Bench;

/// <summary>A frame in which the largest pile falls out of its basin all at once, without the drawing.</summary>
sealed class Pile : Benchmark
{
    const float PouringSeconds = 9;
    const int FallingFrames = 30;

    public override IEnumerable<Figure> Run()
    {
        using var world = new World();
        LevelBench.StartGame();
        LevelBench.EnterRoom("bonus_goblin_02");
        world.Run(PouringSeconds);
        var stage = GameplayRoom.Current!.Controller!.Construction!.CurrentStage!;
        // An incomplete pile would give a figure that is too low, so it fails instead.
        if (stage.GetComponentsInChildren<GoldenPileItem>().Count < stage.GetComponentInChildren<GoldenPile>()!.amountToSpawn)
            throw new InvalidOperationException("The pile is still pouring.");
        // Goes over a copy, since removing blocks can change the collection behind stage.Blocks.
        foreach (var block in stage.Blocks.ToList())
            if (block.UserCanMove) stage.TryToRemoveBlockFromConstruction(block, needDestroyingFX: false);
        yield return new("pile", Median(FallingFrames, () => world.Advance(1 / 60f)), .7, "ms");
    }
}

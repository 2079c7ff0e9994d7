using Engine;
using Gameplay.Construction;
using Showcases.Robots;
using static Gameplay.GameplayRoomState;

namespace Game.Tests.Level;

/// <summary>The land around a gap takes part in the game.</summary>
public sealed class SceneryTests : RoomTest
{
    /// <summary>The cart begins its fall inside a truss, which once made the solver fling it out of the world.</summary>
    [Fact]
    public void AFallThroughATrussEndsOnTheSpikes()
    {
        const float water = -4, gapWidth = 6;
        LevelPlayer.Make().Choice = static stage => stage.Mistake.Blocks;
        Enter("harbour2_chain_lvl_05");
        WaitFor(State.Falling);
        var cart = Controller.Transport!.Transform;
        WaitFor(() => cart.Position.Y < water + 1.5f, 2);
        Play(.4f);
        Assert.InRange(cart.Position.X, -1, gapWidth);
        Assert.InRange(cart.Position.Y, water, water + 2);
    }

    [Fact]
    public void OrnamentsSwayInAStagesWave()
    {
        Enter("tutorial_chain_lvl_02");
        WaitFor(State.Building);
        var stage = Controller.Construction!.CurrentStage!;
        var ornament = stage.GetComponentInChildren<ConstructionBlockWaveListener>()!.Transform;
        var rest = ornament.Position;
        stage.WaveSource!.CreateWave(new(1, 0, 0), 1);
        WaitFor(() => ornament.Position.X < rest.X - .02f, 1);
    }
}

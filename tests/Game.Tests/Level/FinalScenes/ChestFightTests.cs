using Engine.Interface;
using Showcases.Robots;
using Showcases.Rooms;

namespace Game.Tests.Level.FinalScenes;

public sealed class ChestFightTests : RoomTest
{
    [Fact]
    public void TheChestOpensAfterAsManyBlowsAsItTakes()
    {
        Env.Instance.ABTestData.IsChestSceneFightEnabled = true;
        Env.Instance.ABTestData.CountHitsToOpenChest = 2;
        LevelPlayer.Make();
        Enter("tutorial_chain_lvl_02");
        int level = Env.Instance.Inventory.Level;
        WaitFor(() => Room.UI!.finalSceneChestOverlay.SceneObject.IsActive);
        Play(8);
        Assert.Equal(level, Env.Instance.Inventory.Level);             // it waits for the player
        for (int blow = 0; blow < 2; blow++)
        {
            // He strikes again before the hero has lowered his fist.
            WaitFor(() => Room.UI!.finalSceneChestOverlay.SceneObject.IsActive);
            Room.UI!.finalSceneChestOverlay.OnPointerDown(new PointerEvent(0));
            Assert.False(Room.UI.finalSceneChestOverlay.SceneObject.IsActive);
        }
        WaitFor(() => Env.Instance.Inventory.Level == level + 1, 15);
    }
}

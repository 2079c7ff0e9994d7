using Engine.Interface;
using Gameplay;
using Gameplay.Construction;
using static Gameplay.GameplayRoomState;

namespace Game.Tests.Level.FinalScenes;

public sealed class GoblinChoiceTests : RoomTest
{
    [Theory]
    [InlineData("tutorial_chain_lvl_04", 0)]    // artifact
    [InlineData("canyon_chain_lvl_05", 1)]      // princess
    public void TheSceneWaitsForTheChoiceAndPlaysTheChosenVariant(string levelId, int choice)
    {
        Env.Instance.ABTestData.IsGoblinSceneChoiceEnabled = true;
        int level = NumberOf(levelId);
        Enter(level);
        for (int stage = 0; stage < Controller.Construction!.GetStagesCount(); stage++)
        {
            WaitFor(State.Building);
            Controller.ForceFinishSublevel();
        }
        Play(10);
        Assert.Equal(State.LevelFinishingCameraMoving, Controller.RoomState!.CurrentState);

        var windows = Room.UI!.windowsContainer.GetComponentsInChildren<AnimationWindow>();
        Assert.NotSame(windows[0].image.Sprite!.Texture, windows[1].image.Sprite!.Texture);
        windows[choice].SendClick();
        var scene = Controller.GetComponentInChildren<ConstructionFinalSceneGoblin>()!;
        Assert.Same(windows[choice].image.Sprite!.Texture, scene.variantIconsDictionary[scene.SceneVariant]);
        WaitFor(() => Env.Instance.Inventory.Level == level + 1, scene.ResolveSceneDuration() + 1);
    }
}

using Engine;
using Engine.Physics;
using Gameplay;
using Gameplay.Construction;
using Gameplay.Movable;
using Showcases.Robots;
using State = Gameplay.GameplayRoomState.State;

namespace Game.Tests.Level.Gimmicks;

public sealed class StoryTests : GimmickTest
{
    const string Picnic = "canyon_chain_lvl_01", GoblinFight = "clouds_chain_lvl_05";

    static string Carried => string.Join(' ', Room.CharController!.GetComponentsInChildren<BoxCollider>()
        .Where(box => box.Name.EndsWith("(Clone)")).Select(box => box.Name.Replace("(Clone)", "")).Order());

    [Theory]
    [InlineData(Picnic, "basket", 1)]
    [InlineData(GoblinFight, "axe shield", 0)]
    public void AStoryGoesOnAfterTwoFallsAndEnds(string level, string carried, int carts)
    {
        LevelBench.EnterRoom(level);
        var player = LevelPlayer.Make();
        WaitFor(State.SublevelFinishing);
        player.Choice = static stage => stage.Mistake.Blocks;
        WaitFor(State.Falling);
        WaitFor(State.Walking);
        WaitFor(State.Falling);
        player.Choice = static stage => stage.Solutions[0];
        WaitFor(State.Building);
        Play(.1f);
        Assert.Equal((carried, carts), (Carried, Room.GetComponentsInChildren<MovableCart>().Count));
        WaitFor(State.Quit);
    }

    [Fact]
    public void ARightBridgeHoldsAlsoAfterARestart()
    {
        LevelBench.EnterRoom(Picnic);
        LevelPlayer.Make();
        WaitFor(State.Walking);
        Play(.6f);
        Room.TryToRevert();
        WaitFor(State.Walking);
        WaitFor(() => GameplayRoom.CurrentState != State.Walking);
        Assert.Equal(State.SublevelFinishing, GameplayRoom.CurrentState);
    }

    [Fact]
    public void TheCartHopsOverTheHeroOnlyWhenItChangesSides()
    {
        const string frog = "transport_04";                         // the tallest
        const float reach = 1, hatTop = 1.25f;
        Env.Instance.Inventory.SetTemporaryTransport(frog);
        LevelBench.EnterRoom(Picnic);
        LevelPlayer.Make();
        WaitFor(() => Room.GetComponentInChildren<CartHop>() != null);
        var cart = Room.GetComponentInChildren<CartHop>()!.Transform;
        WaitFor(() =>
        {
            Assert.Equal(Vector3.Zero, cart.LocalPosition);
            return GameplayRoom.CurrentState == State.Walking;
        });
        bool touchesHero = false;
        var last = cart.Position;
        WaitFor(() =>
        {
            Assert.InRange(Vector3.Distance(cart.Position, last), 0, .6f);
            last = cart.Position;
            var distance = cart.Position - Room.CharController!.Transform.Position;
            touchesHero |= MathF.Abs(distance.X) < reach && distance.Y < hatTop;
            return GameplayRoom.Current!.Session!.Sublevel == 2 && GameplayRoom.CurrentState == State.Walking;
        });
        Assert.False(touchesHero);
    }

    [Fact]
    public void TheCartStandsUprightAgainOnceItsRoadIsTakenAway()
    {
        LevelBench.EnterRoom(Picnic, sublevel: 1);
        var player = LevelPlayer.Make();
        WaitFor(State.Building);
        var stage = Room.Construction!.CurrentStage!;
        WaitFor(() => stage.PathLength > 0);
        EngineObject.Destroy(player.SceneObject);
        var cart = Room.GetComponentInChildren<MovableCart>()!.Transform;
        WaitFor(() => cart.Rotation != Quaternion.Identity);
        stage.TryToRemoveBlockFromConstruction(stage.Blocks.First(static block => block.UserCanMove), needDestroyingFX: false);
        Play(.1f);
        Assert.Equal(Quaternion.Identity, cart.Rotation);
    }

    [Fact]
    public void AResumedStoryHasWhatWasCollectedAndNoCartoon()
    {
        LevelBench.EnterRoom(GoblinFight, sublevel: 2);
        WaitFor(State.Building);
        Play(.1f);
        Assert.Equal("axe shield sword", Carried);
        Assert.Equal([false, false, true],
            Room.GetComponentsInChildren<StoryItemCollectableObject>(includeInactive: true).Select(item => item.IsActive));
        Assert.Null(Room.GetComponentInChildren<CartoonBubble>());
    }

    [Fact]
    public void APickUpWithoutTargetsEndsHiddenAndCanBeReset()
    {
        LevelBench.EnterRoom(Picnic);
        WaitFor(State.Building);
        var item = Room.GetComponentInChildren<StoryItemCollectableObject>()!;
        item.Play = true;
        Play(2);
        Assert.False(item.modelRoot.SceneObject.IsActive);
        item.Reset = true;
        Play(2);
        Assert.True(item.modelRoot.SceneObject.IsActive);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheCartoonReportsItsEndOnceEvenIfItIsCutShort(bool isCutShort)
    {
        LevelBench.EnterRoom(Picnic);
        WaitFor(State.Building);
        int ends = 0;
        Room.Story!.CartoonFinishedCallback = () => ends++;
        Play(1);
        Assert.NotNull(Room.GetComponentInChildren<CartoonBubble>());
        if (isCutShort) Room.PassTheCurrentStageRoad();
        Assert.Equal(isCutShort ? 1 : 0, ends);
        Play(4);
        Assert.Equal(1, ends);
    }
}

using Art;
using Engine;
using Game.Tests.Construction;
using Gameplay.Character;
using Gameplay.Construction;
using static Gameplay.Character.TransportController;

namespace Game.Tests.Level.Actors;

/// <summary>Rides over four steel planks, or what is built in their place.</summary>
public sealed class RideTests : StageTest
{
    readonly CharController hero;
    TransportController transport;

    public RideTests()
    {
        hero = EngineObject.Instantiate(Assets.Load<CharController>("skins/skin_00")!);
        transport = EngineObject.Instantiate(Assets.Load<TransportController>("transports/transport_00")!);
    }

    [Fact]
    public void TheEndOfTheRoadIsReachedOnce()
    {
        Start("steel-plank 0,0 1,0 2,0 3,0");
        WaitFor(State.Win);
        Assert.True(transport.HasReachedFinal);
        Assert.Equal(Stage.PathLength, transport.Position);
        Assert.True(hero.IsAnimationInProgress);
        Play(3);
        Assert.False(hero.IsAnimationInProgress);
        Assert.Equal(State.Win, transport.CurrentState);
        Assert.Equal(Stage.GetWorldTargetPoint().X, transport.Transform.Position.X, .001f);
    }

    /// <summary>The proofs of the levels ride these styles in place of the transports themselves.</summary>
    [Theory]
    [InlineData("transport_00", false)]
    [InlineData("transport_03", false)]                             // on foot
    [InlineData("transport_04", true)]
    [InlineData("transport_06", false)]                             // floats
    public void EveryGaitKeepsStepWithItsStyleInUnevenFrames(string id, bool hops)
    {
        transport = EngineObject.Instantiate(Assets.Load<TransportController>($"transports/{id}")!);
        Start("steel-plank 0,0 1,0 2,0 3,0");
        var trial = TrialRide.Begin(Stage, RideStyle.OfAllTransports.Single(style => style.Hop != null == hops));
        for (bool isSlow = true; transport.CurrentState == State.Movement; isSlow = !isSlow)
        {
            World.Advance(isSlow ? .06f : .01f);
            Assert.Equal(trial.Position.X, transport.CurrentPosition.X, .001f);
        }
        Assert.Equal(TrialRide.Verdict.Arrived, trial.Outcome);
    }

    [Fact]
    public void AStartAnimationHoldsTheRideUntilItsEvent()
    {
        transport.characterTransportConfig.HasStartAnimation = true;
        Start("steel-plank 0,0 1,0 2,0 3,0");
        Play(.3f);
        Assert.Equal(0, transport.Position);
        hero.AnimationEventsListener.AnimationEvent();
        WaitFor(State.Win);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void TheAccelerationCurveChangesTheSpeedWithinItsLimit(float acceleration)
    {
        const float limit = .1f, seconds = .3f;
        transport.config.MaxAdditionalSpeed = limit;
        transport.config.AccelerationCurve = new(new CurveKey(0, acceleration));
        Start("steel-plank 0,0 1,0 2,0 3,0");
        Play(seconds);
        float before = transport.Position;
        Play(seconds);
        var tuning = Env.Instance.ABTestData;
        float speed = transport.config.MovementSpeed * tuning.characterSpeedMultiplier + acceleration * limit;
        Assert.Equal(speed * tuning.characterSpeedMultiplierSolidRoad * seconds, transport.Position - before, .03f);
    }

    [Fact]
    public void AModelTakesItsSlopedPoseOnASlopeAndIsFlatAgainAtTheEnd()
    {
        var model = new SceneObject("Model", transport.Transform).Transform;
        transport.model = model;
        transport.config.ChangesVisualAngle = true;
        transport.config.VisualAngleChangeThreshold = 0;
        transport.config.NonFlatSurfaceAngle = new(0, 30, 0);
        Start("steel-plank 0,0 1,0 2,0 3,0");
        Play(.2f);
        Assert.Equal(.2f * transport.config.VisualAngleSpeed, model.LocalAngles.Y, 2f);
        Play(.4f);
        Assert.Equal(30, model.LocalAngles.Y, .01f);
        WaitFor(State.Win);
        Play(.1f);
        Assert.Equal(Quaternion.Identity, model.LocalRotation);
    }

    [Fact]
    public void ABrokenRoadLetsHimFallIntoTheWater()
    {
        Stage.StartPointX = -.1f;
        Start("plank 0,0 1,0 2,0 3,0");
        WaitFor(State.Fall);
        var place = hero.Transform.Position;
        Assert.Equal(Gameplay.GameplayRoomState.State.Falling, Room.RoomState!.CurrentState);
        Assert.False(hero.body.IsLimp);                             // the air holds him until he has looked down
        Play(4);
        Assert.Same(hero.faces.Dead, hero.face.CurrentFace);
        Assert.Equal(place, hero.Transform.Position);
        foreach (var bone in hero.body.Bodies)
        {
            var at = bone.Transform.Position;
            Assert.InRange(at.Y, -500, -4);
            Assert.InRange(at.Z, Art.Depths.Middle - 1, Art.Depths.Middle + 1);
        }

        hero.Init(shouldScratch: true);
        Assert.False(hero.body.IsLimp);
        Assert.All(hero.body.Colliders, collider => Assert.False(collider.Enabled));
    }

    [Fact]
    public void HeStopsBeforeARoadThatBreaksByItself()
    {
        Stage.StartPointX = -4;
        Start("plank 0,0 1,0 2,0 3,0", "weight 2,0");
        WaitFor(State.Stop);
        Assert.Equal(Gameplay.GameplayRoomState.State.Falling, Room.RoomState!.CurrentState);
        Assert.Same(transport.characterPoint, hero.Transform.Parent);
    }

    [Fact]
    public void ARideCanStartDuringTheAbyssAnimation()
    {
        Prepare();
        hero.DoUpdate(State.Stop, Stage, null, isTransition: true, isMinigame: false);
        Play(.5f);
        Assert.Equal("Abyss", hero.Animator.State!.Name);
        Ride("steel-plank 0,0 1,0 2,0 3,0");
        Play(2.5f);
        Assert.Equal(State.Movement, transport.CurrentState);
        Assert.NotSame(hero.faces.Idle, hero.face.CurrentFace);
    }

    [Fact]
    public void TheRiderFadesInAPortalAndReappearsBehindIt()
    {
        Start("steel-plank 0,0 1,0", "portal 2,0 4,0");
        float most = 0;
        while (transport.CurrentState == State.Movement)
        {
            Play();
            most = MathF.Max(most, Fading());
        }
        Assert.Equal(State.Win, transport.CurrentState);
        Assert.InRange(most, .95f, 1);
        Assert.Equal(0, Fading());

        float Fading() => hero.GetComponent<Figure>()!.Bone(Part.Chest).GetComponent<Engine.Rendering.MeshRenderer>()!
            .Material!.GetFloat("_DisappearancePower");
    }

    [Theory]
    [InlineData(StartPoint.StageStart, 0, State.Idle)]
    [InlineData(StartPoint.StageStart, 2, State.InterStage)]
    [InlineData(StartPoint.StageFinish, 2, State.Idle)]
    public void HeMovesOnToTheNextStage(StartPoint last, float way, State state)
    {
        Start("steel-plank 0,0 1,0 2,0 3,0");
        if (last == StartPoint.StageStart) WaitFor(State.Win);
        else transport.Init(Stage, hero, last, null);
        float end = transport.Transform.Position.X;
        Assert.Equal(5, end, .001f);

        var next = Load("""
            {
              "name": "Next", "theme": "meadow", "grounds": ["4,0 8,0", "10,0 14,0"], "stops": [5, 11],
              "stages": [{ "build": "8,0 10,0", "camera": { "x": 9, "y": 0, "height": 12 }, "fixed": ["steel-plank 8,0 9,0"] }]
            }
            """);
        next.StartPointX += way;
        next.Controller!.FullRefreshPath();
        transport.Init(next, hero, StartPoint.StageStart, null);
        Play();
        Assert.Equal(state, transport.CurrentState);
        WaitFor(State.Idle);
        Assert.Equal((0, 5 + way), (transport.Position, transport.Transform.Position.X));
    }

    [Fact]
    public void AMovingEmotionIsKeptForItsMinimumDuration()
    {
        Prepare();
        var broken = new ConstructionPathPointInfo(null, default);
        var calm = Stage.GetPathPointInfo(0);
        Feel(broken);
        Assert.Same(hero.faces.Alarm, hero.face.CurrentFace);
        Play(1);
        Feel(new(Stage.GroundLeft, default, Vector2.UnitX, default));
        Assert.Same(hero.faces.Alarm, hero.face.CurrentFace);
        Play(.4f);
        Feel(new(Stage.GroundLeft, default, Vector2.UnitX, default));
        Assert.Same(hero.faces.Alerted, hero.face.CurrentFace);

        hero.OverrideFace(hero.faces.Threatening);
        Play(2);
        Feel(broken);
        Assert.Same(hero.faces.Threatening, hero.face.CurrentFace);
        hero.OverrideFace(null);
        Assert.Same(hero.faces.Alerted, hero.face.CurrentFace);

        void Feel(ConstructionPathPointInfo point) => hero.DoUpdate(State.Movement, Stage, point, isTransition: false, isMinigame: false);
    }

    [Fact]
    public void AnItemReplacesTheOneInItsSlot()
    {
        SceneObject first = new("Lamp"), second = new("Rope");
        var data = new Gameplay.StoryItemCollectableObject.Data { storage = Gameplay.StoryItemCollectableObject.Data.Storage.Backpack };
        hero.GiveItem(first, data);
        hero.GiveItem(second, data);
        Play();
        Assert.True(first.IsDestroyed);
        Assert.Same(hero.backItemSlot, second.Transform.Parent);
        Assert.True(hero.DespawnItems());
        Assert.False(hero.DespawnItems());

        data.storage = Gameplay.StoryItemCollectableObject.Data.Storage.Inventory;
        hero.GiveItem(new("Letter"), data);
        Assert.Equal(["Invalid slot"], TakeErrors());
    }

    void Start(params string[] blocks)
    {
        Prepare();
        Ride(blocks);
    }

    void Prepare()
    {
        hero.Init(shouldScratch: false);
        transport.Init(Stage, hero, StartPoint.StageStart, null);
        Play();
    }

    void Ride(params string[] blocks)
    {
        Build(blocks);
        Stage.CreatePortalRoads();
        Stage.Controller!.FullRefreshPath();
        Room.RoomState!.SetStateWalking();
        Stage.InitPhysics();
        Stage.Controller.AddComponent<Watch>(watch => watch.Stage = Stage);
        transport.StartMovement();
    }

    void WaitFor(State state) => WaitFor(() => transport.CurrentState == state, 20, $"the transport is in the state {state}");

    sealed class Watch : Component
    {
        public ConstructionStage Stage = null!;

        protected override void OnPhysicsStep() => Stage.CheckTension();
    }
}

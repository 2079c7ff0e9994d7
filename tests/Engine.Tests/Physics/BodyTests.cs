using Engine.Physics;

namespace Engine.Tests.Physics;

public sealed class BodyTests : WorldTest
{
    static Body Ball(Vector3 at, Action<Body>? prepare = null)
    {
        var ball = new SceneObject("ball");
        ball.Transform.Position = at;
        ball.AddComponent<SphereCollider>();
        return ball.AddComponent(prepare);
    }

    static BoxCollider Box(Vector3 at, Vector3 size, Action<BoxCollider>? prepare = null)
    {
        var box = new SceneObject("box");
        box.Transform.Position = at;
        return box.AddComponent<BoxCollider>(b =>
        {
            b.Size = size;
            prepare?.Invoke(b);
        });
    }

    [Fact]
    public void FallsLandsAndRests()
    {
        Box(new(0, -.5f, 0), new(10, 1, 10));
        var ball = Ball(new(0, 3, 0));
        Play(.5f);
        Assert.InRange(ball.Transform.Position.Y, 1.6f, 1.9f);
        Play(5);
        Assert.Equal(.5f, ball.Transform.Position.Y, .02f);
    }

    [Fact]
    public void StaysWhereItIsPutWhileKinematic()
    {
        var ball = Ball(default, body => body.Kinematic = true);
        Play(1);
        ball.AddForce(new(100, 0, 0));
        ball.Transform.Position = new(0, 5, 0);
        Play(1);
        Assert.Equal(new(0, 5, 0), ball.Transform.Position);
        ball.Kinematic = false;
        Play(.5f);
        Assert.InRange(ball.Transform.Position.Y, 3.5f, 4);
        ball.Kinematic = true;
        var place = ball.Transform.Position;
        Play(1);
        Assert.Equal(place, ball.Transform.Position);
    }

    [Theory]
    [InlineData(30, 1)]
    [InlineData(60, 1.5f)]
    [InlineData(144, 2.5f)]
    public void APushActsOnceAndALoadPersists(int framesPerSecond, float timeScale)
    {
        Time.Scale = timeScale;
        var pushed = Ball(default, body => body.HasGravity = false);
        var loaded = Ball(new(0, 5, 0), body => body.HasGravity = false);
        var sprung = Ball(new(0, 9, 0));
        pushed.AddForce(new(60, 0, 0));
        var load = new PersistentForce();
        load.Apply(loaded, new(1, 0, 0), loaded.Center);
        new PersistentForce().Apply(sprung, at => new(0, (10 - at.Y) * 9.81f, 0));
        while (Time.Steps < 60) World.Advance(1f / framesPerSecond);

        Assert.Equal(1, pushed.Velocity.X, .01f);
        Assert.Equal(Time.Steps / 60f, loaded.Velocity.X, .01f);
        Assert.Equal(9, sprung.Transform.Position.Y, .01f);
        load.Remove();
        float speed = loaded.Velocity.X;
        Play(1);
        Assert.Equal(speed, loaded.Velocity.X, .01f);

        // A force that outlived its body would keep the body's whole scene in memory.
        load.Apply(loaded, new(1, 0, 0), loaded.Center);
        EngineObject.Destroy(loaded.SceneObject);
        Play(.1f);
        Assert.True(load.Body is null);
    }

    [Fact]
    public void KeepsItsLimits()
    {
        var flat = Ball(default, body => body.IsFlat = true);
        flat.AddImpulse(new(1, 0, 5));
        var slow = Ball(new(0, 5, 0), body =>
        {
            body.HasGravity = false;
            body.Drag = 1;
            body.MaxAngularSpeed = 2;
        });
        slow.Velocity = new(1, 0, 0);
        slow.AngularVelocity = new(0, 0, 50);
        Play(1);
        Assert.Equal(0, flat.Transform.Position.Z);
        Assert.Equal(MathF.Exp(-1), slow.Velocity.X, .01f);
        Assert.InRange(slow.AngularVelocity.Length(), 1.5f, 2.01f);
    }

    [Fact]
    public void RotatesAboutTheCentreOfItsColliders()
    {
        var hammer = new SceneObject("hammer");
        new SceneObject("head", hammer.Transform).AddComponent<BoxCollider>(box => box.Center = new(2, 0, 0));
        var body = hammer.AddComponent<Body>(b => b.HasGravity = false);
        Play(.1f);
        Assert.Equal(new(2, 0, 0), body.Center);
        body.AngularVelocity = new(0, 0, MathF.PI);
        Play(1);
        Assert.Equal(4, hammer.Transform.Position.X, .1f);
    }

    sealed class Ear : Component, ITriggerListener, IContactListener
    {
        public readonly List<string> Heard = [];

        public void OnTriggerEnter(Collider own, Collider other) => Heard.Add($"{other.Name} in");
        public void OnTriggerExit(Collider own, Collider other) => Heard.Add($"{other.Name} out");
        public void OnContact(Contact contact) => Heard.Add($"{contact.Other.Name} hit");
    }

    [Fact]
    public void ReportsContactsAndTriggers()
    {
        Box(new(0, 5, 0), new(4, 1, 4), box => box.IsTrigger = true).Name = "water";
        Box(default, new(4, 1, 4)).Name = "floor";
        var ball = Ball(new(0, 8, 0));
        var ear = ball.AddComponent<Ear>();
        Play(3);
        Assert.Equal(["water in", "water out", "floor hit"], ear.Heard);

        ear.Heard.Clear();
        ball.Kinematic = true;
        ball.Transform.Position = new(0, 5, 0);
        Play(.1f);
        ball.SceneObject.SetActive(false);
        Play(.1f);
        Assert.Equal("water in", ear.Heard[0]);
    }

    [Fact]
    public void LayersAndPairsPassThroughEachOther()
    {
        Layers.SetCollision(Layers.Default, Layers.Find("ghosts"), false);
        var floor = Box(default, new(9, 1, 9));
        Body ghost = Ball(new(-3, 2, 0)), friend = Ball(new(0, 2, 0)), other = Ball(new(3, 2, 0));
        ghost.SceneObject.Layer = Layers.Find("ghosts");
        floor.Ignore(friend.GetComponent<Collider>()!);
        Play(2);
        Assert.True(ghost.Transform.Position.Y < -5 && friend.Transform.Position.Y < -5);
        Assert.Equal(1, other.Transform.Position.Y, .02f);
    }

    [Fact]
    public void RaycastsSeeChangesOfTheSameFrame()
    {
        var near = Box(new(0, 0, 3), Vector3.One);
        var far = Box(new(0, 0, 6), new(1, 1, 2));
        var ray = new Ray(default, Vector3.UnitZ);
        Assert.True(Raycasts.Cast(ray, out var hit));
        Assert.Same(near, hit.Collider);
        Assert.Equal((2.5f, -Vector3.UnitZ), (hit.Distance, hit.Normal));

        var hits = new List<RayHit>();
        near.Transform.Position = new(0, 0, 9);
        Raycasts.CastAll(ray, hits);
        Assert.Equal([far, near], hits.Select(h => h.Collider));
        Assert.True(near.Raycast(ray, out hit) && MathF.Abs(hit.Distance - 8.5f) < .001f);

        far.Enabled = false;
        near.SceneObject.Layer = Layers.IgnoreRaycast;
        Assert.False(Raycasts.Cast(ray, out _));
        Assert.True(Raycasts.Cast(ray, out _, layers: -1));
        Assert.False(Raycasts.Cast(ray, out _, 8, -1));
    }

    [Fact]
    public void FindsTheClosestPoint()
    {
        var box = Box(new(0, 0, 3), new(2, 2, 2));
        Assert.Equal(new(1, .5f, 3), box.ClosestPoint(new(4, .5f, 3)));
        Assert.Equal(new(.5f, 0, 3), box.ClosestPoint(new(.5f, 0, 3)));
    }

    [Fact]
    public void AHingeFollowsWhereverItIsTaken()
    {
        Body hand = Ball(default, body => body.Kinematic = true),
            weight = Ball(new(0, -1, 0), body =>
            {
                body.Mass = .02f;
                body.IsFlat = true;
                body.Drag = .3f;
            });
        weight.AddComponent<SlackPin>(pin =>
        {
            pin.ConnectedBody = hand;
            pin.Anchor = new(0, 1, 0);
        });
        for (int i = 0; i < 30; i++)
        {
            hand.Transform.Position += new Vector3(.2f, .1f, -.1f);
            Play();
        }
        Play(.2f);
        Assert.Equal(0, Vector3.Distance(hand.Transform.Position with { Z = 0 }, weight.Transform.ToWorld(new(0, 1, 0))), .05f);
    }

    [Fact]
    public void JointsHoldUntilTheyAreCut()
    {
        Body hook = Ball(default, body => body.Kinematic = true), ball = Ball(new(0, -2, 0));
        var joint = ball.AddComponent<LimbJoint>(j =>
        {
            j.ConnectedBody = hook;
            j.Anchor = new(0, 2, 0);
        });
        Assert.Same(joint, Assert.Single(hook.Joints));
        ball.AddImpulse(new(1, 0, 0));
        Play(2);
        Assert.Equal(2, ball.Transform.Position.Length(), .01f);

        // Switched off and on again, it is still tied where it was.
        hook.SceneObject.SetActive(false);
        Play(.1f);
        hook.SceneObject.SetActive(true);
        Play(2);
        Assert.Equal(2, ball.Transform.Position.Length(), .05f);

        joint.Break();
        Assert.Empty(hook.Joints);
        Play(1);
        Assert.InRange(ball.Transform.Position.Y, -9, -5);
    }

    [Fact]
    public void ASteadyStepAllocatesNothing()
    {
        Box(default, new(9, 1, 9));
        Box(new(0, 2, 0), new(9, 1, 9), box => box.IsTrigger = true);
        for (int i = 0; i < 20; i++) Ball(new(i % 5 - 2, 2 + i / 5, 0), body => body.StaysAwake = true);
        Play(3);
        PlayWithoutAllocating();
    }
}

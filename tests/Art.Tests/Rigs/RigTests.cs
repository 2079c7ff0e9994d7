using Engine;
using Engine.Animation;
using Engine.Physics;
using Engine.Rendering;

namespace Art.Tests;

public sealed class RigTests : WorldTest
{
    static Animator Enter(string name, Vector3 place = default) =>
        EngineObject.Instantiate(Assets.Load<SceneObject>($"Rigs/{name}")!, place, Quaternion.Identity).GetComponent<Animator>()!;

    [Fact]
    public void EveryRigPlaysEveryStateWithoutComingApart()
    {
        foreach (string path in Assets.In("Rigs"))
        {
            var actor = Enter(path["Rigs/".Length..]);
            foreach (var state in actor.Controller!.States)
            {
                actor.Play(state.Name, .1f);
                World.Run(state.Clip.Length, 20);
                var rig = actor.GetComponent<Rig>()!;
                // A beaten goblin goes over the edge, all of him.
                var center = state.Clip.Name is "Topple" or "Flee" ? rig.Body.Transform.Position : Vector3.Zero;
                foreach (var bone in rig.Bones)
                    Assert.True(Vector3.Distance(bone.Transform.Position, center) < 4,
                        $"{path}: {bone.Name} flies off in {state.Name} to {bone.Transform.Position}");
            }
            EngineObject.Destroy(actor.SceneObject);
            Play();
        }
    }

    /// <summary>The game goes on only when these clips say so.</summary>
    [Theory]
    [InlineData("Hero", "Win Abyss PunchChest Fall1 Fall2 Fall3 Fall4 GoblinThreatening GoblinSwordInToe GoblinScary", 1)]
    [InlineData("Hero", "GoblinHandHit GoblinSwordHit", 2)]
    [InlineData("Princess", "Joy Scary", 1)]
    [InlineData("Princess", "Kiss", 2)]
    [InlineData("Goblin", "Sad Fall SwordInToe Scary", 1)]
    [InlineData("Weapons", "Hit SwordInToe", 1)]
    public void ClipsRaiseTheEventsThatTheGameWaitsFor(string set, string names, int times)
    {
        var clips = Assets.Load<ClipSet>($"Animation/{set}")!;
        foreach (string name in names.Split(' '))
            Assert.Equal((name, times), (name, clips.Find(name)!.Events.Count(e => e is { Name: "AnimationEvent", IsCall: true })));
    }

    [Fact]
    public void LooksAtTheViewerWithItsFeetOnTheGround()
    {
        var hero = Enter("Traveller").GetComponent<Figure>()!;
        Play(1);
        var face = hero.Eyes.Transform.ToWorld(hero.Eyes.Mesh!.Bounds.Low) - hero.Bone(Part.Head).Transform.Position;
        Assert.True(face.Z < -.1f);
        foreach (var foot in new[] { Part.FootL, Part.FootR })
        {
            var boot = hero.Bone(foot);
            Assert.Equal(0, boot.Transform.ToWorld(new(0, boot.GetComponent<MeshRenderer>()!.Mesh!.Bounds.Low.Y, 0)).Y,
                .01f);
        }
        Assert.True(hero.Bone(Part.FootL).Transform.Position.X > hero.Bone(Part.FootR).Transform.Position.X);
    }

    [Fact]
    public void RidersStayUprightOnASlope()
    {
        var cart = Enter("Soapbox").GetComponent<Vehicle>()!;
        cart.Transform.LocalAngles = new(0, 0, 26);
        Play();
        Assert.True(cart.Seat.Up.Y > .999f && cart.Seat.Position.X < -.08f);
        Assert.Same(Faces.Of(Mouth.Laugh), Assets.Load<Material>("Faces/Laugh"));
    }

    [Fact]
    public void RigsFollowTheQualityLevelExceptFromCloseBy()
    {
        var parts = Assets.In("Rigs")
            .SelectMany(path => Assets.Load<SceneObject>(path)!.GetComponentsInChildren<MeshRenderer>(true)).ToList();
        int[] high = [.. parts.Select(static part => part.Mesh!.Triangles)];
        Detail.IsHigh = false;
        Assert.InRange(parts.Sum(static part => part.Mesh!.Triangles), high.Sum() / 8, high.Sum() / 2);
        Assert.Equal(high, parts.Select(static part => part.Mesh!.Detailed.Triangles));
    }

    [Fact]
    public void HandsDoNotJumpBetweenAnyTwoClips()
    {
        GameRandom.Seed = 3;
        var hero = Enter("Traveller");
        var hand = hero.GetComponent<Figure>()!.Bone(Part.HandR).Transform;
        for (int i = 0; i < 60; i++)
        {
            hero.Play(GameRandom.Pick(hero.Controller!.States).Name, .14f);
            for (int frame = GameRandom.Range(6, 60); frame > 0; frame--)
            {
                var last = hand.Position;
                Play();
                Assert.True((hand.Position - last).Length() < .4f, $"in {hero.State!.Name}, {hero.Player.Time:0.00} s");
            }
        }
    }

    [Fact]
    public void FootstepsFollowTheDistanceCovered()
    {
        var hero = Enter("Traveller");
        hero.Play("Walk");
        for (int i = 0; i < 60; i++)
        {
            hero.Transform.Position += new Vector3(1.4f / 60, 0, 0);
            Play();
        }
        // Half the clip's own speed: half as many steps.
        Assert.Equal(.5f, hero.Player.Time, .08f);
        hero.SetNumber("Speed", 0);
    }

    [Fact]
    public void ARagdollStartsFromThePoseAndHoldsTogether()
    {
        new SceneObject("Ground").AddComponent<BoxCollider>(box =>
        {
            box.Size = new(20, 1, 20);
            box.Center = new(0, -.5f, 0);
        });
        var hero = Enter("Traveller", new(0, 1, 0));
        var doll = hero.GetComponent<Ragdoll>()!;
        hero.Play("ScaredBig");
        Play(.4f);
        doll.GoLimp(new(0, -2, 0));
        Play(4);
        Assert.True(doll.IsLimp);
        foreach (var body in doll.Bodies)
        {
            Assert.InRange(body.Transform.Position.Y, -.05f, .8f);
            Assert.True((body.Transform.Position - doll.Bodies[0].Transform.Position).Length() < .8f, $"{body.Name} is off");
            Assert.True(body.Velocity.Length() < .3f, $"{body.Name} does not rest: {body.Velocity}");
        }
        doll.Recover();
        Play(.5f);
        Assert.Equal(1.34f, hero.GetComponent<Figure>()!.Bone(Part.Hips).Transform.Position.Y, .2f);
    }

    [Fact]
    public void AnimatingAllocatesNothing()
    {
        var hero = Enter("Traveller");
        Enter("Soapbox").Play("Movement");
        hero.Play("DanceChest1");
        Play(4);
        PlayWithoutAllocating();
    }
}

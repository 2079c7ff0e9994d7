/*
 * Plays particle systems and a trail for set times and compares the number of living particles
 * with what rate, bursts and lifetime give. Make creates a system that waits for an explicit Play,
 * so that each test knows when its clock starts. Calls on a parent system are expected to reach
 * the systems below it.
 */
using Engine.Rendering;

namespace Engine.Tests.Rendering;

public sealed class ParticlesTests : WorldTest
{
    static Particles Make(Action<Particles> settings, Transform? parent = null) =>
        new SceneObject("Effect", parent).AddComponent<Particles>(one =>
        {
            // Set ahead of the caller's settings, which could therefore turn it on again.
            one.PlaysOnEnable = false;
            settings(one);
        });

    [Fact]
    public void ABurstComesOnceAndEndsByItself()
    {
        var burst = Make(one =>
        {
            one.Bursts = [new(0, 5)];
            one.Duration = .2f;
            one.Lifetime = .5f;
            one.StartDelay = .1f;
        });
        burst.Play();
        Play(.05f);
        Assert.Equal(0, burst.Count);
        Play(.2f);
        // At .25 s the burst, due at .1 s after the delay, is out and none of its particles has
        // reached .5 s.
        Assert.Equal(5, burst.Count);
        Play(1);
        Assert.False(burst.IsAlive());
        burst.Play();
        Play(.2f);
        // A second Play starts from the beginning, delay included, and gives five again.
        Assert.Equal(5, burst.Count);
    }

    [Fact]
    public void ALoopRepeatsItsBurstsAndStoppingLetsLiveParticlesFade()
    {
        var loop = Make(one =>
        {
            one.Bursts = [new(.1f, 1)];
            one.IsLooping = true;
            one.Duration = .5f;
            one.Lifetime = 10;
        });
        loop.Play();
        Play(2.05f);
        // Bursts fall at .1, .6, 1.1 and 1.6 s; the next would come at 2.1 s. A lifetime of 10 s
        // keeps them all alive.
        Assert.Equal(4, loop.Count);
        loop.Stop();
        Play(2);
        Assert.Equal((4, false, true), (loop.Count, loop.IsPlaying, loop.IsAlive()));
        loop.Clear();
        Assert.False(loop.IsAlive());
    }

    [Fact]
    public void APrewarmedLoopIsFullFromTheStart()
    {
        var loop = Make(one =>
        {
            one.Rate = 50;
            one.IsLooping = true;
            one.IsPrewarmed = true;
            one.Duration = 1;
            one.Lifetime = 10;
        });
        loop.Play();
        // Prewarming runs one Duration, so 50 per second for 1 s gives about 50, not the 500 that
        // a whole lifetime would hold.
        Assert.InRange(loop.Count, 48, 51);
    }

    [Fact]
    public void CallsReachTheChildrenAndAPauseHoldsEverything()
    {
        var parent = Make(one =>
        {
            one.Rate = 60;
            one.IsLooping = true;
        });
        var child = Make(one =>
        {
            one.Rate = 60;
            one.IsLooping = true;
            one.Lifetime = 5;
        }, parent.Transform);
        parent.Play();
        Play(.5f);
        parent.Pause();
        int count = child.Count;
        // The child was never played itself: its 30 or so particles in half a second come from the
        // call on the parent.
        Assert.InRange(count, 25, 31);
        Play(1);
        Assert.Equal(count, child.Count);
        parent.Play();
        Play(.5f);
        Assert.True(child.Count > count);
        parent.Simulate(2);
        // Simulate starts afresh: 2 s at 60 give about 120, where adding to the 60 already there
        // would give 180.
        Assert.InRange(child.Count, 115, 121);
    }

    [Fact]
    public void ParticlesFollowTheEmitterOnlyInLocalSpace()
    {
        var free = Make(Still);
        var bound = Make(one => { Still(one); one.IsLocal = true; });
        foreach (var one in new[] { free, bound })
        {
            one.Emit(1);
            one.Transform.Position = new(5, 0, 0);
        }
        // The emitter moved to x 5, yet both positions stay near 0: the free one is in world space
        // and was left behind, the bound one is relative to the emitter.
        Assert.True(free.Alive[0].Position.Length() < .1f && bound.Alive[0].Position.Length() < .1f);

        static void Still(Particles one) => one.Speed = 0;
    }

    [Fact]
    public void ATrailFollowsAndFades()
    {
        var trail = new SceneObject("Trail").AddComponent<TrailRenderer>(one => one.Lifetime = .5f);
        for (int i = 0; i < 30; i++)
        {
            trail.Transform.Position += Vector3.UnitX;
            Play();
        }
        // Thirty frames last as long as the lifetime of .5 s, so nearly every point is still
        // there.
        Assert.InRange(trail.Count, 28, 31);
        Play(1);
        Assert.True(trail.Count <= 1);
    }
}

/*
 * Checks one-shot timers attached to scene objects, with the time scale at 0 throughout, so that a
 * timer driven by scaled time would never fire.
 */
using Engine;
using Gameplay;
using Gameplay.Construction;

namespace Game.Tests.Construction;

public sealed class TimerComponentTests : StageTest
{
    [Fact]
    public void ATimerCountsRealSecondsWhileItsObjectIsActive()
    {
        var calls = new List<string>();
        SceneObject calm = new("calm"), gone = new("gone"), paused = new("paused");
        Time.Scale = 0;
        TimerComponent.Create(calm, .5f, () => calls.Add("late"));
        TimerComponent.Create(calm, 0, () => calls.Add("at once"));
        TimerComponent.Create(gone, .2f, () => calls.Add("never"));
        TimerComponent.Create(paused, .2f, () => calls.Add("when it is back"));
        // An inactive object keeps its timer waiting: a whole second passes without a call, which
        // comes only after reactivation. A destroyed object takes its timer along.
        paused.SetActive(false);
        Play();
        Assert.Equal(["at once"], calls);
        EngineObject.Destroy(gone);
        Play(1);
        paused.SetActive(true);
        Play(.5f);
        Assert.Equal(["at once", "late", "when it is back"], calls);
    }
}

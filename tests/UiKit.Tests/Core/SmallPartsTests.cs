using Engine;
using Modules.UiKit;
using Modules.UiKit.FlowKit;

namespace Tests.Core;

public sealed class SmallPartsTests : WorldTest
{
    [Fact]
    public void AnObjectEndsWithTheNextEntryOfItsState()
    {
        var (state, mark) = (new SequencerState(), new SceneObject("Mark"));
        _ = new StateEventObjectHandler(mark, state, useOnEnter: true);
        state.OnExit();
        Play();
        Assert.False(mark.IsDestroyed);
        state.OnEnter();
        Play();
        Assert.True(mark.IsDestroyed);
    }

    [Fact]
    public void AnEventOfAClipReachesEachListenerOnce()
    {
        int calls = 0;
        var listener = new SceneObject("Actor").AddComponent<AnimationEventsListener>();
        listener.AddListener(Count);
        listener.AddListener(Count);
        listener.AnimationEvent();
        Assert.Equal(1, calls);
        listener.AnimationEvent();
        Assert.Equal(2, calls);
        listener.AnimationEvent();
        Assert.Equal(2, calls);

        void Count()
        {
            if (++calls == 1) listener.AddListener(Count);          // waits for the next event
        }
    }
}

using Engine;
using Engine.Animation;
using Modules.UiKit;

namespace UiKit.Tests.Core;

public sealed class AnimationEventsListenerTests : WorldTest
{
    readonly List<string> heard = [];
    readonly AnimationEventsListener listener;

    public AnimationEventsListenerTests() => listener = new SceneObject("hero").AddComponent<AnimationEventsListener>();

    [Fact]
    public void EachCallbackRunsOnceAtTheNextEvent()
    {
        Action first = () => heard.Add("first");
        listener.AddListener(first);
        listener.AddListener(() =>
        {
            heard.Add("second");
            listener.AddListener(() => heard.Add("later"));
        });
        listener.AddListener(first);
        listener.AnimationEvent();
        Assert.Equal(["second", "first"], heard);
        listener.AnimationEvent();
        listener.AnimationEvent();
        Assert.Equal(["second", "first", "later"], heard);
    }

    [Fact]
    public void ACallbackCanSubscribeToTheNextEvent()
    {
        int calls = 0;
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
            if (++calls == 1) listener.AddListener(Count);
        }
    }

    [Fact]
    public void AClipCallsIt()
    {
        var clips = new ClipSet(ClipReader.Read("clip Rest 1\nclip Win 1\n0 | head 0 0 0\n@.5 Land\n@.9 AnimationEvent()", "test.clips"));
        var animator = listener.AddComponent<Animator>(one => one.Controller = ControllerReader.Read("each", "test", "test", clips));
        listener.AddComponent<AnimationTrigger>(trigger =>
        {
            trigger.animator = animator;
            trigger.triggerName = "Win";
        });
        listener.AddListener(() => heard.Add($"{animator.State!.Name}"));
        Play(.8f);
        Assert.Empty(heard);
        Play(.2f);
        Assert.Equal(["Win"], heard);

        listener.AddComponent<AnimatorTriggerWrapper>().SetTrigger("Rest");
        Play(.5f);
        Assert.Equal("Rest", animator.State!.Name);
    }
}

/*
 * Checks that a StateEventObjectHandler made with useOnEnter spares its object when the state
 * exits and destroys it once the state is entered and a Play has passed.
 */
using Engine;
using Modules.UiKit;
using Modules.UiKit.FlowKit;

namespace UiKit.Tests.Flow;

public sealed class StateEventObjectHandlerTests : WorldTest
{
    [Fact]
    public void AnObjectIsDestroyedAtTheNextEntryOfItsState()
    {
        var state = new SequencerState();
        var mark = new SceneObject("Mark");
        _ = new StateEventObjectHandler(mark, state, useOnEnter: true);
        state.OnExit();
        Play();
        Assert.False(mark.IsDestroyed);
        state.OnEnter();
        Play();
        Assert.True(mark.IsDestroyed);
    }
}

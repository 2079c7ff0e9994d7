using Engine.Animation;

namespace Modules.UiKit;

/// <summary>A state behaviour that raises an event when its animator state is entered and when it is left.</summary>
public abstract class UiItemStateMachineBehaviour : StateBehaviour
{
    internal event Action? Entered, Left;

    protected override void OnEnter() => Entered?.Invoke();

    protected override void OnLeave() => Left?.Invoke();
}

/// <summary>Marks the state in which a screen or popup appears.</summary>
public sealed class UiItemShowStateMachineBehaviour : UiItemStateMachineBehaviour
{
    public event Action? OnUiItemShow { add => Entered += value; remove => Entered -= value; }
    public event Action? OnUiItemShown { add => Left += value; remove => Left -= value; }
}

/// <summary>Marks the state in which a screen or popup disappears.</summary>
public sealed class UiItemHideStateMachineBehaviour : UiItemStateMachineBehaviour
{
    public event Action? OnUiItemHide { add => Entered += value; remove => Entered -= value; }
    public event Action? OnUiItemHidden { add => Left += value; remove => Left -= value; }
}

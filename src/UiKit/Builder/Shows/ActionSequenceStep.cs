namespace Modules.UiKit.Builder;

/// <summary>A step that invokes a callback and completes at once.</summary>
public class ActionSequenceStep(Action? action) : BuilderSequenceStepBase
{
    public override void Run()
    {
        action?.Invoke();
        FireCompletedEvent();
    }
}

using Engine;

namespace Modules.UiKit.Builder;

/// <summary>A pause, in seconds of scaled game time.</summary>
public class WaitForTimeSequenceStep(float timeToWaitFor) : BuilderSequenceStepBase
{
    public override void Run() => new Sequence().Wait(timeToWaitFor).Call(FireCompletedEvent).WithId(this);

    public override void Dispose() => Tweens.Kill(this);
}

using Engine;

namespace Modules.UiKit.Builder;

/// <summary>The receiver of the animation events that end the judge's verdicts. In the builder nothing waits for them.</summary>
public class JudgeAnimationEventSilencer : Component
{
    public void BestEnd() { }

    public void GoodEnd() { }

    public void BadEnd() { }
}

namespace Modules.UiKit.Builder;

/// <summary>The script of one unlock show: steps that run one after the other, each starting inside the completion of the last.</summary>
public sealed class BuilderSequence : IDisposable
{
    readonly List<BuilderSequenceStepBase> steps = [];
    int stepIndex;
    bool hasRunStarted;

    /// <exception cref="InvalidOperationException">The sequence has started.</exception>
    public void AddStep(BuilderSequenceStepBase step)
    {
        AssertNotStarted();
        steps.Add(step);
    }

    public void AddStep(Action action) => AddStep(new ActionSequenceStep(action));

    /// <exception cref="InvalidOperationException">The sequence has started.</exception>
    public void Run()
    {
        AssertNotStarted();
        hasRunStarted = true;
        RunCurrentStep();
    }

    /// <summary>Stops the show where it is, and disposes every step, whether it ran or not.</summary>
    public void Dispose()
    {
        foreach (var step in steps)
        {
            step.Completed -= Step_OnCompleted;
            step.Dispose();
        }
    }

    void RunCurrentStep()
    {
        if (stepIndex >= steps.Count) return;
        steps[stepIndex].Completed += Step_OnCompleted;
        steps[stepIndex].Run();
    }

    void Step_OnCompleted(BuilderSequenceStepBase step)
    {
        step.Completed -= Step_OnCompleted;
        stepIndex++;
        RunCurrentStep();
    }

    void AssertNotStarted()
    {
        if (hasRunStarted) throw new InvalidOperationException("The sequence has started already.");
    }
}

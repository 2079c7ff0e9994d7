using Modules.General;

namespace Modules.UiKit.FlowKit;

/// <summary>Counts how often the game was started, and goes on at once.</summary>
public sealed class RunsCounterState : SequencerState
{
    public const string RUNS_KEY = "app.runs";

    public IDataStateService data = null!;

    public override void OnEnter()
    {
        data.Set(RUNS_KEY, data.Get<int>(RUNS_KEY) + 1);
        CloseState();
    }
}

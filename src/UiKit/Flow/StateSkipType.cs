namespace Modules.UiKit.FlowKit;

/// <summary>How the sequencer treats a state when it is set.</summary>
public enum StateSkipType
{
    /// <summary>Entered as usual.</summary>
    None = 0,
    /// <summary>Passed through: left at once by its transitions.</summary>
    Exit = 1,
    /// <summary>Passed through: the flow rolls back at once.</summary>
    Rollback = 2,
    /// <summary>Never chosen by an exit; set directly, it becomes current without being entered.</summary>
    Skip = 3,
}

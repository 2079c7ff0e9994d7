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

/// <summary>What closing a state does.</summary>
public enum StateExitType
{
    /// <summary>The first transition that passes is taken.</summary>
    Exit = 0,
    /// <summary>The state before comes back.</summary>
    Rollback = 1,
}

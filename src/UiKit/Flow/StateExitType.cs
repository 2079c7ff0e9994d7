namespace Modules.UiKit.FlowKit;

/// <summary>What closing a state does.</summary>
public enum StateExitType
{
    /// <summary>The first transition that passes is taken.</summary>
    Exit = 0,
    /// <summary>The state before comes back.</summary>
    Rollback = 1,
}

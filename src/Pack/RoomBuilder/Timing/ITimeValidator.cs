namespace Modules.UiKit.FlowKit.Tessel.Builder;

public enum TimeValidationStatus { None = 0, NotRequested = 1, WaitingResponse = 2, GotResponse = 3 }

/// <summary>A clock that the player can't hurry by setting the device's.</summary>
public interface ITimeValidator : IInitializable, IDeinitializable
{
    /// <summary>Whether a server has confirmed the time.</summary>
    bool WasValidated { get; }

    /// <summary>In local time.</summary>
    DateTime ValidNow { get; }

    DateTime ValidUtcNow { get; }

    /// <summary>Makes the device's clock count, for developers.</summary>
    bool AllowTimeCheating { get; set; }

    /// <summary>The device's clock.</summary>
    DateTime CheatUtcNow { get; }

    /// <summary>The last trusted instant that was saved; the smallest date if there is none.</summary>
    DateTime LastBackgroundEnterRealUtcTime { get; }
}

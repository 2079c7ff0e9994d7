using Engine.Rendering;

namespace Modules.UiKit.FlowKit.Tessel.LiveOps;

public enum LiveOpsType { None = 0, SpinOff = 1, League = 2, Monopoly = 4, SeasonEvent = 8 }

/// <summary>The settings of the icon of a timed event.</summary>
public interface ILiveOpsSmallIconSettings
{
    bool AlertActive { get; }
    int HappyHoursPointsMultiplier { get; }

    /// <summary>Null keeps the template's icon.</summary>
    Sprite? IconSprite { get; }
    Action? OnClick { get; }

    /// <summary>Called when the icon has pressed itself.</summary>
    Action? OnForceOpenedClick { get; }

    /// <summary>Either of these two lets the icon darken the screen and press itself when it is shown.</summary>
    bool ShouldForceOpen { get; }
    bool ShouldForceHappyHoursOpen { get; }
    bool ShouldHappyHours { get; }

    /// <summary>False starts in the reload look, which takes clicks only if <see cref="OnClick"/> is set.</summary>
    bool ShouldRootActive { get; }

    /// <summary>The seconds of the icon's timer, unless one is running already.</summary>
    long WaitTime { get; }
}

/// <inheritdoc cref="ILiveOpsSmallIconSettings"/>
public sealed class LiveOpsSmallIconSettings : ILiveOpsSmallIconSettings
{
    public bool AlertActive { get; set; } = true;
    public int HappyHoursPointsMultiplier { get; set; } = 2;
    public Sprite? IconSprite { get; set; }
    public Action? OnClick { get; set; }
    public Action? OnForceOpenedClick { get; set; }
    public bool ShouldForceOpen { get; set; }
    public bool ShouldForceHappyHoursOpen { get; set; }
    public bool ShouldHappyHours { get; set; }
    public bool ShouldRootActive { get; set; } = true;
    public long WaitTime { get; set; }
}

using Engine;

namespace Modules.UiKit;

/// <summary>Delayed calls of screens and their parts.</summary>
public static class ScreenDelays
{
    /// <summary>Calls after so many seconds of unscaled time, unless the owner's tweens are killed first.</summary>
    public static Sequence CallAfter(this Component owner, float seconds, Action action) =>
        new Sequence().Wait(seconds).OnComplete(action).Unscaled().WithId(owner);
}

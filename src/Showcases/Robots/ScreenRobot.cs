using System.Collections;
using Engine.Interface;
using Modules.UiKit;

namespace Showcases.Robots;

/// <summary>The part of a <see cref="MetagamePlayer"/> that knows one screen, popup or room.</summary>
abstract class ScreenRobot
{
    /// <summary>Set when the robot joins its player.</summary>
    public MetagamePlayer Player { get; set; } = null!;

    /// <summary>Asked once a frame: the gesture to perform now, or null when its screen isn't there or it has to wait.</summary>
    public abstract IEnumerator? NextMove();

    /// <summary>The active screen if it is a <typeparamref name="T"/> and no popup covers it, else null.</summary>
    protected static T? Uncovered<T>() where T : UiScreen =>
        Env.Instance.UIKitPopups.IsAnyItemsShown ? null : Env.Instance.UIKitScreens.GetActiveScreen<T>();

    /// <summary>A tap on the first of the buttons that accepts input; null if none does.</summary>
    protected static IEnumerator? TapFirst(params ReadOnlySpan<Button?> buttons)
    {
        foreach (var button in buttons) if (button != null && button.AcceptsInput) return Finger.Tap(button.Transform);
        return null;
    }

    /// <summary>Takes or declines an offer at random. Null until it can be declined, so that waiting doesn't raise the odds.</summary>
    protected IEnumerator? Choose(Button? take, Button? decline)
    {
        if (decline == null || !decline.AcceptsInput) return null;
        return Player.TakesOffer() ? TapFirst(take, decline) : TapFirst(decline);
    }
}

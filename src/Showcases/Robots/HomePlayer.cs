/*
 * Runs one endless routine that asks NextButton for a button, taps it and asks again a frame
 * later. The result screen comes before the lobby, and the object outlives room switches, so one
 * instance serves level after level.
 */
using System.Collections;
using Engine;
using Engine.Interface;

namespace Showcases.Robots;

/// <summary>A robot that finds its way between levels with a finger: it takes what was won, without videos, and presses play.</summary>
public sealed class HomePlayer : Component
{
    /// <summary>Begin the next level as well.</summary>
    public bool StartsLevels { get; set; }

    public static HomePlayer Make(bool startsLevels)
    {
        var player = new SceneObject("Home Player").AddComponent<HomePlayer>(made => made.StartsLevels = startsLevels);
        player.SceneObject.KeepAcrossScenes();
        return player;
    }

    protected override void OnStarted() => StartRoutine(Play());

    IEnumerator Play()
    {
        while (true)
        {
            // Waits for the whole tap, so the pointer is released before the next button is
            // chosen.
            if (NextButton() is { } button) yield return Finger.Tap(button.Transform);
            yield return null;
        }
    }

    Button? NextButton()
    {
        // Null-tolerant, since the routine may run before the environment exists.
        if (Env.Instance?.UIKitScreens?.GetActiveScreen<CustomResultUnlock>() is { } result)
        {
            // The first button that accepts input wins. If none does, this returns null and the
            // lobby isn't considered while the result is up.
            return First(result.builderButton, result.starsContinueButton, result.starsRewardedButton.compositeSkipButton,
                result.coinsRewardedButton.skipButton!);
        }
        return StartsLevels && Env.Instance?.Rooms is { CurrentRoom: MetagameRoom { UI: { } lobby }, IsSwitching: false }
            ? First(lobby.buttonStart) : null;
    }

    static Button? First(params ReadOnlySpan<Button> buttons)
    {
        foreach (var button in buttons) if (button.AcceptsInput) return button;
        return null;
    }
}

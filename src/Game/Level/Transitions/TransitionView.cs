/*
 * Covers the screen and later uncovers it, as a state machine that OnFrame advances. FadeIn only
 * requests the cover: the next OnFrame shows the root and starts the clip, at whose end the
 * gameplay is turned off and the state becomes Waiting. FadeOut starts the uncovering clip at
 * once, and its end hides the root. Both store their callback in one field, so a call made during
 * a fade replaces the earlier callback.
 */
using Engine;
using Engine.Animation;
using Modules.UiKit;

/// <summary>Full-screen transition with one skeletal animation that covers the screen and another that uncovers it.</summary>
public sealed class TransitionView : AbstractTransitionView
{
    /// <summary>
    /// The states name what the game's picture does, so FadeIn() runs through StartFadeOut and
    /// FadeOut, and FadeOut() through FadeIn.
    /// </summary>
    public enum State { None = 0, StartFadeOut = 1, FadeOut = 2, Waiting = 3, FadeIn = 4 }

    [Authored] public Skeleton cartoonSkeleton = null!;

    /// <summary>The covering animation: the game fades out behind it.</summary>
    [Authored] public string animationFadeOutID = "";
    [Authored] public string animationFadeInID = "";
    [Authored] public SceneObject root = null!;

    State state;
    float time;
    Action? callback;

    public override bool IsFadedIn => state is State.FadeOut or State.Waiting;

    public override void FadeIn(Action? callback)
    {
        this.callback = callback;
        state = State.StartFadeOut;
        SceneObject.SetActive(true);
    }

    public override void FadeOut(Action? callback)
    {
        this.callback = callback;
        Play(animationFadeInID, State.FadeIn);
    }

    /// <summary>Turns off the running level, if there is one, now that it is covered.</summary>
    public static void TryToHideGameplay() => GameplayRoom.Current?.Controller?.TurnOffGameplay();

    protected override void OnFrame()
    {
        if (state == State.StartFadeOut)
        {
            root.SetActive(true);
            Play(animationFadeOutID, State.FadeOut);
        }
        if (state is not (State.FadeOut or State.FadeIn)) return;
        time += Time.Delta;
        // Without a track the length counts as 0, so the fade ends in this frame.
        if (time < (cartoonSkeleton[0]?.Clip.Length ?? 0)) return;
        if (state == State.FadeOut)
        {
            TryToHideGameplay();
            End(State.Waiting);
        }
        else
        {
            root.SetActive(false);
            End(State.None);
        }
    }

    void Play(string animation, State next)
    {
        cartoonSkeleton.Set(animation);
        state = next;
        time = 0;
    }

    void End(State next)
    {
        // Precedes the callback, which may call FadeOut at once: set afterwards, this would
        // overwrite the new state.
        state = next;
        time = 0;
        BaseUtils.ActionUtils.ResetAndCall(ref callback);
    }
}

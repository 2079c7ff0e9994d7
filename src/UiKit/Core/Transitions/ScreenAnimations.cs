using Engine;
using Engine.Animation;

namespace Modules.UiKit;

/// <summary>Shows and hides the content of a popup by its animator, whose clips report their end.</summary>
public class ScreenAnimations : Component
{
    public enum State { None = 0, Showing = 1, Hiding = 2 }

    [Authored] public Animator screenAnimator = null!;
    [Authored] public string showTrigger = "show";
    [Authored] public string hideTrigger = "hide";

    State state;
    Action<ScreenAnimations>? actionCallback;

    /// <summary>The names of the animator's triggers; null without an animator.</summary>
    public virtual IReadOnlyList<string>? Triggers => screenAnimator?.Triggers;

    public virtual void Show(Action<ScreenAnimations>? callback) => Play(State.Showing, showTrigger, callback);

    public virtual void Hide(Action<ScreenAnimations>? callback) => Play(State.Hiding, hideTrigger, callback);

    public virtual void Animator_OnShow_Internal() => End();

    public virtual void Animator_OnHide_Internal() => End();

    /// <summary>A clip that is cut short never reports its end, which must not block the next show.</summary>
    protected override void OnDisabled()
    {
        state = State.None;
        actionCallback = null;
    }

    void Play(State next, string trigger, Action<ScreenAnimations>? callback)
    {
        if (state == next) throw new InvalidOperationException($"\"{SceneObject.Path}\" is {next} already.");
        state = next;
        actionCallback = callback;
        screenAnimator.SetTrigger(trigger);
        screenAnimator.Advance(0);
    }

    void End()
    {
        var callback = actionCallback;
        state = State.None;
        actionCallback = null;
        callback?.Invoke(this);
    }
}

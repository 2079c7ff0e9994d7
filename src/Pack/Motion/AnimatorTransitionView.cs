using Engine;
using Engine.Animation;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>
/// A full-screen cover played by an animator. Its controller needs the triggers "show" and "hide", and the kit's two state
/// behaviours on the states that they lead to; each fade ends when its state is left.
/// </summary>
public class AnimatorTransitionView : AbstractTransitionView
{
    const string ShowTrigger = "show", HideTrigger = "hide";

    [Authored] public Animator animator = null!;

    UiItemShowStateMachineBehaviour? showBehaviour;
    UiItemHideStateMachineBehaviour? hideBehaviour;
    Action? fadeInCallback, fadeOutCallback;
    bool isFadedIn;

    public override bool IsFadedIn => isFadedIn;

    UiItemShowStateMachineBehaviour ShowBehaviour => showBehaviour ??= Require<UiItemShowStateMachineBehaviour>();

    UiItemHideStateMachineBehaviour HideBehaviour => hideBehaviour ??= Require<UiItemHideStateMachineBehaviour>();

    public override void Initialize() => animator.KeepsState = true;

    public override void FadeIn(Action? callback)
    {
        isFadedIn = true;
        ShowBehaviour.OnUiItemShown -= ShowBehaviour_OnUiItemShown;
        ShowBehaviour.OnUiItemShown += ShowBehaviour_OnUiItemShown;
        fadeInCallback = callback;
        animator.SetTrigger(ShowTrigger);
    }

    public override void FadeOut(Action? callback)
    {
        isFadedIn = false;
        HideBehaviour.OnUiItemHidden -= HideBehaviour_OnUiItemHidden;
        HideBehaviour.OnUiItemHidden += HideBehaviour_OnUiItemHidden;
        fadeOutCallback = callback;
        animator.SetTrigger(HideTrigger);
    }

    protected virtual void ShowBehaviour_OnUiItemShown()
    {
        ShowBehaviour.OnUiItemShown -= ShowBehaviour_OnUiItemShown;
        Finish(ShowTrigger, ref fadeInCallback);
    }

    protected virtual void HideBehaviour_OnUiItemHidden()
    {
        HideBehaviour.OnUiItemHidden -= HideBehaviour_OnUiItemHidden;
        Finish(HideTrigger, ref fadeOutCallback);
    }

    // The callback comes last, so that it may start the same fade again.
    void Finish(string trigger, ref Action? pending)
    {
        var callback = pending;
        pending = null;
        animator.ResetTrigger(trigger);
        callback?.Invoke();
    }

    T Require<T>() where T : StateBehaviour => animator.GetBehaviour<T>()
        ?? throw new InvalidOperationException($"No state of the animator on \"{SceneObject.Path}\" has a {typeof(T).Name}.");
}

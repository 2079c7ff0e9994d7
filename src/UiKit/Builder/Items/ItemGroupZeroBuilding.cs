using Engine;
using Engine.Animation;

namespace Modules.UiKit.Builder;

/// <summary>The placeholder that stands on a plot until its item is unlocked, and is demolished before that.</summary>
public class ItemGroupZeroBuilding : Component, ICheckedInTemplate
{
    public enum State { None = 0, Invisible = 1, Visible = 2, Destroying = 3 }

    /// <summary>Seconds that the demolition takes.</summary>
    [Authored] public float destroyingTime;

    /// <summary>The placeholder's model. It must not be this component's own object, whose clock has to keep running.</summary>
    [Authored] public SceneObject ZeroObjects = null!;
    [Authored] public Animator? animator;
    [Authored] public string? IdleAnimationTrigger, DestroyingAnimationTrigger;

    /// <summary>Effects and sounds, active only during the demolition.</summary>
    [Authored] public List<SceneObject>? objectsActivatedOnDestroying;

    /// <summary>Seconds after which the current state ends; null for one that lasts.</summary>
    float? availableStateTime;
    float elapsedStateTime;
    State currentState;
    Action? onFinished;

    /// <summary>Enters a state. For the current state it only replaces the callback, and the clock runs on.</summary>
    public void SetState(State newState, Action? onFinished)
    {
        this.onFinished = onFinished;
        if (newState == currentState) return;
        if (newState != State.None)
        {
            bool isDestroying = newState == State.Destroying;
            ZeroObjects.SetActive(newState != State.Invisible);
            availableStateTime = isDestroying ? destroyingTime : null;
            if (newState != State.Invisible) PlayAnimation(isDestroying ? DestroyingAnimationTrigger : IdleAnimationTrigger);
            SetDestroyingObjectsState(isDestroying);
        }
        elapsedStateTime = 0;
        currentState = newState;
    }

    public void PlayDestroying(Action? onFinishCallback) => SetState(State.Destroying, onFinishCallback);

    public void PlayAnimation(string? trigger)
    {
        if (!string.IsNullOrEmpty(trigger) && animator != null) animator.SetTrigger(trigger);
    }

    public void SetDestroyingObjectsState(bool isEnabled)
    {
        foreach (var part in objectsActivatedOnDestroying ?? []) part.SetActive(isEnabled);
    }

    public void UpdateState()
    {
        elapsedStateTime += Time.Delta;
        if (availableStateTime is not { } duration || elapsedStateTime <= duration) return;
        var callback = onFinished;
        if (currentState == State.Destroying) SetState(State.Invisible, null);
        callback?.Invoke();
    }

    void ICheckedInTemplate.Check(Action<string, string> report)
    {
        if (Transform.IsDescendantOf(ZeroObjects.Transform)) report(nameof(ZeroObjects), "Hiding it would stop the demolition's clock.");
        foreach (string? trigger in new[] { IdleAnimationTrigger, DestroyingAnimationTrigger })
            if (!string.IsNullOrEmpty(trigger) && animator != null && !animator.Triggers.Contains(trigger))
                report(nameof(animator), $"It has no trigger \"{trigger}\".");
    }

    protected override void OnFrame() => UpdateState();

    protected override void OnDestroyed()
    {
        currentState = State.None;
        onFinished = null;
    }
}

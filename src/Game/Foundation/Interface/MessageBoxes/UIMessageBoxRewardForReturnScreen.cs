/*
 * Closes the reward box once, either when the timer from Init runs out or when the button is
 * clicked. Init must be called for either to work, while the pig's coin animation starts without
 * it.
 */
using Engine;
using Engine.Animation;
using Engine.Interface;

/// <summary>The box of the reward for returning. It closes by itself.</summary>
public sealed class UIMessageBoxRewardForReturnScreen : UIMessageBox
{
    static readonly int addCoinsState = Animator.IdOf("AddCoinsState");

    [Authored] public float rewardingTime = 1;
    [Authored] public Button closeButton = null!;
    [Authored] public Animator pigAnimator = null!;

    Action? onClose;
    bool isClosing;

    public void Init(Action? onClose)
    {
        this.onClose = onClose;
        Gameplay.TimerComponent.Create(SceneObject, rewardingTime, CloseOnce);
        closeButton.Clicked += CloseOnce;
    }

    protected override void OnStarted() => pigAnimator.SetFlag(addCoinsState, true);

    void CloseOnce()
    {
        if (isClosing) return;
        // Set before the callback runs, so a click, the timer or the callback itself can't start a
        // second close.
        isClosing = true;
        onClose?.Invoke();
        Close();
    }
}

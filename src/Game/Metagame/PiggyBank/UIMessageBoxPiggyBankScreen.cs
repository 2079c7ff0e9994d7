/*
 * Shows how full the piggy bank is and, when it is full, offers its coins for a rewarded video.
 * Init draws the state and wires the buttons. A successful video leads to Break, which pays first
 * and then starts a chain of timers through FlyCoins and the side confetti. The chain and the
 * close button both end in CloseBehindOverlay.
 */
using Engine;
using Engine.Interface;
using Engine.Rendering;
using Gameplay;
using Modules.General.Abstraction;
using Modules.UiKit;

/// <summary>The piggy bank's box. A full piggy bank can be broken for a rewarded video, which pays its coins to the player.</summary>
public sealed class UIMessageBoxPiggyBankScreen : UIMessageBox
{
    [Authored] public PiggyBankCoinProgress piggyBankCoinProgress = null!;
    [Authored] public BucksCounterController bucksCounter = null!;

    /// <summary>The start of the coin flight.</summary>
    [Authored] public Transform piggyPanelCenter = null!;
    [Authored] public SceneObject piggyIdle = null!, piggyBroken = null!;
    [Authored] public Button closeButton = null!;
    [Authored] public RewardedVideoAdvertisingButton getButton = null!;
    [Authored] public List<Particles> sideConfetti = [];
    [Authored] public Particles centerConfetti = null!, chillConfetti = null!, shiningConfetti = null!;

    // The durations of the steps, in unscaled seconds.
    [Authored] public float brokenFxPlayTime = .25f, flyingCoinsPlayTime = .25f;
    [Authored] public float leftRightSideConfettiFxPlayTime = .25f, closingScreenTime = .25f;

    /// <summary>
    /// Asked anew at each use, since the balance differs before and after the payment.
    /// </summary>
    Func<int> getPiggyCoins = null!, getCoins = null!;
    Action? onAddCoins;

    /// <summary>
    /// Call it once for a box, because each call adds the button handlers again.
    /// </summary>
    public void Init(Func<int> getCoinsInPiggyBankFunction, Func<int> getCoinsFunction, Action? onAddCoins)
    {
        getPiggyCoins = getCoinsInPiggyBankFunction;
        getCoins = getCoinsFunction;
        this.onAddCoins = onAddCoins;
        int coins = getPiggyCoins(), capacity = Env.Instance.ABTestData.maxCoinsInPiggyBank;
        shiningConfetti.Stop();
        bucksCounter.SetAmount(null, getCoins(), getCoins(), null);
        piggyBankCoinProgress.SetCoins(coins, capacity);
        // 150 coins of 200 give .75, and 250 are held at 1. The test for zero capacity avoids a
        // division by zero.
        piggyBankCoinProgress.SetProgress(capacity > 0 ? Math.Clamp((float)coins / capacity, 0, 1) : 0);
        closeButton.Clicked += CloseBehindOverlay;
        getButton.SceneObject.SetActive(coins >= capacity);
        if (coins >= capacity)
        {
            getButton.Initialize(AbTestADSettingsData.PiggyBankRVSetting);
            getButton.OnRewardedVideoButtonShow += Break;
            chillConfetti.Play();
            shiningConfetti.Play();
        }
        piggyBroken.SetActive(false);
        Env.Instance.Sound.PiggyScreenOpen.Play();
    }

    void Break(AdActionResultType result)
    {
        if (result != AdActionResultType.Success) return;
        // Paid at once, so that quitting during the animation doesn't waste the video.
        int coinsBefore = getCoins();
        // The old balance is read before this call, because the payment changes what getCoins
        // returns and the counter must still start from the old amount.
        onAddCoins?.Invoke();
        // With both buttons gone, the player can neither close the box nor start another video
        // during the animation.
        closeButton.SceneObject.SetActive(false);
        getButton.SceneObject.SetActive(false);
        centerConfetti.Play();
        shiningConfetti.SceneObject.SetActive(false);
        piggyBroken.SetActive(true);
        piggyIdle.SetActive(false);
        // With the default durations, four waits of .25 make one second from the payment to the
        // start of closing.
        After(brokenFxPlayTime, () => FlyCoins(coinsBefore));
    }

    void FlyCoins(int coinsBefore)
    {
        Env.Instance.Sound.PiggyCoinsAdding.Play();
        bucksCounter.SetAmount(piggyPanelCenter, coinsBefore, getCoins(), null);
        piggyBankCoinProgress.SetCoins(0, Env.Instance.ABTestData.maxCoinsInPiggyBank);
        piggyBankCoinProgress.SetProgress(0);
        After(flyingCoinsPlayTime, () =>
        {
            foreach (var confetti in sideConfetti) confetti.Play();
            After(leftRightSideConfettiFxPlayTime, () => After(closingScreenTime, CloseBehindOverlay));
        });
    }

    void After(float seconds, Action next) => TimerComponent.Create(SceneObject, seconds, next);

    /// <summary>
    /// The box closes inside the overlay's callback, and the overlays are removed only after that.
    /// </summary>
    void CloseBehindOverlay() => Env.Instance.UI.Overlay.Set(this, _ =>
    {
        Close();
        Env.Instance.UI.Overlay.CloseAll();
    });
}

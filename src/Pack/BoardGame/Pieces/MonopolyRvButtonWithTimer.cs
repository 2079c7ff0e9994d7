/*
 * Switches between a view that offers the video and a view that counts down to the next one. The
 * time left is derived from the watch time kept in the settings, at Initialize and in each frame
 * of a cooldown, so a cooldown carries on when the screen is opened again. Initialize comes first,
 * because the other cooldown methods read the settings it stores.
 */
using Engine;
using Engine.Interface;
using Modules.General.Abstraction;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The offer of rolls for a video, and the countdown that takes its place after one.</summary>
public sealed class MonopolyRvButtonWithTimer : Component
{
    [Authored] public SingleRewardedVideoButton rollCurrencyRvButton = null!;
    [Authored] public Label rollCurrencyForRwAmountText = null!, rollCurrencyForRwAfterCooldownAmountText = null!, timeToNextRwText = null!;
    [Authored] public SceneObject adsRollButtonRoot = null!, adsRollAvailableRoot = null!, adsRollCooldownRoot = null!;

    readonly ClockText clock = new();
    IMonopolySettings settings = null!;

    /// <summary>In seconds.</summary>
    float rvCooldownTimeLeft;
    bool rvCooldownIsRunning;

    public void Initialize(IMonopolySettings settings, Action<AdActionResultType> callbackOnVideoShown)
    {
        this.settings = settings;
        rollCurrencyRvButton.Initialize(settings.Placement!);
        rollCurrencyRvButton.SetInteractable(true);
        UpdateRvCooldownTime();
        rollCurrencyForRwAmountText.Text = settings.RollCurrencyAmountForRw.ToString();
        rollCurrencyForRwAfterCooldownAmountText.Text = rollCurrencyForRwAmountText.Text;
        rollCurrencyRvButton.OnRewardedVideoShown += callbackOnVideoShown;
    }

    /// <summary>Also locks the button and ends its wait for a video: one that was watched now would pay nothing.</summary>
    public void Deinitialize()
    {
        // Drops the whole handler list. The screen runs Deinitialize and Initialize around each
        // throw, and a handler left behind would pay one video twice.
        rollCurrencyRvButton.OnRewardedVideoShown = null;
        rollCurrencyRvButton.ResetButtonCondition();
        rollCurrencyRvButton.SetInteractable(false);
    }

    public void ToggleVisibility(bool isVisible) => adsRollButtonRoot.SetActive(isVisible);

    /// <summary>
    /// The settings must already hold the new watch time, or be given it before the next frame:
    /// OnFrame recomputes from that time and would end the cooldown if it were still an old one.
    /// </summary>
    public void StartRvButtonCooldown()
    {
        ShowCooldown(true);
        rvCooldownTimeLeft = settings.RvButtonCooldownSeconds;
    }

    public void StopRvButtonCooldown() => ShowCooldown(false);

    /// <summary>A video in the future, after the clock was set back, counts as long ago.</summary>
    public void UpdateRvCooldownTime()
    {
        double elapsed = (Time.Now - settings.GetLookedRvTime()).TotalSeconds;
        if (elapsed < 0 || elapsed > settings.RvButtonCooldownSeconds)
        {
            StopRvButtonCooldown();
            return;
        }
        StartRvButtonCooldown();
        // The call above has just reset the time to the full cooldown, so the subtraction does not
        // pile up over the frames. With a cooldown of 300 and 42.7 seconds elapsed, 42 is taken
        // off and 258 remain.
        rvCooldownTimeLeft -= (int)elapsed;
    }

    protected override void OnFrame()
    {
        if (!rvCooldownIsRunning) return;
        if (rvCooldownTimeLeft > 0)
        {
            UpdateRvCooldownTime();
            clock.Show(timeToNextRwText, rvCooldownTimeLeft);
            return;
        }
        rvCooldownTimeLeft = 0;
        StopRvButtonCooldown();
    }

    void ShowCooldown(bool isRunning)
    {
        rvCooldownIsRunning = isRunning;
        adsRollAvailableRoot.SetActive(!isRunning);
        adsRollCooldownRoot.SetActive(isRunning);
    }
}

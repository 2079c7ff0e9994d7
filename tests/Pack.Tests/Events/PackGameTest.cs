using System.Runtime.CompilerServices;
using Engine;
using Engine.Interface;
using Modules.UiKit;
using Modules.UiKit.FlowKit.Tessel;
using Showcases.Pack;

namespace Pack.Tests;

/// <summary>Base of the tests that play the pack's showcase game with the pointer, on a clock that runs in simulated time.</summary>
public abstract class PackGameTest : SavedGameTest
{
    /// <summary>The longest wait in simulated seconds: a whole lap of automatic rolls fits in.</summary>
    const float Patience = 120;

    /// <param name="isSaved">Whether the game has a save folder, which <see cref="Restart"/> needs.</param>
    protected PackGameTest(bool isSaved = false)
    {
        if (isSaved) OpenSave();
        Launch(new DateTime(2030, 1, 10, 12, 0, 0));
        Game.Host.Store.Set(CurrencyKeys.Hammers, 0);
    }

    protected FakeAdvertisingManager Ads { get; private set; } = null!;

    protected PackGame Game { get; private set; } = null!;

    /// <summary>Every reward that the host was asked to credit.</summary>
    protected List<Reward> Credits { get; } = [];

    protected UiManager Ui => Game.Host.Ui;

    protected T? Screen<T>() where T : UiScreen => Ui.ScreenManager.GetActiveScreen<T>();

    /// <summary>The uppermost popup, if it is of that class.</summary>
    protected T? Popup<T>() where T : UiPopup => Ui.PopupManager.ActiveItems.LastOrDefault() as T;

    protected int Balance(string currency) => Game.Host.Balance(currency);

    protected static void Skip(double seconds) => Time.Now += TimeSpan.FromSeconds(seconds);

    /// <summary>Kills the game and makes it anew. <see cref="Credits"/> goes on.</summary>
    protected void Restart(double secondsLater)
    {
        var now = Time.Now;
        Kill();
        OpenSave();
        Launch(now.AddSeconds(secondsLater));
    }

    protected void Until(Func<bool> condition, [CallerArgumentExpression(nameof(condition))] string what = "") =>
        WaitFor(condition, Patience, what);

    /// <summary>Waits until the button takes input, and taps where it is seen.</summary>
    protected void Tap(Button? button)
    {
        Until(() => button!.AcceptsInput && !Ui.IsFadedIn(0));
        Play(1);
        Tap(button!.ScreenCenter());
    }

    /// <summary>Takes the free spin or strike of every popup that is open, and dismisses what it wins.</summary>
    protected void FinishPopups() => Until(() =>
    {
        var next = Popup<TesselRoulettePopup>()?.freeSpinButton ?? Popup<TesselPowerMeterPopup>()?.freeHitButton
            ?? Popup<UiPopupUnlock>()?.continueButton;
        if (next is { AcceptsInput: true }) Tap(next);
        return !Ui.PopupManager.IsAnyItemsShown;
    });

    void Launch(DateTime now)
    {
        Time.Now = now;
        Ads = FakeAdvertisingManager.Install();
        Game = new(Ads.Offers);
        Game.Prizes.Credited += Credits.Add;
    }
}

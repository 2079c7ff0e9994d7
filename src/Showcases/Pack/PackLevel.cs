/*
 * Turns a press of one of two buttons into a result for the flow. A loss, and leaving through the
 * HUD's pause popup, are plain transitions. A win, also reached through a watched skip video,
 * credits its rewards and raises the level number first, then plays the HUD's stage dots, and
 * Finish closes the flow's current state after them. The rewards of the latest win stay in a list
 * from which ResultSettings builds its summary, so it has to be asked for after the win.
 */
using Art.Controls;
using Engine;
using Engine.Interface;
using Engine.Rendering;
using Modules.General;
using Modules.General.Abstraction;
using Modules.UiKit;
using Modules.UiKit.FlowKit;
using Modules.UiKit.FlowKit.Tessel;

namespace Showcases.Pack;

/// <summary>The level of the pack's showcase game: one button wins and one loses. It pays a win at once, and tells the flow.</summary>
public sealed class PackLevel
{
    const int Stages = 3, BonusPeriod = 5, FirstHappyLevel = 3, RatingLevel = 4, CoinsForWin = 120, HammersForWin = 2, RollsForWin = 3;
    const float SecondsPerStage = .22f, ButtonWidth = 290, ButtonHeight = 120, ButtonX = 160, ButtonY = 170;

    readonly PackGame game;
    readonly Canvas canvas = Canvas.Make("Level", UiRoot.ScreenOrder - 1);
    readonly CanvasGroup buttons;
    List<Reward> earned = [];

    internal PackLevel(PackGame game)
    {
        this.game = game;
        buttons = canvas.AddComponent<CanvasGroup>();
        Win = AddButton("WIN", Tone.Go, ButtonX, OnWin);
        Lose = AddButton("LOSE", Tone.Danger, -ButtonX, () => game.Flow.ExecuteTransition(Transition.ToLose));
        Show(false);
    }

    public Button Win { get; }
    public Button Lose { get; }

    /// <summary>The player's level, from 1.</summary>
    public static int Number
    {
        get => Services.StatisticsManager!.CurrentLevelNumber;
        set => Services.StatisticsManager!.CurrentLevelNumber = value;
    }

    /// <summary>
    /// Looked up anew on each use and assumed to be there, so OnWin may only run while the in-game
    /// screen is the active one.
    /// </summary>
    TesselInGameScreen Hud => game.Host.Ui.ScreenManager.GetActiveScreen<TesselInGameScreen>()!;

    internal void Show(bool isShown)
    {
        // The dots carry the canvas as their id, so this ends a sequence left over from an earlier
        // win. The buttons need enabling again because OnWin turns them off.
        Tweens.Kill(canvas);
        buttons.Interactable = true;
        canvas.SceneObject.SetActive(isShown);
    }

    internal InkvaleInGameSettings HudSettings() => new()
    {
        LevelIndex = Number,
        IsBonusLevel = static () => Number % BonusPeriod == 0,
        StagesCount = Stages,
        RewardedVideoPlacement = RewardedVideoPlacements.InGameSkipLevel,
        PauseSettings = new PopupPauseSettings { OnBackClicked = () => game.Flow.ExecuteTransition(Transition.ToMain) },
        OnReplayClicked = () => game.Host.Ui.FadeInOut(null, null, PackGame.Cover),
        OnSkipClicked = result =>
        {
            // A watched video counts as a full win, with rewards and dots; after any other result
            // the level simply goes on.
            if (result == AdActionResultType.Success) OnWin();
        },
    };

    /// <summary>
    /// Skipping after a loss raises the number too, but pays nothing.
    /// </summary>
    internal static LoseScreenSettings LoseSettings() => new() { Level = Number, OnSkip = static () => Number++ };

    /// <summary>Sums up the last win.</summary>
    internal CongratulationPopupSettings ResultSettings() => new()
    {
        MainRewardIcon = Assets.Load<Sprite>("portraits/skin_00"),
        EarnedCurrencies =
            [.. earned.Select(static reward => new EarnedCurrencyData { icon = reward.Icon, counter = $"+{reward.Amount}" })],
        OnClaimed = () => game.Host.Ui.Hide(UiPopupType.Congratulation, null, null),
    };

    Button AddButton(string text, Tone tone, float x, Action onClick)
    {
        var button = Kit.Button(canvas.Transform, text, tone, ButtonWidth, ButtonHeight);
        button.Rect.At(Anchors.Bottom, x, ButtonY);
        UiItemTemplate.AddSound(button, "MainButton");
        button.Clicked += onClick;
        return button;
    }

    void OnWin()
    {
        earned = [PackPrizes.Coins(CoinsForWin), PackPrizes.Hammers(HammersForWin), PackPrizes.Rolls(RollsForWin)];
        // Points are worked out before happy hours can be offered below, so the win that starts
        // them is still paid at the old rate.
        if (PackSeason.PointsForWin is > 0 and var points) earned.Add(PackPrizes.Points(points));
        earned.ForEach(game.Prizes.Credit);
        Number++;
        // Compared after the increase: winning level 2 makes the number 3 and brings the first
        // offer.
        if (Number >= FirstHappyLevel) game.Season.OfferHappyHours();

        // Blocks a second press, and with it a second payment, while the dots play.
        buttons.Interactable = false;
        Hud.IsInteractable = false;
        Hud.skipButton.ResetButtonCondition();
        var dots = new Sequence().WithId(canvas).OnComplete(Finish);
        for (int i = 0; i < Stages; i++) dots.Call(Hud.stagesHandler.IncreaseStagesCompleted).Wait(SecondsPerStage);
    }

    /// <summary>Leads on to the result, once by way of the question for a rating, which suspends the level.</summary>
    void Finish()
    {
        // Kept before the transition, since another state may be the current one afterwards.
        var level = game.Flow.CurrentState!;
        if (Number != RatingLevel)
        {
            level.CloseState();
            return;
        }
        // Subscribed before the transition, so that the return from the rating cannot be missed.
        level.OnUnsuspendEvent += Resume;
        game.Flow.ExecuteTransition(Transition.ToRateUs);

        void Resume()
        {
            // Without this, a later return to the same state would close it again.
            level.OnUnsuspendEvent -= Resume;
            level.CloseState();
        }
    }
}

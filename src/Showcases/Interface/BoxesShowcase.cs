/*
 * Offers the game's message boxes from a menu over a landscape, and opens the piggy bank straight
 * away. Build brings up the services through StartGame first, then takes messages and purse from
 * Env.Instance for the menu's actions to use. The pig and the question are local functions, as the
 * pig is opened from two places.
 */
using Art;
using Art.Controls;
using Engine;
using Gameplay.Construction;
using Modules.General.Abstraction;
using Modules.Sound;
using Modules.UiKit;
using Showcases.Advertising;

namespace Showcases;

/// <summary>The game's own message boxes over a level: the pig, questions, and the cartoons.</summary>
public sealed class BoxesShowcase : Showcase
{
    public override void Build()
    {
        var lens = new Engine.Rendering.Lens { Horizon = 3.2f };
        Diorama.AddCamera(LightingPresets.Golden, new(0, 0), 8, lens);
        Land.Make(null, lens, LightingPresets.Golden);
        // Has to precede the reads of Env.Instance below.
        StartGame();

        var messages = Env.Instance.UI.Messages;
        var purse = Env.Instance.Inventory;
        // The pig starts at its limit. Once it has been broken it stays empty, since opening the
        // box again does not refill it.
        purse.PiggyCoins.Count = Env.Instance.ABTestData.maxCoinsInPiggyBank;
        Menu.Add(
            ("Piggy bank", Tone.Gold, ShowPig),
            ("Coming back", Tone.Go, () => messages.ShowUIMessageBoxRewardForReturnScreen(null)),
            ("Skipping", Tone.Night, () => messages.ShowUIMessageBoxSkipSublevelScreen(12, 3, null, null)),
            ("A question", Tone.Water, Ask),
            ("First cartoon", Tone.Wood, () => messages.ShowUIMessageBoxFirstCartoonScreenScreen(messages.CloseAll)),
            ("Second cartoon", Tone.Wood, () => messages.ShowUIMessageBoxSecondCartoonScreenScreen(messages.CloseAll)));
        ShowPig();

        // The counts are passed as functions, so each opening works with the purse as it then is,
        // not as it was when the menu was made.
        void ShowPig() => messages.ShowUIMessageBoxPiggyBankScreen(() => purse.PiggyCoins.Count, () => purse.Coins.Count, () =>
        {
            // Adds the pig's coins while they are still there; emptying it first would add 0.
            purse.Coins.TryAdd(purse.PiggyCoins.Count);
            purse.PiggyCoins.Count = 0;
        });

        void Ask() => messages.ShowUIMessageBoxTwoButtons(
            "Leave?", "The bridge you have begun\nwill be gone.", "Stay", () => { }, "Leave", () => { });
    }

    /// <summary>
    /// Registers the sound manager before the game starts, then the advertising, and creates the
    /// interface manager last.
    /// </summary>
    static void StartGame()
    {
        var sounds = EngineObject.Instantiate(Assets.Load<SoundManager>(SoundManagerContent.Manager)!);
        Modules.General.Services.CreateServiceSingleton<ISoundManager, SoundManager>(sounds);
        LevelBench.StartGame();
        ShowcaseAds.Start();
        var ui = EngineObject.Instantiate(Assets.Load<UiManager>(UiRoot.Template)!);
        Modules.General.Services.CreateServiceSingleton<IUiManager, UiManager>(ui);
    }
}

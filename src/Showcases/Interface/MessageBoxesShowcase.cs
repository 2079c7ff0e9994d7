/*
 * Opens the game's message boxes from a menu over a landscape. Build makes the scene, starts the
 * game's services, and after that reads the messages and the inventory from Env.Instance. The
 * local functions share those two variables, so breaking the piggy bank changes the counts that
 * its box reads. The piggy bank also opens by itself at the end.
 */
using Art;
using Art.Controls;
using Engine;
using Gameplay.Construction;
using Showcases.Advertising;

namespace Showcases;

/// <summary>The game's own message boxes over a level: the piggy bank, questions, and the cartoons.</summary>
public sealed class MessageBoxesShowcase : Showcase
{
    public override void Build()
    {
        var lens = new Engine.Rendering.Lens { Horizon = 3.2f };
        Diorama.AddCamera(LightingPresets.Golden, new(0, 0), 8, lens);
        Land.Make(null, lens, LightingPresets.Golden);
        StartGame();

        var messages = Env.Instance.UI.Messages;
        var inventory = Env.Instance.Inventory;
        // Starts with a full bank. Once broken it stays at 0, also when the box is opened again.
        inventory.PiggyCoins.Count = Env.Instance.ABTestData.maxCoinsInPiggyBank;
        ShowcaseMenu.Add(
            ("Piggy bank", Tone.Gold, ShowPiggyBank),
            ("Coming back", Tone.Go, () => messages.ShowUIMessageBoxRewardForReturnScreen(null)),
            ("Skipping", Tone.Night, () => messages.ShowUIMessageBoxSkipSublevelScreen(12, 3, null, null)),
            ("A question", Tone.Water, Ask),
            ("First cartoon", Tone.Wood, () => messages.ShowUIMessageBoxFirstCartoonScreenScreen(messages.CloseAll)),
            ("Second cartoon", Tone.Wood, () => messages.ShowUIMessageBoxSecondCartoonScreenScreen(messages.CloseAll)));
        ShowPiggyBank();

        // Passes the counts as functions, so the box can read the present value at any time.
        void ShowPiggyBank() => messages.ShowUIMessageBoxPiggyBankScreen(
            () => inventory.PiggyCoins.Count, () => inventory.Coins.Count, BreakPiggyBank);

        void BreakPiggyBank()
        {
            // Pay out before emptying: the other way round would add 0 coins.
            inventory.Coins.TryAdd(inventory.PiggyCoins.Count);
            inventory.PiggyCoins.Count = 0;
        }

        void Ask() => messages.ShowUIMessageBoxTwoButtons(
            "Leave?", "The bridge you have begun\nwill be gone.", "Stay", () => { }, "Leave", () => { });
    }

    /// <summary>
    /// Starts sound and UI separately around the game and the ads, in place of KitServices.Start,
    /// which would also register its own statistics and privacy managers.
    /// </summary>
    static void StartGame()
    {
        KitServices.StartSound();
        LevelBench.StartGame();
        ShowcaseAds.Start();
        KitServices.StartUi();
    }
}

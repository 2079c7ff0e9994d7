/*
 * Sets a landscape behind a menu of buttons, each of which opens one of the game's message boxes.
 * StartGame has to come before the menu, because the boxes and the purse are taken from
 * Env.Instance and the boxes rely on the registered managers. The table in Build pairs name, tone
 * and action, and a loop turns it into two columns of buttons. The piggy bank opens at once.
 */
using Art;
using Art.Controls;
using Engine;
using Engine.Interface;
using Gameplay.Construction;
using Modules.Advertising;
using Modules.General.Abstraction;
using Modules.Sound;
using Modules.UiKit;

namespace Showcases;

/// <summary>The game's own message boxes over a level: the pig, questions, and the cartoons.</summary>
public sealed class Boxes : Showcase
{
    public override void Build()
    {
        var lens = new Engine.Rendering.Lens { Horizon = 3.2f };
        Diorama.Look(Moods.Golden, new(0, 0), 8, lens);
        Land.Make(null, lens, Moods.Golden);
        StartGame();

        var canvas = Canvas.Make("Menu");
        var messages = Env.Instance.UI.Messages;
        var purse = Env.Instance.Inventory;
        // Filled to its limit, so the pig is shown full on the first opening.
        purse.PiggyCoins.Count = Env.Instance.ABTestData.maxCoinsInPiggyBank;
        (string Name, Tone Tone, Action Show)[] boxes =
        [
            ("Piggy bank", Tone.Gold, () => messages.ShowUIMessageBoxPiggyBankScreen(() => purse.PiggyCoins.Count, () => purse.Coins.Count, () =>
            {
                // The coins are added before the pig is emptied; the other way round, 0 would be
                // added. The box gets functions rather than numbers, so it can read the counts
                // anew.
                purse.Coins.TryAdd(purse.PiggyCoins.Count);
                purse.PiggyCoins.Count = 0;
            })),
            ("Coming back", Tone.Go, () => messages.ShowUIMessageBoxRewardForReturnScreen(null)),
            ("Skipping", Tone.Night, () => messages.ShowUIMessageBoxSkipSublevelScreen(12, 3, null, null)),
            ("A question", Tone.Water, () => messages.ShowUIMessageBoxTwoButtons("Leave?", "The bridge you have begun\nwill be gone.", "Stay", () => { }, "Leave", () => { })),
            ("First cartoon", Tone.Wood, () => messages.ShowUIMessageBoxFirstCartoonScreenScreen(messages.CloseAll)),
            ("Second cartoon", Tone.Wood, () => messages.ShowUIMessageBoxSecondCartoonScreenScreen(messages.CloseAll)),
        ];
        for (int i = 0; i < boxes.Length; i++)
        {
            var (name, tone, show) = boxes[i];
            var button = Kit.Button(canvas.Transform, name, tone, 300);
            // Even entries go left and odd ones right, and the whole-number division moves down a
            // row after each pair: entry 3 sits at 170, 270 - 96 = 174.
            button.Rect.At(Anchors.Bottom, i % 2 == 0 ? -170 : 170, 270 - i / 2 * 96);
            button.Clicked += show;
        }
        boxes[0].Show();
    }

    /// <summary>
    /// The advertising manager is given test data from Env.Instance, so it is made after
    /// LevelBench.StartGame. The interface manager comes last, when sounds and advertising are
    /// registered.
    /// </summary>
    static void StartGame()
    {
        var sounds = EngineObject.Instantiate(Assets.Load<SoundManager>(SoundTemplates.Manager)!);
        Modules.General.Services.CreateServiceSingleton<ISoundManager, SoundManager>(sounds);
        LevelBench.StartGame();
        var ads = new AdvertisingManager();
        ads.Initialize([], new AdsNecessaryInfoServiceImplementation(), [Env.Instance.AdvertisingTestData], null, null);
        Modules.General.Services.CreateServiceSingleton<IAdvertisingManager, AdvertisingManager>(ads);
        Modules.General.Services.CreateServiceSingleton<IUiManager, UiManager>(EngineObject.Instantiate(Assets.Load<UiManager>(UiRoot.Template)!));
    }
}

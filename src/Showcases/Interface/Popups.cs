/*
 * Offers the kit's popups as buttons over a landscape with an actor. Build starts the services,
 * lists each popup with its tone and settings in one table, and turns the table into two columns
 * of buttons. The name in a row serves twice: as the caption, and as the type that ui.Show gets on
 * a click.
 */
using Art;
using Art.Controls;
using Engine;
using Engine.Interface;
using Modules.UiKit;

namespace Showcases;

/// <summary>Every popup of the kit over a level: settings, messages, pause, no network, a reward, and the question for stars.</summary>
public sealed class Popups : Showcase
{
    public override void Build()
    {
        var lens = new Engine.Rendering.Lens { Horizon = 3.2f };
        Diorama.Look(Moods.Golden, new(0, 0), 8, lens);
        Land.Make(null, lens, Moods.Golden);
        Diorama.AddActor("Traveller", new(-3.8f, .04f, Play.Middle), 24, 1.5f);

        var ui = KitServices.Start();
        var canvas = Canvas.Make("Menu");
        (string Name, Tone Tone, IScreenSettings? Settings)[] popups =
        [
            (UiPopupType.Settings, Tone.Water, new PopupSettingsSettings()),
            (UiPopupType.Message, Tone.Gold, new PopupMessageSettings()),
            (UiPopupType.Pause, Tone.Night, new PopupPauseSettings()),
            (UiPopupType.NoInternet, Tone.Danger, null),
            (UiPopupType.Unlock, Tone.Go, new PopupUnlockSettings { Reward = Reward.CreateCurrencyReward(120, Assets.Load<Engine.Rendering.Sprite>("icons/coin"), "coins", "") }),
            (UiPopupType.RateUs, Tone.Wood, null),
            (UiPopupType.RateUsRewarded, Tone.Wood, new RateUsRewardedPopupSettings
            {
                Description = "Rate us for a reward!", FeedbackText = "You made our day!", ThankYou = "Thank you!", RewardText = "{coin} +100", IsRewardAvailable = true,
            }),
        ];
        for (int i = 0; i < popups.Length; i++)
        {
            // Variables declared inside the loop are new for each button. A handler that used i
            // itself would find 7 there after the loop.
            var (name, tone, settings) = popups[i];
            var button = Kit.Button(canvas.Transform, name, tone, 300);
            // Rows are counted from the top: seven popups stand at 360, 264, 168 and 72, the last
            // one alone on the left. A ninth would land at -24, below the edge, unless 360 is
            // raised.
            button.Rect.At(Anchors.Bottom, i % 2 == 0 ? -170 : 170, 360 - i / 2 * 96);
            button.Clicked += () => ui.Show(name, settings, null);
        }
    }
}

/*
 * Offers the kit's popups through ShowcaseMenu, over a landscape with an actor. Build makes the
 * scene, starts the services and then adds the menu. The local function Entry turns a popup type,
 * a tone and optional settings into a menu entry whose action shows that popup.
 */
using Art;
using Art.Controls;
using Engine;
using Modules.UiKit;

namespace Showcases;

/// <summary>Every popup of the kit over a level: settings, messages, pause, no network, a reward, and the rating popups.</summary>
public sealed class PopupsShowcase : Showcase
{
    public override void Build()
    {
        var lens = new Engine.Rendering.Lens { Horizon = 3.2f };
        Diorama.AddCamera(LightingPresets.Golden, new(0, 0), 8, lens);
        Land.Make(null, lens, LightingPresets.Golden);
        Diorama.AddActor("Traveller", new(-3.8f, .04f, Depths.Middle), 24, 1.5f);

        var ui = KitServices.Start();
        var coin = Assets.Load<Engine.Rendering.Sprite>("icons/coin");
        // Each settings object is created once, with the menu, and handed over again at every
        // press. Entry uses the type as the caption too. Popups without settings pass null. Seven
        // entries fill four rows, from 364 down to 76.
        ShowcaseMenu.Add(
            Entry(UiPopupType.Settings, Tone.Water, new PopupSettingsSettings()),
            Entry(UiPopupType.Message, Tone.Gold, new CustomPopupMessageSettings { Message = "The bridge is closed for repairs." }),
            Entry(UiPopupType.Pause, Tone.Night, new PopupPauseSettings()),
            Entry(UiPopupType.NoInternet, Tone.Danger),
            Entry(UiPopupType.Unlock, Tone.Go, new PopupUnlockSettings { Reward = Reward.CreateCurrencyReward(120, coin, "coins", "") }),
            Entry(UiPopupType.RateUs, Tone.Wood),
            Entry(UiPopupType.RateUsRewarded, Tone.Wood, new RateUsRewardedPopupSettings
            {
                Description = "Rate us for a reward!", FeedbackText = "You made our day!", ThankYou = "Thank you!",
                RewardText = "{coin} +100", IsRewardAvailable = true,
            }));

        (string, Tone, Action) Entry(string type, Tone tone, IScreenSettings? settings = null) =>
            (type, tone, () => ui.Show(type, settings, null));
    }
}

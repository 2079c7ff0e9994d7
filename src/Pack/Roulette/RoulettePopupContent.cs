/*
 * Registers the builder of the roulette popup and fills the popup's authored fields before its
 * Initialize reads them. Build creates a RouletteLayout under the popup's transform and hands over
 * its parts, the settings and the sounds. AddElement then makes each segment an element of the
 * wheel, and AddButtons gathers the three spin buttons in one group, so that the popup can fade
 * them together.
 */
using Art.Controls;
using Art.Events;
using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The template of the pack's wheel: the booth of the kit, with a paid spin beside the video.</summary>
sealed class RoulettePopupContent : ContentModule
{
    /// <summary>
    /// The two offers are 310 wide and centred 168 to either side, so their inner edges lie 13 from
    /// the middle, with a gap of 26.
    /// </summary>
    const float OfferWidth = 310, OfferX = 168, FadeSeconds = .2f;
    /// <summary>
    /// The uneven insets put the middle of the price (110 - 40) / 2 = 35 right of centre, which
    /// leaves room for the gem.
    /// </summary>
    const float PriceLeft = 110, PriceRight = 40, GemSize = 76, GemX = 104;

    public override void Register() => UiItemTemplate.RegisterPopup<TesselRoulettePopup>(UiPopupType.RoulettePopup, Build);

    static void Build(TesselRoulettePopup popup)
    {
        var layout = new RouletteLayout(popup.Transform, videoWidth: OfferWidth);
        popup.uiCurrencyHud = CurrencyBarLayout.AddBoothHud(popup.Transform);
        popup.rotateTransform = layout.Wheel;
        popup.spinEffect = layout.SpinEffect;
        popup.rouletteData = Assets.Settings<RouletteData>()!;
        popup.reloadTimer = layout.Timer;
        popup.timeForNextRefreshText = layout.TimeLeft;
        popup.closeButton = layout.Close;
        // The order of the segments must be kept: the popup uses one index for the reward, its
        // element and the angle to stop at.
        popup.elements = [.. layout.Segments.Select(AddElement)];
        popup.spinSound = new() { soundKey = "WheelSpin" };
        popup.screenEnterSound = new() { soundKey = "ShineUp" };
        popup.rewardGetSound = new() { soundKey = "BarFull" };
        popup.flyingCollectSound = new() { soundKey = "Trail" };

        // A single spin comes from the season, so its hub shows the season's leaf.
        popup.rouletteBodyCommonSprite = EventSprites.Of("star");
        popup.rouletteBodySingleSpinSprite = EventSprites.Of("leaf");
        popup.rouletteBodyImage = layout.Emblem;
        AddButtons(popup, layout);
    }

    static TesselRouletteElement AddElement(RouletteLayout.Segment segment)
    {
        var element = segment.AddElement<TesselRouletteElement>();
        // The element throws if it has no pair. It falls back to the first one, so this single
        // pair serves each content type.
        element.iconsByContentType = [new() { activeIcon = segment.Icon, claimedIcon = segment.ClaimedIcon }];
        return element;
    }

    static void AddButtons(TesselRoulettePopup popup, RouletteLayout layout)
    {
        var buttons = Kit.Group(layout.Stage, "Buttons").Put(0, Booth.ButtonY);
        popup.freeSpinButton = layout.FreeSpin;
        popup.rewardedVideoButton = layout.VideoSpin;
        // The caption starts empty because the popup writes the price into it in Initialize.
        popup.currencySpinButton = Kit.Button(buttons, "", Tone.Water, OfferWidth, Booth.ButtonHeight);
        popup.currencyCountForSpinText = popup.currencySpinButton.Caption();
        popup.currencyCountForSpinText.Rect.Fill(PriceLeft, 0, PriceRight, 0);
        Kit.Icon(popup.currencySpinButton.Face(), CurrencyBarLayout.Gems, GemSize).Rect.At(Anchors.Left, GemX, 0);
        // The free spin can take the middle, since the popup shows either it or the two offers.
        Place(popup.freeSpinButton, 0);
        Place(popup.rewardedVideoButton, -OfferX);
        Place(popup.currencySpinButton, OfferX);
        // The group starts transparent, and the popup's first fade brings it in.
        popup.buttonsCanvasGroup = [buttons.AddComponent<CanvasGroup>(static group => group.Alpha = 0)];
        popup.buttonsBlendAnimation = TweenPresets.Factor(FadeSeconds);
        popup.SetAnimator(buttons.SceneObject.AddEventAnimator("SpinButtons"));

        // Sets the parent first, because the position is relative to it. The fade reaches a button
        // only inside this group.
        void Place(Component button, float x)
        {
            button.Transform.SetParent(buttons, keepWorldPose: false);
            ((RectTransform)button.Transform).At(Anchors.Center, x, 0);
        }
    }
}

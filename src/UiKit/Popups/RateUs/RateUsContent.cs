/*
 * Builds the templates of the plain and the rewarded rating popup and of the two particle effects
 * that the rewarded one plays. Register puts all four in place. Both popups get their stars and
 * rate buttons from AddRating; BuildRewarded then adds the reward, the claim button and the
 * animators, and fills commonData. It loads the effects by the same paths under which Register
 * stores them.
 */
using Art;
using Art.Controls;
using Engine;
using Engine.Animation;
using Engine.Interface;
using Engine.Rendering;
using Modules.UiKit.FlowKit.Tessel;

namespace Modules.UiKit;

/// <summary>The templates of the two rating popups and of their effects.</summary>
sealed class RateUsContent : ContentModule
{
    const string Flash = "Effects/RateUsFlash", Glitter = "Effects/RateUsIdle";
    const int Stars = 5;
    /// <summary>
    /// The row of stars takes 5 * 94 = 470 of the window's 580 units, and each star leaves 94 - 88
    /// = 6 units to the next. Check these sums when changing the count or a size.
    /// </summary>
    const float Width = 580, Height = 560, StarSize = 88, StarStep = 94, StarAreaHeight = 110, StarsTop = 232;

    public override void Register()
    {
        UiItemTemplate.RegisterWindow<RateUsPopup>(UiPopupType.RateUs, "Rate us", Width, Height, hasClose: true, static (popup, window) =>
        {
            AddRating(popup, window, window.Sheet);
            AddMascot(window.Sheet);
            AddDescription(window.Sheet, "Do you like building bridges?");
        });
        UiItemTemplate.RegisterWindow<RateUsRewardedPopup>(
            UiPopupType.RateUsRewarded, "Rate us", Width, Height, hasClose: true, BuildRewarded);
        Assets.Register(Flash, static root => AddEffect(root, static sparks =>
        {
            sparks.Bursts = [new(0, 30)];
            sparks.Duration = 1;
            sparks.Lifetime = (.4f, .9f);
            sparks.Speed = (2, 6);
            sparks.Drag = .8f;
            sparks.Size = (.1f, .3f);
            sparks.StartColor = Palette.Gold;
            sparks.OtherColor = Color.White;
        }));
        // Unlike the flash, this effect loops, so it runs until the popup stops it on closing.
        Assets.Register(Glitter, static root => AddEffect(root, static sparks =>
        {
            sparks.Rate = 8;
            sparks.IsLooping = true;
            sparks.Lifetime = (.8f, 1.6f);
            sparks.Speed = (.05f, .3f);
            sparks.Shape = EmitterShape.Box;
            sparks.ShapeSize = new(460, 90, 0);
            sparks.Size = (.08f, .2f);
            sparks.StartColor = Palette.Gold;
            sparks.ColorOverLifetime = Gradient.FadeInOut;
        }));
    }

    /// <summary>Adds what both popups have: the stars, under <paramref name="row"/>, and the rate button.</summary>
    static void AddRating(RateUsPopup popup, Window window, Transform row)
    {
        // Both windows are registered with hasClose, so the button exists.
        popup.closePopupButton = window.CloseButton!;
        for (int i = 0; i < Stars; i++)
        {
            // Centres the row: for five stars, i - 2 gives x = -188, -94, 0, 94 and 188. Dividing
            // by 2f keeps the half step that an even count would need.
            float x = (i - (Stars - 1) / 2f) * StarStep;
            var slot = Kit.Group(row, $"Star {i + 1}", StarStep, StarAreaHeight).At(Anchors.Top, x, -StarsTop);
            // The button sits on the slot of 94 by 110 units, so it takes clicks around the
            // 88-unit star as well.
            slot.AddHitArea();
            // The empty star is added first and stays on; the full one lies over it, and the popup
            // switches only that one.
            Kit.Icon(slot, "star-empty", StarSize);
            // The order of adding is the rating: the popup takes a star's index plus one as the
            // number of stars.
            popup.starButtons.Add(new()
            {
                fillStar = Kit.Icon(slot, "star", StarSize),
                button = slot.AddComponent<Button>(),
                bounceAnimator = slot.AddComponent<Animator>(star =>
                {
                    star.Controller = Assets.Load<AnimatorController>("Animation/RateStar")!;
                    star.IsUnscaled = true;
                }),
            });
            // Index i is the star just added, which holds only if the list was empty before the
            // loop.
            UiItemTemplate.AddSound(popup.starButtons[i].button, "Star");
        }
        // Both buttons have the same place and size. StateButton shows one at a time: the dimmed
        // one until a star is chosen, then the active one.
        popup.rateStateButton = new()
        {
            activeButton = AddButton(window, "Rate"),
            inactiveButtonRoot = AddButton(window, "Rate", isActive: false).SceneObject,
        };
    }

    /// <summary>When the game was rated, the reward takes the place of the stars.</summary>
    static void BuildRewarded(RateUsRewardedPopup popup, Window window)
    {
        const float WellWidth = 440, WellHeight = 104, WellTop = 236, TextWidth = 400, ThanksTop = 26, AmountBottom = 34;
        // The stars get a parent of their own here, apart from the reward's, whereas the plain
        // popup puts them straight on the sheet.
        AddRating(popup, window, Kit.Filling(window.Sheet, "Stars"));
        var reward = Kit.Filling(window.Sheet, "Reward");
        // The well covers nearly the same strip as the stars: 104 units high at 236, against 110
        // at 232.
        var well = Kit.Panel(reward, Surfaces.Well, WellWidth, WellHeight).Rect.At(Anchors.Top, 0, -WellTop);
        var data = popup.commonData;
        data.animationDelay = .2f;
        data.sequenceAnimationData = new()
        {
            skeletonGraphic = AddMascot(window.Sheet).AddComponent<Skeleton>(mascot =>
            {
                mascot.Clips = Assets.Load<ClipSet>("Animation/RateUsMascot");
                mascot.IsUnscaled = true;
            }),
            animationsSequence = ["Appear", "Idle"],
        };
        data.rewardRoot = reward.SceneObject;
        // The texts start empty because the popup's Initialize writes them from the settings.
        data.thanksText = Kit.Text(well, "", TextStyles.Label, TextWidth);
        data.thanksText.Rect.At(Anchors.Top, 0, -ThanksTop);
        data.rewardFormatTexts = [Kit.Text(well, "", TextStyles.Count.At(FontSizes.XLarge), TextWidth)];
        data.rewardFormatTexts[0].Rect.At(Anchors.Bottom, 0, AmountBottom);
        data.descriptionText = AddDescription(window.Sheet, "");
        // This has the same place as the rate buttons. Initialize hides it, and it is shown only
        // after both of those are switched off.
        data.receiveRewardButton = AddButton(window, "Claim");
        // The flash and the idle glitter share this root.
        data.fxRateFlashRoot = Kit.Group(window.Sheet, "Flash").At(Anchors.Top, 0, -WellTop);
        // The name is given without the prefix, which the popup passes when it creates the effect.
        data.fxRateIdle = new() { idleEffectName = RateUsEffectKeys.FxGUIRateUsIdle, root = data.fxRateFlashRoot };
        data.assetHandler = popup.AddComponent<RateUsRewardedAssetHandler>(effects =>
        {
            effects.keysPrefix = "RateUs";
            effects.itemsDatabase =
            [
                new() { fxKey = RateUsEffectKeys.FxGUIRateUsFlash, fxAsset = Assets.Load<SceneObject>(Flash)! },
                new() { fxKey = RateUsEffectKeys.FxGUIRateUsIdle, fxAsset = Assets.Load<SceneObject>(Glitter)! },
            ];
        });
        // The controller has to know the triggers "StarPressed" and "SwitchToReward", which the
        // popup sets when the player rates.
        popup.mainAnimator = popup.AddComponent<Animator>(animator =>
        {
            animator.Controller = Assets.Load<AnimatorController>("Animation/RateUsRewarded")!;
            animator.IsUnscaled = true;
        });
    }

    /// <summary>
    /// Returns the group and not the icon, so that the rewarded popup can add its skeleton there
    /// and hide the whole mascot until it appears.
    /// </summary>
    static RectTransform AddMascot(Transform sheet)
    {
        const float Size = 120, Top = 62;
        var mascot = Kit.Group(sheet, "Mascot").At(Anchors.Top, 0, -Top);
        Kit.Icon(mascot, "hero", Size);
        return mascot;
    }

    static Label AddDescription(Transform sheet, string text)
    {
        const float TextWidth = 470, Top = 150;
        var label = Kit.Text(sheet, text, TextStyles.Label, TextWidth);
        label.Rect.At(Anchors.Top, 0, -Top);
        return label;
    }

    /// <summary>
    /// Each button made here lands on the same spot at the bottom, so the caller must see to it
    /// that only one is visible.
    /// </summary>
    static Button AddButton(Window window, string text, bool isActive = true)
    {
        const float ButtonWidth = 340, ButtonHeight = 104, Bottom = 54;
        var button = Kit.MainButton(window.Sheet, text, ButtonWidth, ButtonHeight);
        button.Rect.At(Anchors.Bottom, 0, Bottom);
        button.Interactable = isActive;
        return button;
    }

    /// <summary>Builds a pooled effect that sorts just above the popup that plays it.</summary>
    static void AddEffect(SceneObject root, Action<Particles> settings)
    {
        root.Layer = Layers.Interface;
        root.AddComponent<Particles>(particles =>
        {
            particles.IsUnscaled = true;
            // A pooled effect must wait until it is told to play, not start whenever its object is
            // enabled.
            particles.PlaysOnEnable = false;
            // Runs last, so an effect's own settings win over the shared ones above.
            settings(particles);
        });
        RelativeSortingOrder.AddDynamic(root, order: 1);
        // Comes after the particles and the sorting order, so both are on the object when the
        // handler fills its fields.
        root.AddComponent<EffectHandler>().FillAllFields();
    }
}

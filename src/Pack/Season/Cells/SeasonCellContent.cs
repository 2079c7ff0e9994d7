/*
 * Registers a builder for each kind of reward cell under an asset key. Each builder makes a
 * SeasonCellLayout and passes it to Build, which adds the cell component to the layout's root and
 * copies the layout's parts, sprites and animations into the cell's fields. AddPlank, AddEffects
 * and AddPrizeSprites fill in the rest during that same step. The class holds no state, so cells
 * share nothing through it.
 */
using Art.Controls;
using Art.Events;
using Engine;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The templates of the four kinds of reward cell.</summary>
sealed class SeasonCellContent : ContentModule
{
    public const string Simple = "Pack/Season/SimpleCell", Pass = "Pack/Season/PassCell";
    public const string Main = "Pack/Season/MainCell", Bonus = "Pack/Season/BonusCell";

    /// <summary>
    /// The icon grows from .3 to 1.25 and then settles at 1, each part taking IconSeconds.
    /// </summary>
    const float IconSeconds = .18f, IconStartScale = .3f, IconPeakScale = 1.25f;

    /// <summary>Particles a second.</summary>
    const float FaintRate = .25f, SpecialRate = 1.5f;

    public override void Register()
    {
        Assets.Register(Simple, static () => Build<UiSeasonEventRewardSimpleElement>(SeasonCellLayout.Free()).SceneObject);
        Assets.Register(Pass, static () => Build<UiSeasonEventRewardPassElement>(SeasonCellLayout.Pass()).SceneObject);
        Assets.Register(Bonus, static () => Build<UiSeasonEventRewardBonusElement>(SeasonCellLayout.Grand("BONUS")).SceneObject);
        Assets.Register(Main, static () =>
        {
            // The layout is kept in a local because the main cell needs one more twinkle from it
            // after Build. The idleEffects field is not on the base cell, so Build cannot fill it.
            var layout = SeasonCellLayout.Grand("GRAND PRIZE");
            var cell = Build<UiSeasonEventRewardMainElement>(layout);
            cell.idleEffects = [layout.AddTwinkle(SpecialRate)];
            return cell.SceneObject;
        });
    }

    /// <summary>
    /// The cell's OnCreated uses animator and receiveRewardButton, so both must be assigned before
    /// it runs.
    /// </summary>
    static T Build<T>(SeasonCellLayout layout) where T : UiSeasonEventRewardElement, new() => layout.Root.AddComponent<T>(cell =>
    {
        cell.receiveRewardButton = layout.Claim;
        cell.notReachedRewardButton = layout.NotReached;
        UiItemTemplate.AddSound(layout.Claim, UiSoundSettings.DefaultButton);
        UiItemTemplate.AddSound(layout.NotReached, "RefusedButton");
        cell.icon = layout.Icon;
        cell.backImage = layout.Back;
        cell.textInfo = layout.Amount;
        cell.claimedIconCanvasGroup = layout.Check;
        cell.lockIconCanvasGroup = layout.Lock;
        cell.animator = layout.Animator;
        // Tutorial mode raises this object above the screen's fade, so whatever should rise with
        // the cell has to be under the body.
        cell.overlayTutorialObject = layout.Body.SceneObject;
        cell.tutorialRoot = layout.Hand;
        cell.reachedPlank = AddPlank(layout);
        cell.announcer = layout.Announcer;
        cell.backActive = EventSprites.Of(layout.Sprite);
        cell.backClaimed = EventSprites.Of(layout.ClaimedSprite);
        cell.textOutlineColorActive = TextStyles.Heading.OutlineColor;
        cell.textOutlineColorClaimed = TextStyles.ButtonOff.OutlineColor;
        cell.iconHideAlphaAnimation = TweenPresets.Factor(IconSeconds);
        cell.iconShowAlphaAnimation = TweenPresets.Factor(IconSeconds);
        cell.iconShowScaleAnimationIn = TweenPresets.Scale(IconSeconds, IconStartScale, IconPeakScale);
        // The cell plays this one reversed, so it runs from the peak of 1.25 back to 1.
        cell.iconShowScaleAnimationOut = TweenPresets.Scale(IconSeconds, 1, IconPeakScale);
        cell.claimSound = new() { soundKey = "CoinsCollected" };
        AddEffects(cell, layout);
        AddPrizeSprites(cell);
    });

    static void AddPrizeSprites(UiSeasonEventRewardElement cell)
    {
        // Wheels and power meters bring no icon of their own; GetRewardIconSprite picks from these
        // pairs by reward type, taking the second of a pair once claimed.
        cell.powerMeterActive = EventSprites.Of("prize-striker");
        cell.powerMeterClaimed = EventSprites.Spent("prize-striker");
        cell.spinRouletteWeaponSkinActive = EventSprites.Of("prize-wheel-weapon");
        cell.spinRouletteWeaponSkinClaimed = EventSprites.Spent("prize-wheel-weapon");
        cell.spinSpinRouletteGemsActive = EventSprites.Of("prize-wheel-gems");
        cell.spinSpinRouletteGemsClaimed = EventSprites.Spent("prize-wheel-gems");
        cell.spinRouletteCharacterSkinActive = EventSprites.Of("prize-wheel-hero");
        cell.spinRouletteCharacterSkinClaimed = EventSprites.Spent("prize-wheel-hero");
    }

    static void AddEffects(UiSeasonEventRewardElement cell, SeasonCellLayout layout)
    {
        // Unlocking and claiming replay the same particles.
        cell.unlockEffect = layout.Burst;
        cell.claimEffect = layout.Burst;
        // A simple cell keeps its three idle effects null. That works because SetVisualState skips
        // them for this category.
        if (cell.SeasonEventRewardCategory == SeasonEventRewardCategory.Simple) return;
        // A ready cell gets 2 * 1.5 = 3 particles a second, while one not reached gets .25, or one
        // every four seconds.
        cell.backIdleReadyEffect = layout.AddTwinkle(2 * SpecialRate);
        cell.backIdleNotReachedEffect = layout.AddTwinkle(FaintRate);
        cell.rewardIdleEffect = layout.AddTwinkle(SpecialRate);
    }

    static UiSeasonEventRewardElementReachedPlank AddPlank(SeasonCellLayout layout) =>
        layout.Plank.AddComponent<UiSeasonEventRewardElementReachedPlank>(plank =>
        {
            plank.canvasGroup = layout.Plank;
            plank.playIcon = layout.PlayIcon;
            // AddTo returns the blending image, and the second sprite has to be set on that, not
            // on the layout's plain image.
            plank.icon = BlendImage.AddTo(layout.PlankBack);
            plank.icon.secondSprite = EventSprites.Of(SeasonCellLayout.WaitingPlank);
            plank.materialBlendAnimation = TweenPresets.Factor(IconSeconds);
            plank.plankGraphicColorAnimation = TweenPresets.Tint(IconSeconds, Color.White, TextStyles.ButtonOff.Top);
        });
}

using Art.Controls;
using Art.Events;
using Engine;
using Engine.Rendering;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The templates of the four kinds of reward cell.</summary>
sealed class SeasonCellContent : ContentModule
{
    public const string Simple = "Pack/Season/SimpleCell", Pass = "Pack/Season/PassCell";
    public const string Main = "Pack/Season/MainCell", Bonus = "Pack/Season/BonusCell";

    const float MarkSeconds = .18f, MarkPeak = 1.25f;

    /// <summary>Glints a second.</summary>
    const float FaintRate = .25f, SpecialRate = 1.5f;

    public override void Register()
    {
        Assets.Register(Simple, static () => Build<UiSeasonEventRewardSimpleElement>(SeasonCellLayout.Free()).SceneObject);
        Assets.Register(Pass, static () => Build<UiSeasonEventRewardPassElement>(SeasonCellLayout.Pass()).SceneObject);
        Assets.Register(Bonus, static () => Build<UiSeasonEventRewardBonusElement>(SeasonCellLayout.Grand("BONUS")).SceneObject);
        Assets.Register(Main, static () =>
        {
            var layout = SeasonCellLayout.Grand("GRAND PRIZE");
            var cell = Build<UiSeasonEventRewardMainElement>(layout);
            cell.idleEffects = [layout.AddTwinkle(SpecialRate)];
            return cell.SceneObject;
        });
    }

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
        cell.overlayTutorialObject = layout.Body.SceneObject;
        cell.tutorialRoot = layout.Finger;
        cell.reachedPlank = AddPlank(layout);
        cell.announcer = layout.Announcer.AddAnnouncer();
        cell.backActive = EventSprites.Of(layout.Picture);
        cell.backClaimed = EventSprites.Of(layout.SpentPicture);
        cell.textOutlineColorActive = TextStyles.Heading.OutlineColor;
        cell.textOutlineColorClaimed = TextStyles.ButtonOff.OutlineColor;
        cell.iconHideAlphaAnimation = TweenPresets.Factor(MarkSeconds);
        cell.iconShowAlphaAnimation = TweenPresets.Factor(MarkSeconds);
        cell.iconShowScaleAnimationIn = TweenPresets.Scale(MarkSeconds, .3f, MarkPeak);
        cell.iconShowScaleAnimationOut = TweenPresets.Scale(MarkSeconds, 1, MarkPeak);
        cell.claimSound = new() { soundKey = "CoinsCollected" };
        AddEffects(cell, layout);
        (cell.powerMeterActive, cell.powerMeterClaimed) = Twins("prize-striker");
        (cell.spinRouletteWeaponSkinActive, cell.spinRouletteWeaponSkinClaimed) = Twins("prize-wheel-weapon");
        (cell.spinSpinRouletteGemsActive, cell.spinSpinRouletteGemsClaimed) = Twins("prize-wheel-gems");
        (cell.spinRouletteCharacterSkinActive, cell.spinRouletteCharacterSkinClaimed) = Twins("prize-wheel-hero");
    });

    static (Sprite Active, Sprite? Claimed) Twins(string picture) => (EventSprites.Of(picture), EventSprites.Spent(picture));

    static void AddEffects(UiSeasonEventRewardElement cell, SeasonCellLayout layout)
    {
        cell.unlockEffect = layout.Burst;
        cell.claimEffect = layout.Burst;
        if (cell.SeasonEventRewardCategory == SeasonEventRewardCategory.Simple) return;
        cell.backIdleReadyEffect = layout.AddTwinkle(2 * SpecialRate);
        cell.backIdleNotReachedEffect = layout.AddTwinkle(FaintRate);
        cell.rewardIdleEffect = layout.AddTwinkle(SpecialRate);
    }

    static UiSeasonEventRewardElementReachedPlank AddPlank(SeasonCellLayout layout) =>
        layout.Plank.AddComponent<UiSeasonEventRewardElementReachedPlank>(plank =>
        {
            plank.canvasGroup = layout.Plank;
            plank.playIcon = layout.PlayIcon;
            plank.icon = BlendImage.AddTo(layout.PlankBack);
            plank.icon.secondSprite = EventSprites.Of(SeasonCellLayout.WaitingPlank);
            plank.materialBlendAnimation = TweenPresets.Factor(MarkSeconds);
            plank.plankGraphicColorAnimation = TweenPresets.Tint(MarkSeconds, Color.White, TextStyles.ButtonOff.Top);
        });
}

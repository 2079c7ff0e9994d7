/*
 * Builds complete reward cells in code. MakeOnTrack serves the free and pass tracks and MakeGrand
 * the main reward and the bonus; both end in AddCell, which creates the body and fills the fields
 * that UiSeasonEventRewardElement works with. The order inside AddCell matters, because the body
 * takes its size from the back image. Twinkles are added only after AddCell has returned, since
 * their area is measured from that body. The cells start with their state icons transparent and
 * show one when they are first given a state.
 */
using Art.Controls;
using Art.Events;
using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>
/// The templates of the season's four kinds of reward cell. One of three icons shows a cell's state: a lock, the claim plank, or a
/// check.
/// </summary>
static class SeasonCellTemplate
{
    /// <summary>
    /// Shared by the icon fades, the icon pops and the plank's blend and tint, so that a change of
    /// state moves them together.
    /// </summary>
    const float BlendSeconds = .18f;

    /// <summary>Particles a second.</summary>
    const float FaintRate = .25f, SpecialRate = 1.5f;

    /// <summary>
    /// The free cell gets no twinkles, so its idle effect fields stay null; the cell never touches
    /// them in the Simple category.
    /// </summary>
    public static SceneObject MakeSimple() => MakeOnTrack<UiSeasonEventRewardSimpleElement>("cell-free").SceneObject;

    public static SceneObject MakePass()
    {
        var cell = MakeOnTrack<UiSeasonEventRewardPassElement>("cell-pass");
        AddBackTwinkles(cell);
        return cell.SceneObject;
    }

    public static SceneObject MakeMain()
    {
        var cell = MakeGrand<UiSeasonEventRewardMainElement>("GRAND PRIZE");
        // This twinkle comes on top of the three that MakeGrand has already added. The field
        // belongs to the main cell's own type, so the shared code cannot set it.
        cell.idleEffects = [AddTwinkle(cell, SpecialRate)];
        return cell.SceneObject;
    }

    public static SceneObject MakeBonus() => MakeGrand<UiSeasonEventRewardBonusElement>("BONUS").SceneObject;

    static T MakeOnTrack<T>(string sprite) where T : UiSeasonEventRewardElement, new()
    {
        const float IconSize = 96;
        // The root has the size of a slot on the track, while the body inside it takes the size of
        // its sprite, so new art does not move the grid.
        return AddCell<T>(Kit.Group(null, "Cell", SeasonTemplate.ColumnWidth, SeasonTemplate.RowHeight), sprite, "cell-spent", IconSize);
    }

    /// <summary>The large cell of the main reward or the bonus, with its title on a ribbon.</summary>
    static T MakeGrand<T>(string title) where T : UiSeasonEventRewardElement, new()
    {
        const float Y = 140, IconSize = 180, BeamWidth = 540, BeamY = -106, LadderHeight = 36, LadderY = -124;
        const float FrameSide = 24, FrameTop = 16, FrameBottom = 25, RaysSize = 560, RibbonX = 84, RibbonY = -8;
        // The root gets no size of its own. The ladder, the beam and the body are all placed from
        // its centre.
        var root = Kit.Group(null, title).At(Anchors.Bottom, 0, Y);
        // The ladder and the beam are made before the body, so they come first among the root's
        // children. They hang on the root, which keeps them out of the part that tutorial mode
        // raises.
        Booth.Painted(root, "Ladder", SeasonPanels.Ladder, LevelBadgeTemplate.LadderWidth, LadderHeight).At(Anchors.Center, 0, LadderY);
        Booth.Painted(root, "Beam", SeasonPanels.Beam, BeamWidth, LevelBadgeTemplate.BeamHeight).At(Anchors.Center, 0, BeamY);
        var cell = AddCell<T>(root, "cell-grand", "cell-grand-spent", IconSize);
        // The window clips the rays to the inside of the frame. On a back image of 300 by 200 it
        // would be 300 - 2 * 24 = 252 wide and 200 - 16 - 25 = 159 high.
        var mask = Kit.Group(cell.backImage.Transform, "Window").Fill(FrameSide, FrameTop, FrameSide, FrameBottom);
        mask.AddComponent<RectMask>();
        Kit.Rays(mask, RaysSize);
        // The ribbon goes on the body and not in the window, so the mask does not cut it and it
        // rises with the cell in the tutorial.
        Kit.Ribbon(cell.overlayTutorialObject.Transform, title).Rect.At(Anchors.TopLeft, RibbonX, RibbonY);
        AddBackTwinkles(cell);
        return cell;
    }

    /// <summary>
    /// Fills the cell in an order that later steps rely on: the body first, then the back image
    /// that gives it a size, then everything placed on it.
    /// </summary>
    static T AddCell<T>(RectTransform root, string sprite, string claimedSprite, float iconSize)
        where T : UiSeasonEventRewardElement, new() => root.AddComponent<T>(cell =>
    {
        const float BodyY = 12, GlowInset = 4;
        var body = Kit.Group(root, "Body").At(Anchors.Center, 0, BodyY);
        cell.overlayTutorialObject = body.SceneObject;
        // Made before the back image so that it precedes it among the children. The body has no
        // size yet, hence the zeros; Fill stretches the glow once the size is known.
        var glow = Booth.Painted(body, "Glow", BlockCard.PaintGlow, 0, 0);
        cell.backImage = EventSprites.Add(body, sprite, "Back");
        cell.backActive = EventSprites.Of(sprite);
        cell.backClaimed = EventSprites.Of(claimedSprite);
        // The sprite decides the size of the whole cell body. AddTwinkle reads it later, so it
        // must be set before the cell is returned.
        body.SizeDelta = cell.backImage.Rect.Size;
        glow.Fill(GlowInset);
        AddPrize(cell, body, iconSize);
        AddStateIcons(cell, body);
        AddButtons(cell, body);
        cell.unlockEffect = Sparkles.Burst(body, count: 18, speed: 4).AboveControls();
        // One burst serves both moments, so a claim replays the particles of the unlock.
        cell.claimEffect = cell.unlockEffect;
        cell.claimSound = new() { soundKey = "CoinsCollected" };
        // The cell drives this animator by name, with the triggers CanClaim, Idle and Lock and the
        // flag AnimationLock, so a rename has to be made on both sides.
        cell.animator = root.SceneObject.AddEventAnimator("SeasonCell");
    });

    static void AddPrize(UiSeasonEventRewardElement cell, RectTransform body, float iconSize)
    {
        // The icon's slot is larger than a currency's icon, because the cell scales a skin's icon down.
        const float IconSlack = 36, IconY = 9;
        // As shares of the icon's size.
        const float FontShare = .38f, Width = 1.1f, X = .3f, Y = -.19f;
        // A track cell gets a slot of 96 + 36 = 132 and a large cell one of 180 + 36 = 216.
        cell.icon = EventSprites.Slot(body, iconSize + IconSlack);
        cell.icon.Frame().At(Anchors.Center, 0, IconY);
        // The text is empty until RefreshVisual writes an amount. Its font follows the icon: 96 *
        // .38 = 36.48 on the track and 180 * .38 = 68.4 on a large cell.
        cell.textInfo = Kit.Text(body, "", TextStyles.Heading.At(iconSize * FontShare), iconSize * Width);
        cell.textInfo.Align = Align.Right;
        // Lower right of the centre, again as a share of the icon: (28.8, -18.24) on the track and
        // (54, -34.2) on a large cell.
        cell.textInfo.Rect.At(Anchors.Center, iconSize * X, iconSize * Y);
        cell.textOutlineColorActive = TextStyles.Heading.OutlineColor;
        cell.textOutlineColorClaimed = TextStyles.ButtonOff.OutlineColor;
        // Sprites for prizes that carry no icon of their own. GetRewardIconSprite chooses a pair
        // by reward type, and its spent half once the reward is claimed.
        cell.powerMeterActive = EventSprites.Of("prize-striker");
        cell.powerMeterClaimed = EventSprites.Spent("prize-striker");
        cell.spinRouletteWeaponSkinActive = EventSprites.Of("prize-wheel-weapon");
        cell.spinRouletteWeaponSkinClaimed = EventSprites.Spent("prize-wheel-weapon");
        cell.spinSpinRouletteGemsActive = EventSprites.Of("prize-wheel-gems");
        cell.spinSpinRouletteGemsClaimed = EventSprites.Spent("prize-wheel-gems");
        cell.spinRouletteCharacterSkinActive = EventSprites.Of("prize-wheel-hero");
        cell.spinRouletteCharacterSkinClaimed = EventSprites.Spent("prize-wheel-hero");
    }

    static void AddStateIcons(UiSeasonEventRewardElement cell, RectTransform body)
    {
        const float LockSize = 62, LockX = -14, LockY = -12, CheckSize = 72, CheckX = -20, CheckY = -16, PlankY = 2;
        const float StartScale = .3f, PeakScale = 1.25f;
        cell.lockIconCanvasGroup = AddGroup("Lock", Anchors.TopRight, LockX, LockY);
        EventSprites.Slot(cell.lockIconCanvasGroup.Transform, LockSize, "padlock").Rect.SizeDelta = new(LockSize);
        cell.claimedIconCanvasGroup = AddGroup("Check", Anchors.TopRight, CheckX, CheckY);
        Kit.Icon(cell.claimedIconCanvasGroup.Transform, "check", CheckSize).Color = Tone.Go.Light;
        cell.reachedPlank = AddPlank(AddGroup("Plank", Anchors.Bottom, 0, PlankY));
        cell.iconHideAlphaAnimation = TweenPresets.Factor(BlendSeconds);
        cell.iconShowAlphaAnimation = TweenPresets.Factor(BlendSeconds);
        cell.iconShowScaleAnimationIn = TweenPresets.Scale(BlendSeconds, StartScale, PeakScale);
        // Authored from 1 to the peak but played reversed, so the icon shrinks from 1.25 to 1.
        // With the growth before it, a pop lasts .36 seconds.
        cell.iconShowScaleAnimationOut = TweenPresets.Scale(BlendSeconds, 1, PeakScale);

        // Every state icon starts transparent. ShowStateIcon relies on alpha: it skips the fade of
        // an icon at 0, and pops the plank up only from 0.
        CanvasGroup AddGroup(string name, Vector2 anchor, float x, float y) =>
            Kit.Group(body, name).At(anchor, x, y).AddComponent<CanvasGroup>(group => group.Alpha = 0);
    }

    /// <summary>
    /// The group that carries the plank component is also the one the cell fades as a state icon,
    /// so they must stay the same object.
    /// </summary>
    static UiSeasonEventRewardElementReachedPlank AddPlank(CanvasGroup root) =>
        root.AddComponent<UiSeasonEventRewardElementReachedPlank>(plank =>
        {
            const float TextWidth = 104, Y = 3, PlaySize = 32, PlayX = -52;
            plank.canvasGroup = root;
            plank.icon = BlendImage.AddTo(EventSprites.Add(root.Transform, "plank-ready"));
            plank.icon.secondSprite = EventSprites.Of("plank-waiting");
            plank.playIcon = Kit.Icon(root.Transform, "play", PlaySize);
            plank.playIcon.Rect.At(Anchors.Center, PlayX, Y);
            // No claim plays a video.
            plank.playIcon.SceneObject.SetActive(false);
            Kit.Text(root.Transform, "CLAIM", TextStyles.Button.At(FontSizes.Medium), TextWidth).Rect.At(Anchors.Center, 0, Y);
            plank.materialBlendAnimation = TweenPresets.Factor(BlendSeconds);
            plank.plankGraphicColorAnimation = TweenPresets.Tint(BlendSeconds, Color.White, TextStyles.ButtonOff.Top);
        });

    static void AddButtons(UiSeasonEventRewardElement cell, RectTransform body)
    {
        // The claim button reaches below the frame, to include the plank.
        const float PlankOverhang = 26, HandX = 64, HandY = 10, TipY = -20;
        cell.receiveRewardButton = LayoutParts.InvisibleButton(body, "Claim");
        cell.receiveRewardButton.Rect.Fill(0, 0, 0, -PlankOverhang);
        UiItemTemplate.AddSound(cell.receiveRewardButton, UiSoundSettings.DefaultButton);
        // The cell activates this button only for NotReached, when the claim button is not
        // interactable, so a press is answered by one of the two.
        cell.notReachedRewardButton = LayoutParts.InvisibleButton(body, "Not Reached");
        UiItemTemplate.AddSound(cell.notReachedRewardButton, "RefusedButton");
        cell.tutorialRoot = LayoutParts.TutorialHand(body).At(Anchors.Bottom, HandX, HandY).SceneObject;
        // Hidden until TurnOnTutorialMode shows it.
        cell.tutorialRoot.SetActive(false);
        // The cell plays this tip when a reward is reached but cannot be claimed yet.
        cell.announcer =
            AnnouncerTemplate.AddTooltip(Kit.Group(body, "Tip").At(Anchors.Center, 0, TipY), "Claim the rewards below first!");
    }

    /// <summary>
    /// Not for the free cell. The rates are 3, .25 and 1.5 particles a second; the cell starts and
    /// stops each effect itself.
    /// </summary>
    static void AddBackTwinkles(UiSeasonEventRewardElement cell)
    {
        cell.backIdleReadyEffect = AddTwinkle(cell, 2 * SpecialRate);
        cell.backIdleNotReachedEffect = AddTwinkle(cell, FaintRate);
        cell.rewardIdleEffect = AddTwinkle(cell, SpecialRate);
    }

    /// <summary>Looping sparkles over the cell, stopped.</summary>
    static Particles AddTwinkle(UiSeasonEventRewardElement cell, float rate)
    {
        const float Inset = 20;
        // The body is made by Kit.Group, so its transform is a RectTransform and the cast holds.
        var body = (RectTransform)cell.overlayTutorialObject.Transform;
        // Keeps the sparkles 20 from each edge: a body of 200 by 160 gives an area of 160 by 120.
        // The body must have its size by now, as a width of 0 would give -40.
        return Sparkles.Twinkle(body, body.Width - 2 * Inset, body.Height - 2 * Inset, rate).AboveControls();
    }
}

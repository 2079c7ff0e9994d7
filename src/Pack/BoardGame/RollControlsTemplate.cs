/*
 * Builds the bottom controls and hands each one to the screen by filling its fields, so AddTo has
 * to run before the screen's Initialize uses them. The roll button and the auto-roll switch share
 * a group, and the offers are added to the same root after it. The template only builds: which set
 * is visible, what the labels say and what a click does are decided by the screen and by
 * MonopolyRvButtonWithTimer.
 */
using Art;
using Art.Controls;
using Art.Events;
using Engine;
using Engine.Animation;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The controls below the board: the roll button with its switch and, in the same place, the offers of more rolls.</summary>
static class RollControlsTemplate
{
    public static void AddTo(UiMonopolyScreen screen)
    {
        const float Height = 140, Y = 92, SwitchX = -86;
        var root = Kit.Group(screen.Transform, "Controls", Canvas.Width, Height).At(Anchors.Bottom, 0, Y);
        var rolling = Kit.Filling(root, "Rolling");
        AddRollButton(screen, rolling);
        screen.autoRollSwitcher = AutoRollTemplate.Add(rolling);
        screen.autoRollSwitcher.button.Rect.At(Anchors.Right, SwitchX, 0);
        AddOffers(screen, root);
        // Sits on the root above both sets, so that one trigger from the screen can animate the
        // roll button and the offers together.
        screen.screenAnimator = root.SceneObject.AddEventAnimator("RollControls");
    }

    static void AddRollButton(UiMonopolyScreen screen, RectTransform parent)
    {
        const float Width = 380, Height = 132, Lip = 13, TextLeft = 136, TextRight = 24, IconSize = 92, IconX = 74, IconY = 6;
        const float CountWidth = 70, CountX = 104, CountY = -28, HandX = -52, HandY = 50;
        var roll = Kit.MainButton(parent, "ROLL", Width, Height);
        roll.GetComponent<BlockFace>()!.Lip = Lip;
        roll.Caption().Style = TextStyles.Title.In(Color.White, Palette.Cream);
        // The left inset is much wider than the right one, 136 against 24, to leave room for the
        // die icon and the count.
        roll.Caption().Rect.Fill(TextLeft, 0, TextRight, 0);
        Kit.Icon(roll.Face(), CurrencyBarLayout.Dice, IconSize).Rect.At(Anchors.Left, IconX, IconY);
        screen.rollButton = roll;
        // Created empty; the screen's RefreshRollLabel writes the number of rolls.
        screen.rollCurrencyAmountText = Kit.Text(roll.Face(), "", TextStyles.Heading.At(FontSizes.XLarge).In(Palette.Gold), CountWidth);
        screen.rollCurrencyAmountText.Rect.At(Anchors.Left, CountX, CountY);
        screen.rollButtonRootEffect = Sparkles.Burst(roll.Transform, count: 18, speed: 6).AboveControls();
        // The hand is a child of the roll button, so it disappears with the button whatever its
        // own active flag says.
        screen.tutorialAnimator = LayoutParts.TutorialHand(roll.Transform).At(Anchors.BottomRight, HandX, HandY).GetComponent<Animator>()!;
    }

    static void AddOffers(UiMonopolyScreen screen, RectTransform parent)
    {
        var offers = new OfferLayout(parent, CurrencyBarLayout.Dice, amountPrefix: "+");
        screen.purchaseRollCurrencyButton = offers.Purchase;
        screen.rollCurrencyForPurchaseAmountText = offers.PurchaseGoods.Amount;
        screen.PurchasePriceText = offers.Price;
        // The component sits on the video card, which is also its adsRollButtonRoot, so
        // ToggleVisibility switches the component's own object. The ready and cooldown roots are
        // separate objects that it swaps by itself.
        screen.rvButtonWithTimer = offers.VideoCard.AddComponent<MonopolyRvButtonWithTimer>(video =>
        {
            video.rollCurrencyRvButton = offers.Video;
            video.rollCurrencyForRwAmountText = offers.VideoGoods.Amount;
            video.rollCurrencyForRwAfterCooldownAmountText = offers.CooldownGoods.Amount;
            video.timeToNextRwText = offers.CooldownTime;
            video.adsRollButtonRoot = offers.VideoCard.SceneObject;
            video.adsRollAvailableRoot = offers.Ready.SceneObject;
            video.adsRollCooldownRoot = offers.Cooldown.SceneObject;
        });
    }
}

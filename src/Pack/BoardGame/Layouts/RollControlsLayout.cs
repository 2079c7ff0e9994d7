/*
 * Builds the controls below the board as one group with two parts in the same place: a "Rolling"
 * child with the roll button and the auto-roll switch, and the offers. AddRollButton makes the
 * button with its dice icon, and the constructor then adds the count, the burst and the hand to
 * it. The animator sits on the root, above both parts.
 */
using Art;
using Art.Controls;
using Art.Events;
using Engine;
using Engine.Animation;
using Engine.Interface;
using Engine.Rendering;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The controls below the board: the roll button with its switch and, in the same place, the offers of more rolls.</summary>
public sealed class RollControlsLayout
{
    const float Height = 140, CountWidth = 70, CountX = 104, CountY = -28, HandX = -52, HandY = 50, SwitchX = -86;

    public RollControlsLayout(Transform parent)
    {
        Root = Kit.Group(parent, "Controls", Canvas.Width, Height);
        // The button and the switch share this parent, so they can be shown or hidden as one,
        // apart from the offers.
        var rolling = Kit.Filling(Root, "Rolling");
        Roll = AddRollButton(rolling);
        RollCount = Kit.Text(Roll.Face(), "", TextStyles.Heading.At(FontSizes.XLarge).In(Palette.Gold), CountWidth);
        // Centred at 104 and 70 wide, the count spans 69 to 139 and overlaps the lower right of
        // the dice icon.
        RollCount.Rect.At(Anchors.Left, CountX, CountY);
        RollBurst = Sparkles.Burst(Roll.Transform, count: 18, speed: 6).AboveControls();
        Hand = LayoutParts.TutorialHand(Roll.Transform).At(Anchors.BottomRight, HandX, HandY);
        AutoRoll = AutoRollLayout.Add(rolling);
        AutoRoll.button.Rect.At(Anchors.Right, SwitchX, 0);
        Offers = new(Root, CurrencyBarLayout.Dice, amountPrefix: "+");
        Animator = Root.SceneObject.AddEventAnimator("RollControls");
    }

    public RectTransform Root { get; }

    /// <summary>Triggers: "ChangeRollButtonsToFree" and "ChangeRollButtonsFromFree". Before either, every active child shows.</summary>
    public Animator Animator { get; }

    public Button Roll { get; }
    public Label RollCount { get; }
    public Particles RollBurst { get; }
    public RectTransform Hand { get; }
    public MonopolyAutoRollSwitcher AutoRoll { get; }
    public OfferLayout Offers { get; }

    static Button AddRollButton(Transform parent)
    {
        const float Width = 380, ButtonHeight = 132, Lip = 13, TextLeft = 136, TextRight = 24;
        const float IconSize = 92, IconX = 74, IconY = 6;
        var roll = Kit.MainButton(parent, "ROLL", Width, ButtonHeight);
        roll.GetComponent<BlockFace>()!.Lip = Lip;
        roll.Caption().Style = TextStyles.Title.In(Color.White, Palette.Cream);
        // The left inset clears the icon, which ends at 74 + 92 / 2 = 120; the caption keeps 380 -
        // 136 - 24 = 220 units.
        roll.Caption().Rect.Fill(TextLeft, 0, TextRight, 0);
        Kit.Icon(roll.Face(), CurrencyBarLayout.Dice, IconSize).Rect.At(Anchors.Left, IconX, IconY);
        return roll;
    }
}

/*
 * Builds the footer row that offers a complete room's income, with the collect button on the left
 * and the gems per hour on the right. The constructor makes the controls once and leaves the
 * amounts empty for the code that drives the row. The two states lie in the same place on the
 * button's face, so showing one means hiding the other's root object.
 */
using Art.Controls;
using Art.Events;
using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel.Builder;

/// <summary>The button that collects a complete room's income, beside a tag with the income per hour.</summary>
public sealed class IncomeLayout
{
    const float Height = 116, ButtonWidth = 440, Gap = 24, TagWidth = 140, TagHeight = 100, GemSize = 88, GemX = 66;

    internal IncomeLayout(Transform parent)
    {
        Root = Kit.Group(parent, "Income", ButtonWidth + Gap + TagWidth, Height);
        // The row keeps the button centred while the tag is hidden.
        Root.AddRowLayout(Gap, Anchors.Center);
        // The button's own caption stays empty, because each state below brings one of its own.
        Collect = Kit.MainButton(Root, "", ButtonWidth, Height);
        Collect.Rect.At(Anchors.Left, ButtonWidth / 2, 0).Name = "Collect";
        // The gem belongs to the face and not to a state, so it stays when the states change. It
        // reaches from 22 to 110, and the states begin at 122.
        Gem = Kit.Icon(Collect.Face(), CurrencyBarLayout.Gems, GemSize).Rect.At(Anchors.Left, GemX, 0);
        Available = AddState("COLLECT", TextStyles.Button);
        Unavailable = AddState("FILLING UP", TextStyles.ButtonOff);
        Unavailable.rootObject.SetActive(false);

        var tag = Booth.Painted(Root, "Per Hour", Surfaces.Sheet, TagWidth, TagHeight).At(Anchors.Right, -TagWidth / 2, 0);
        PerHourRoot = tag.SceneObject;
        PerHour = AddPerHour(tag);
    }

    public RectTransform Root { get; }
    public Button Collect { get; }

    /// <summary>Where the collected income starts its flight.</summary>
    public RectTransform Gem { get; }

    public RewardButtonInfo Available { get; }
    public RewardButtonInfo Unavailable { get; }

    public SceneObject PerHourRoot { get; }
    public Label PerHour { get; }

    static Label AddPerHour(RectTransform tag)
    {
        // Amount and icon meet at x = 2: the amount covers -54 to 2, and the icon 2 to 46.
        const float RowY = 19, IconSize = 44, IconX = 24, AmountWidth = 56, AmountX = -26, UnitWidth = 120, UnitY = -20;
        Kit.Icon(tag, CurrencyBarLayout.Gems, IconSize).Rect.At(Anchors.Center, IconX, RowY);
        var amount = Kit.Text(tag, "", TextStyles.Label.At(FontSizes.XXLarge), AmountWidth);
        amount.Rect.At(Anchors.Center, AmountX, RowY);
        Kit.Text(tag, "per hour", TextStyles.Label.At(FontSizes.Small), UnitWidth).Rect.At(Anchors.Center, 0, UnitY);
        return amount;
    }

    RewardButtonInfo AddState(string caption, TextStyle style)
    {
        // On a face 440 wide these margins leave 288, enough for the caption's 280 and the bar's
        // 270.
        const float Left = 122, Right = 30, CaptionWidth = 280, CaptionY = 21;
        const float BarWidth = 270, BarHeight = 28, BarY = -26, AmountWidth = 200;
        var root = Kit.Group(Collect.Face(), caption).Fill(Left, 0, Right, 0);
        Kit.Text(root, caption, style.At(FontSizes.XXLarge), CaptionWidth).Rect.At(Anchors.Center, 0, CaptionY);
        var fill = BarFill.Make(root, BarWidth, BarHeight, Tone.Gold);
        fill.Groove.At(Anchors.Center, 0, BarY);
        var amount = Kit.Text(fill.Groove, "", TextStyles.Count.At(FontSizes.Small), AmountWidth);
        return new() { rootObject = root.SceneObject, progressBarImage = fill, rewardAmountText = amount };
    }
}

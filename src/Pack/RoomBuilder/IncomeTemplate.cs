/*
 * Builds the income button and its tag, and hands their parts to a BuilderRewardProposal, which
 * drives them from then on. The button has two looks stacked on one face, each with its own
 * caption, bar and amount, and the widget shows one of them depending on whether a whole unit can
 * be collected. The gem icon belongs to the face and not to a look, so it stays visible when the
 * looks change.
 */
using Art.Controls;
using Art.Events;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel.Builder;

/// <summary>The button that collects a complete room's income, beside a tag with the income per hour.</summary>
static class IncomeTemplate
{
    const float Height = 116, ButtonWidth = 440, Gap = 24, TagWidth = 140;

    public static BuilderRewardProposal Add(RectTransform parent)
    {
        // The width covers both parts and the gap: 440 + 24 + 140 = 604.
        var root = Kit.Group(parent, "Income", ButtonWidth + Gap + TagWidth, Height);
        // The row keeps the button centred while the tag is hidden.
        root.AddRowLayout(Gap, Anchors.Center);
        return root.AddComponent<BuilderRewardProposal>(income =>
        {
            // Long enough to see the gems arrive before the pager moves on.
            const float EmptyingSeconds = .9f, GemSize = 88, GemX = 66;
            income.rootObject = root.SceneObject;
            // Has no caption of its own, because each look brings one.
            income.claimButton = Kit.MainButton(root, "", ButtonWidth, Height);
            income.claimButton.Rect.At(Anchors.Left, ButtonWidth / 2, 0).Name = "Collect";
            var face = income.claimButton.Face();
            income.currencyRewardRoot = Kit.Icon(face, CurrencyBarLayout.Gems, GemSize).Rect.At(Anchors.Left, GemX, 0);
            income.availableRewardButtonInfo = AddState(face, "COLLECT", TextStyles.Button);
            income.unavailableRewardButtonInfo = AddState(face, "FILLING UP", TextStyles.ButtonOff);
            // Both looks fill the same area, so one starts hidden to keep them from overlapping.
            income.unavailableRewardButtonInfo.rootObject.SetActive(false);
            income.progressBarAnimation.duration = EmptyingSeconds;
            AddPerHour(income, root);
        });
    }

    static RewardButtonInfo AddState(RectTransform face, string caption, TextStyle style)
    {
        // Left keeps the look clear of the gem, which is centred at 66 and 88 wide, and so ends at
        // 110.
        const float Left = 122, Right = 30, CaptionWidth = 280, CaptionY = 21;
        const float BarWidth = 270, BarHeight = 28, BarY = -26, AmountWidth = 200;
        // The caption also serves as the group's name.
        var root = Kit.Group(face, caption).Fill(Left, 0, Right, 0);
        Kit.Text(root, caption, style.At(FontSizes.XXLarge), CaptionWidth).Rect.At(Anchors.Center, 0, CaptionY);
        var fill = BarFill.Make(root, BarWidth, BarHeight, Tone.Gold);
        fill.Groove.At(Anchors.Center, 0, BarY);
        // Sits in the groove, so it moves with the bar; the widget writes it as collected over
        // total, such as 3/12.
        var amount = Kit.Text(fill.Groove, "", TextStyles.Count.At(FontSizes.Small), AmountWidth);
        return new() { rootObject = root.SceneObject, progressBarImage = fill, rewardAmountText = amount };
    }

    static void AddPerHour(BuilderRewardProposal income, RectTransform root)
    {
        const float TagHeight = 100, RowY = 19, IconSize = 44, IconX = 24, AmountWidth = 56, AmountX = -26, UnitWidth = 120, UnitY = -20;
        var tag = Booth.Painted(root, "Per Hour", Surfaces.Sheet, TagWidth, TagHeight).At(Anchors.Right, -TagWidth / 2, 0);
        // The widget hides the whole tag when the hourly rate is 0. The rate is a whole-number
        // division: 12 over 4 hours shows 3, but 3 over 4 hours gives 0.
        income.perHourRewardCountTextObject = tag.SceneObject;
        Kit.Icon(tag, CurrencyBarLayout.Gems, IconSize).Rect.At(Anchors.Center, IconX, RowY);
        income.perHourRewardCountText = Kit.Text(tag, "", TextStyles.Label.At(FontSizes.XXLarge), AmountWidth);
        income.perHourRewardCountText.Rect.At(Anchors.Center, AmountX, RowY);
        Kit.Text(tag, "per hour", TextStyles.Label.At(FontSizes.Small), UnitWidth).Rect.At(Anchors.Center, 0, UnitY);
    }
}

/*
 * Builds the laps part of the screen under a given area and stores its pieces in the screen's
 * fields and in a MonopolyLapsBar component. AddTo makes the group and the bar, and AddSign adds
 * the sign, its pulse and the count label from within the component's setup callback. The rewards
 * hang on the bar's groove, so the bar has to exist before them.
 */
using Art.Controls;
using Art.Events;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The finished laps: their count on a sign, and a progress bar with the lap rewards above its quarters.</summary>
static class LapBarTemplate
{
    const float SignWidth = 136;

    public static void AddTo(UiMonopolyScreen screen, RectTransform area)
    {
        const float Width = 680, Height = 120, Y = -140, BarWidth = 500, BarHeight = 28, BarOverlap = 6, BarY = -36;
        var root = Kit.Group(area, "Laps", Width, Height).At(Anchors.Top, 0, Y);
        var fill = BarFill.Make(root, BarWidth, BarHeight, Tone.Go);
        // Positions are those of centres: 136 - 6 + 500 / 2 = 380, so the bar runs from 130 to 630
        // in a group 680 wide, and its left end lies under the sign.
        fill.Groove.At(Anchors.Left, SignWidth - BarOverlap + BarWidth / 2, BarY);
        screen.monopolyLapsBar = root.AddComponent<MonopolyLapsBar>(bar =>
        {
            AddSign(bar, root);
            bar.barFillImage = fill;
            bar.lapsFillDuration = .5f;
        });
        // The array keeps the order of the shares: entry 0 stands at a quarter of the bar and
        // entry 3 at its end.
        screen.lapsRewards = Array.ConvertAll([.25f, .5f, .75f, 1], share => BoardRewardTemplate.AddLapReward(fill.Groove, share));
    }

    static void AddSign(MonopolyLapsBar bar, RectTransform root)
    {
        const float Height = 92, Radius = 22, Margin = 4, Y = -14, TextSide = 12, TextTop = 2, TextBottom = 11;
        const float LineHeight = 1.05f, PulseScale = 1.15f, PulseSeconds = .16f;
        var sign = Booth.Painted(root, "Sign", static paint => Bevel.Draw(paint, paint.Area, Radius, Tone.Teal), SignWidth, Height);
        bar.scaleLapsNumberRoot = sign.At(Anchors.Left, SignWidth / 2 + Margin, Y);
        bar.laspScaleAnimation = TweenPresets.Scale(PulseSeconds, from: 1, PulseScale);
        // The label is narrow on purpose: the numbers wrap to a line below "LAPS".
        bar.lapsNumberText = Kit.Text(sign, "", TextStyles.Count with { LineHeight = LineHeight });
        bar.lapsNumberText.Rect.Fill(TextSide, TextTop, TextSide, TextBottom);
        bar.lapsNumberText.Wraps = true;
    }
}

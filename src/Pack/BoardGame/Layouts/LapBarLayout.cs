using Art.Controls;
using Art.Events;
using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The finished laps: their count on a sign, and a progress bar with the lap rewards above it.</summary>
public sealed class LapBarLayout
{
    const float Width = 680, Height = 120;
    const float SignWidth = 136, SignHeight = 92, SignRadius = 22, SignMargin = 4, SignY = -14;
    const float BarWidth = 500, BarHeight = 28, BarOverlap = 6, BarY = -36;
    const float LineHeight = 1.05f, TextSide = 12, TextTop = 2, TextBottom = 11;

    /// <param name="parent">The parent transform.</param>
    /// <param name="shares">The positions of the rewards on the bar, from 0 to 1.</param>
    public LapBarLayout(Transform parent, IEnumerable<float> shares)
    {
        Root = Kit.Group(parent, "Laps", Width, Height);
        Fill = BarFill.Make(Root, BarWidth, BarHeight, Tone.Go);
        Fill.Groove.At(Anchors.Left, SignWidth - BarOverlap + BarWidth / 2, BarY);
        Sign = Booth.Painted(Root, "Sign", static paint => Bevel.Draw(paint, paint.Area, SignRadius, Tone.Teal), SignWidth, SignHeight);
        Sign.At(Anchors.Left, SignWidth / 2 + SignMargin, SignY);
        // The label is narrow on purpose: the numbers wrap to a line below "LAPS".
        Count = Kit.Text(Sign, "", TextStyles.Count with { LineHeight = LineHeight });
        Count.Rect.Fill(TextSide, TextTop, TextSide, TextBottom);
        Count.Wraps = true;
        Rewards = [.. shares.Select(share => new LapRewardLayout(Fill.Groove, share))];
    }

    public RectTransform Root { get; }
    public BarFill Fill { get; }

    /// <summary>Pulses when a lap is finished.</summary>
    public RectTransform Sign { get; }
    public Label Count { get; }
    public IReadOnlyList<LapRewardLayout> Rewards { get; }
}

using Engine;

namespace Modules.UiKit;

/// <summary>The settings asset of a wheel: its colours, how it turns, and the draw of the winning slot.</summary>
public sealed class RouletteData : SettingsAsset
{
    const float FullTurn = 360;

    public Color[] alternationSegmentColors = [];

    /// <summary>Degrees of one segment.</summary>
    public float anglesLimitForSegment;
    public int additionalRoundsForSpin;

    /// <summary>Seconds of a spin.</summary>
    public float rotateDuration;
    public Curve spinCurve = Curve.Linear;

    /// <summary>Draws a slot by weight. The first slot has one chance more than its weight says.</summary>
    /// <exception cref="NotImplementedException">The list is empty.</exception>
    public RouletteRewardContainer GetRandomSpinReward(IReadOnlyList<RouletteRewardContainer> containers)
    {
        int drawn = GameRandom.Range(0, containers.Sum(static slot => slot.weight) + 1);
        int runningSum = 0;
        foreach (var slot in containers)
        {
            runningSum += slot.weight;
            if (runningSum >= drawn) return slot;
        }
        throw new NotImplementedException($"Randomized reward is NULL in {Name}");
    }

    /// <summary>The absolute angle, in degrees, at which a spin ends with the middle of that segment at the pointer.</summary>
    public float AngleForSegment(int index) => anglesLimitForSegment * (index + .5f) + additionalRoundsForSpin * FullTurn;

    public Color FindSegmentColor(int index) =>
        alternationSegmentColors.Length == 0 ? Color.White : alternationSegmentColors[index % alternationSegmentColors.Length];

    /// <summary>Refreshes the segments of a wheel and gives each its colour.</summary>
    public void RefreshSegments(IEnumerable<RouletteElement> segments)
    {
        foreach (var (index, segment) in segments.Index())
        {
            segment.RefreshVisual();
            segment.SetBackColor(FindSegmentColor(index));
        }
    }
}

using Engine;
using Engine.Interface;

namespace Gameplay;

/// <summary>A streak that slides up and down over the screen.</summary>
public sealed class RewindEffectLane : Component
{
    float target;

    public RewindEffect.LaneValues Values { get; set; } = new();

    protected override void OnEnabled()
    {
        Transform.Position = Transform.Position with { Y = GameRandom.Range(Values.minYPosition, Values.maxYPosition) };
        ChooseTarget();
        ((RectTransform)Transform).Height = Values.height;
    }

    protected override void OnFrame()
    {
        var place = Transform.Position;
        float way = target - place.Y, step = Values.relativeSpeed * Time.UnscaledDelta;
        Transform.Position = place with { Y = MathF.Abs(way) <= step ? target : place.Y + MathF.Sign(way) * step };
        if (MathF.Abs(way) <= step) ChooseTarget();
    }

    void ChooseTarget() => target = Values.useRandomDirection ? GameRandom.Range(Values.minYPosition, Values.maxYPosition)
        : Transform.Position.Y == Values.maxYPosition ? Values.minYPosition : Values.maxYPosition;
}

using Engine;
using Engine.Interface;

namespace Gameplay;

/// <summary>
/// A streak that slides up and down the screen, in unscaled time. <see cref="RewindEffect.LaneValues"/> explains its settings.
/// </summary>
public sealed class RewindEffectLane : Component
{
    [Authored] public float minYPosition, maxYPosition, relativeSpeed = 1, height = 20;
    [Authored] public bool useRandomDirection = true;

    float targetY;

    public void Apply(RewindEffect.LaneValues values)
    {
        minYPosition = values.minYPosition;
        maxYPosition = values.maxYPosition;
        relativeSpeed = values.relativeSpeed;
        height = values.height;
        useRandomDirection = values.useRandomDirection;
    }

    protected override void OnEnabled()
    {
        Transform.Position = Transform.Position with { Y = GameRandom.Range(minYPosition, maxYPosition) };
        StartMove(isAtTop: false);
    }

    protected override void OnFrame()
    {
        var position = Transform.Position;
        float remaining = targetY - position.Y, step = relativeSpeed * Time.UnscaledDelta;
        Transform.Position = position with { Y = position.Y + Math.Clamp(remaining, -step, step) };
        if (MathF.Abs(remaining) <= step) StartMove(isAtTop: targetY == maxYPosition);
    }

    void StartMove(bool isAtTop)
    {
        if (useRandomDirection) targetY = GameRandom.Range(minYPosition, maxYPosition);
        else targetY = isAtTop ? minYPosition : maxYPosition;
        ((RectTransform)Transform).Height = height;
    }
}

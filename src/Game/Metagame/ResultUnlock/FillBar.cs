using Art.Controls;
using Engine;
using Engine.Interface;

namespace Metagame;

/// <summary>Fills along with a picture, a little behind it.</summary>
public sealed class FillBar : Component
{
    const float Speed = 7;

    [Authored] public BarGraphic bar = null!;
    [Authored] public Image followed = null!;

    protected override void OnEnabled() => bar.NormalizedValue = followed.Fill;

    protected override void OnFrame()
    {
        float left = followed.Fill - bar.NormalizedValue;
        if (left != 0) bar.NormalizedValue = MathF.Abs(left) < .002f ? followed.Fill : bar.NormalizedValue + left * MathF.Min(Time.UnscaledDelta * Speed, 1);
    }
}

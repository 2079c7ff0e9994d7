/*
 * Starts level with the image when enabled, then closes part of the remaining gap in each frame,
 * in unscaled time.
 */
using Art.Controls;
using Engine;
using Engine.Interface;

namespace Metagame;

/// <summary>A bar that eases towards the fill of an image.</summary>
public sealed class FillBar : Component
{
    const float Speed = 7, SnapDistance = .002f;

    [Authored] public BarGraphic bar = null!;
    [Authored] public Image followed = null!;

    protected override void OnEnabled() => bar.NormalizedValue = followed.Fill;

    protected override void OnFrame()
    {
        // At 60 frames a second a step covers about 12% of the gap. That alone would hardly reach
        // the end, so the last .002 is jumped.
        float distance = MathF.Abs(followed.Fill - bar.NormalizedValue);
        if (distance == 0) return;
        bar.NormalizedValue = distance < SnapDistance
            ? followed.Fill
            : float.Lerp(bar.NormalizedValue, followed.Fill, MathF.Min(Time.UnscaledDelta * Speed, 1));
    }
}

using Art.Controls;
using Engine;
using Engine.Interface;

/// <summary>Fills along with a picture, a little behind it.</summary>
public sealed class FillBar : Component
{
    const float Speed = 7;

    [Authored] public ProgressBar bar = null!;
    [Authored] public Image followed = null!;

    protected override void OnEnabled() => bar.Share = followed.Fill;

    protected override void OnFrame()
    {
        float left = followed.Fill - bar.Share;
        if (left != 0) bar.Share = MathF.Abs(left) < .002f ? followed.Fill : bar.Share + left * MathF.Min(Time.UnscaledDelta * Speed, 1);
    }
}

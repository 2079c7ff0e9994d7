/*
 * Compares its own size with its content's on enabling and in each late frame, and applies the
 * smaller ratio as a uniform scale.
 */
using Engine;
using Engine.Interface;

namespace Art.Events;

/// <summary>Scales itself down until its content fits its own rectangle.</summary>
public sealed class ScaleToFit : Component
{
    [Authored] public RectTransform Content { get; set; } = null!;

    protected override void OnEnabled() => Fit();

    protected override void OnLateFrame() => Fit();

    void Fit()
    {
        var shares = ((RectTransform)Transform).Size / Vector2.Max(Content.Size, Vector2.One);
        // A 100 by 100 frame around 200 by 125 content gives .5 and .8, hence .5.
        var scale = new Vector3(Math.Clamp(MathF.Min(shares.X, shares.Y), .01f, 1));
        if (Transform.LocalScale != scale) Transform.LocalScale = scale;
    }
}

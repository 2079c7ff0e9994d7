using Engine;
using Engine.Interface;

namespace Art.Controls;

/// <summary>
/// A 720x1280 layout area centred in its parent, which is scaled down on a shorter screen. Windows are laid out on it; bars are
/// anchored to the canvas itself.
/// </summary>
public sealed class DesignFrame : Component
{
    public const float Height = 1280;

    protected override void OnEnabled() => Fit();

    protected override void OnLateFrame() => Fit();

    void Fit()
    {
        if (Transform.Parent is not RectTransform above) return;
        var scale = new Vector3(MathF.Min(1, above.Height / Height));
        if (Transform.LocalScale != scale) Transform.LocalScale = scale;
    }
}

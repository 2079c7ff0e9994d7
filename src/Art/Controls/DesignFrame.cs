using Engine;
using Engine.Interface;

namespace Art.Controls;

/// <summary>
/// A sheet of 720x1280 in the middle of its parent, which shrinks where the screen is lower. Windows are laid out on it;
/// bars hang from the canvas itself.
/// </summary>
public sealed class DesignFrame : Component
{
    public const float Height = 1280;

    public RectTransform Rect => (RectTransform)Transform;

    protected override void OnEnabled() => Fit();

    protected override void OnLateFrame() => Fit();

    void Fit()
    {
        if (Transform.Parent is not RectTransform above) return;
        var scale = new Vector3(MathF.Min(1, above.Height / Height));
        if (Transform.LocalScale != scale) Transform.LocalScale = scale;
    }
}

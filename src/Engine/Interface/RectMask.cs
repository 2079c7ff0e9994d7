namespace Engine.Interface;

/// <summary>A rectangular mask, which clips the rendering and hit testing of its descendants.</summary>
public sealed class RectMask : Component
{
    /// <summary>The corner radius, in canvas units.</summary>
    [Authored] public float Radius { get; set; }

    /// <summary>
    /// Whether the mask extends to the window's edges on the sides where it touches the screen's, so that the graphics in it can
    /// bleed too; see <see cref="Graphic.Bleeds"/>.
    /// </summary>
    [Authored] public bool Bleeds { get; set; }

    protected internal override void OnEnabled() => ((RectTransform)Transform).Mask = this;

    protected internal override void OnDisabled()
    {
        if (ReferenceEquals(((RectTransform)Transform).Mask, this)) ((RectTransform)Transform).Mask = null;
    }
}

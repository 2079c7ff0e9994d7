namespace Engine.Interface;

/// <summary>Shows what is below it only inside its rectangle, and lets touches find it only there.</summary>
public sealed class RectMask : Component
{
    /// <summary>Of the corners, in canvas units.</summary>
    [Authored] public float Radius { get; set; }

    protected internal override void OnEnabled() => ((RectTransform)Transform).Mask = this;

    protected internal override void OnDisabled()
    {
        if (ReferenceEquals(((RectTransform)Transform).Mask, this)) ((RectTransform)Transform).Mask = null;
    }
}

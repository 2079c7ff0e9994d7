using Engine;
using Engine.Interface;

/// <summary>Sets its own local scale to the size of a rectangle.</summary>
public sealed class CopyRectSizeToScale : Component
{
    [Authored] public RectTransform source = null!;
    [Authored] public bool autoCopyOnAwake;

    public void CopySize() => Transform.LocalScale = new(source.Size, 1);

    protected override void OnCreated()
    {
        if (autoCopyOnAwake) CopySize();
    }
}

using Engine;
using Engine.Interface;

/// <summary>Makes something of size 1 as large as a rectangle.</summary>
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

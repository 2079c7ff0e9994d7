using Engine;
using Engine.Interface;

/// <summary>Keeps a rectangle as large as another one.</summary>
public sealed class CopyRectSize : Component
{
    [Authored] public RectTransform source = null!, target = null!;
    [Authored] public float additinalWidth, additinalHeight;
    [Authored] public bool copyWidth, copyHeight;

    protected override void OnFrame()
    {
        if (!copyWidth && !copyHeight) return;
        target.Size = new(copyWidth ? source.Width + additinalWidth : target.Width,
            copyHeight ? source.Height + additinalHeight : target.Height);
    }
}

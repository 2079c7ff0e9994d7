namespace Engine.Interface;

/// <summary>Makes its rectangle as large as fits inside its parent while keeping a shape.</summary>
public sealed class AspectRatioFitter : Component
{
    /// <summary>Width to height.</summary>
    [Authored] public float AspectRatio { get; set; } = 1;

    protected internal override void OnLateFrame()
    {
        var room = ((RectTransform)Transform.Parent!).Size;
        float width = MathF.Min(room.X, room.Y * AspectRatio);
        ((RectTransform)Transform).Size = new(width, width / AspectRatio);
    }
}

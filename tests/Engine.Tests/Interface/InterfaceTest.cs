using Engine.Interface;

namespace Engine.Tests.Interface;

/// <summary>A screen of 720x1280, where a canvas unit is a pixel, and pointer helpers.</summary>
public abstract class InterfaceTest : WorldTest
{
    protected InterfaceTest() => Canvas = Canvas.Make("Canvas");

    protected Canvas Canvas { get; }

    /// <summary>An element whose centre is at x, y from the lower left of its parent.</summary>
    protected RectTransform Element(string name, float x, float y, float width, float height, Transform? parent = null,
        bool hasImage = true)
    {
        var rect = RectTransform.Make(name, parent ?? Canvas.Transform).At(Vector2.Zero, x, y, width, height);
        if (hasImage) rect.AddComponent<Image>();
        return rect;
    }

    protected void Touch(float x, float y, bool isDown = true, int id = 0)
    {
        Pointers.Report(id, new(x, y), isDown);
        Play();
    }

    protected void Tap(float x, float y) => Tap(new Vector2(x, y));
}

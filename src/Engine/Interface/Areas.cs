namespace Engine.Interface;

/// <summary>Factory methods for rectangles given by their centre.</summary>
public static class Areas
{
    public static Rect Around(Vector2 center, float width, float height) => new(center.X - width / 2, center.Y - height / 2, width, height);

    public static Rect Around(float x, float y, float width, float height) => new(x - width / 2, y - height / 2, width, height);
}

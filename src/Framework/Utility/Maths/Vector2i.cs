using System.Globalization;

/// <summary>A point on a grid. As text it is its two numbers with two spaces between them.</summary>
public readonly record struct Vector2i(int x, int y)
{
    public static readonly Vector2i zero = new(0, 0), one = new(1, 1), left = new(-1, 0), right = new(1, 0), up = new(0, 1),
        down = new(0, -1);

    public Vector3 ConvertToV3() => new(x, y, 0);

    /// <summary>Steps along the grid from one to the other.</summary>
    public static int Distance(Vector2i a, Vector2i b) => Math.Abs(a.x - b.x) + Math.Abs(a.y - b.y);

    public static Vector2i operator +(Vector2i a, Vector2i b) => new(a.x + b.x, a.y + b.y);

    /// <summary>The zero point for any text that doesn't hold two parts.</summary>
    public static explicit operator Vector2i(string? text) =>
        text?.Split(' ', StringSplitOptions.RemoveEmptyEntries) is [var x, var y] ? new(x.ParseInt(), y.ParseInt()) : zero;

    public override int GetHashCode() => x ^ y;

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{x}  {y}");
}

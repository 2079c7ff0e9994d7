using System.Globalization;

/// <summary>An integer 2D point. Its text form is the two numbers separated by two spaces.</summary>
public record struct Vector2i(int x, int y)
{
    public static readonly Vector2i zero = new(0, 0);
    public static readonly Vector2i one = new(1, 1);
    public static readonly Vector2i left = new(-1, 0);
    public static readonly Vector2i right = new(1, 0);
    public static readonly Vector2i up = new(0, 1);
    public static readonly Vector2i down = new(0, -1);

    public readonly Vector3 ConvertToV3() => new(x, y, 0);

    /// <summary>The Manhattan distance.</summary>
    public static int Distance(Vector2i a, Vector2i b) => Math.Abs(a.x - b.x) + Math.Abs(a.y - b.y);

    public static Vector2i operator +(Vector2i a, Vector2i b) => new(a.x + b.x, a.y + b.y);

    /// <summary>The zero point for any text that doesn't hold two parts.</summary>
    public static explicit operator Vector2i(string? text) =>
        text?.Split(' ', StringSplitOptions.RemoveEmptyEntries) is [var x, var y] ? new(x.ParseInt(), y.ParseInt()) : zero;

    public override readonly int GetHashCode() => x ^ y;

    public override readonly string ToString() => string.Create(CultureInfo.InvariantCulture, $"{x}  {y}");
}

public static class NumericExtension
{
    public static T Clamp<T>(this T value, T min, T max) where T : IComparable<T> =>
        value.CompareTo(min) < 0 ? min : value.CompareTo(max) <= 0 ? value : max;

    /// <summary>Truncates toward zero to a number of decimals.</summary>
    public static float Cut(this float value, int decimals)
    {
        // As floats: widened to a double, 0.7f is 0.69999998 and would lose its last digit.
        float power = MathF.Pow(10, decimals);
        return MathF.Truncate(value * power) / power;
    }

    public static bool IsEven(this int value) => (value & 1) == 0;

    public static bool IsOdd(this int value) => (value & 1) == 1;
}

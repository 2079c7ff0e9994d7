/// <summary>Real roots of a x³ + b x² + c x + d.</summary>
public static class CubicFunction
{
    const float ThirdTurn = 2 * MathF.PI / 3;

    public static List<float> Solutions(float a, float b, float c, float d)
    {
        float a1 = b / a, a2 = c / a, a3 = d / a;
        float q = (a1 * a1 - 3 * a2) / 9, r = (2 * a1 * a1 * a1 - 9 * a1 * a2 + 27 * a3) / 54;
        float cube = q * q * q, rest = r * r - cube, shift = a1 / 3;
        if (rest < 0)
        {
            float angle = MathF.Acos(r / MathF.Sqrt(cube)) / 3, size = -2 * MathF.Sqrt(q);
            return [size * MathF.Cos(angle) - shift, size * MathF.Cos(angle + ThirdTurn) - shift,
                size * MathF.Cos(angle - ThirdTurn) - shift];
        }
        float first = -(r < 0 ? -1 : 1) * MathF.Pow(MathF.Abs(r) + MathF.Sqrt(rest), 1 / 3f);
        float second = first == 0 ? 0 : q / first;
        return first != 0 && first == second ? [first + second - shift, -first - shift] : [first + second - shift];
    }
}

/// <summary>The four roots of x⁴ + b x³ + c x² + d x + e. Those that aren't real are no numbers.</summary>
public static class QuadraticFunction
{
    public static List<float> Solutions(float a, float b, float c, float d, float e)
    {
        _ = a;
        float q = b * b * b / 8 - b * c / 2 + d;
        if (q == 0)
        {
            // The roots lie evenly around their middle: from there it is an equation of squares.
            float middle = -b / 4, p = c - 3 * b * b / 8, rest = e + b * (b * c / 16 - d / 4 - 3 * b * b * b / 256);
            float s = MathF.Sqrt(p * p - 4 * rest), far = MathF.Sqrt((s - p) / 2), near = MathF.Sqrt((-p - s) / 2);
            return [middle + far, middle - far, middle + near, middle - near];
        }
        float y = CubicFunction.Solutions(1, -c, b * d - 4 * e, -(d * d + (b * b - 4 * c) * e))[0];
        float r = MathF.Sqrt(b * b / 4 - c + y), half = b * b / 2 - c - y;
        float plus = MathF.Sqrt(half - 2 * q / r), minus = MathF.Sqrt(half + 2 * q / r);
        return [-b / 4 + (r + plus) / 2, -b / 4 + (r - plus) / 2, -b / 4 + (-r + minus) / 2, -b / 4 + (-r - minus) / 2];
    }
}

using Engine;

/// <summary>The solver of monic quartic equations, despite its name.</summary>
public sealed class QuadraticFunction : Component
{
    /// <summary>The four roots of x⁴ + b x³ + c x² + d x + e = 0, by Ferrari's method. Complex roots are NaN.</summary>
    /// <param name="a">Ignored: the leading coefficient is 1.</param>
    public static List<float> Solutions(float a, float b, float c, float d, float e)
    {
        float center = -b / 4;
        float q = b * b * b / 8 - b * c / 2 + d;
        if (q == 0)
        {
            // The roots are symmetric about the center, so the depressed quartic is biquadratic.
            float p = c - 3 * b * b / 8;
            float constant = e + b * (b * c / 16 - d / 4 - 3 * b * b * b / 256);
            float s = MathF.Sqrt(p * p - 4 * constant);
            float outer = MathF.Sqrt((s - p) / 2);
            float inner = MathF.Sqrt((-p - s) / 2);
            return [center + outer, center - outer, center + inner, center - inner];
        }
        float y = CubicFunction.Solutions(1, -c, b * d - 4 * e, -(d * d + (b * b - 4 * c) * e))[0];
        float r = MathF.Sqrt(b * b / 4 - c + y);
        float shared = b * b / 2 - c - y;
        float upper = MathF.Sqrt(shared - 2 * q / r);
        float lower = MathF.Sqrt(shared + 2 * q / r);
        return [center + (r + upper) / 2, center + (r - upper) / 2, center + (-r + lower) / 2, center + (-r - lower) / 2];
    }
}

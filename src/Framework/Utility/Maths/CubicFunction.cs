using Engine;

/// <summary>The solver of cubic equations.</summary>
public sealed class CubicFunction : Component
{
    const float ThirdTurn = 2 * MathF.PI / 3;

    /// <summary>The real roots of a x³ + b x² + c x + d = 0, by the trigonometric method for three and Cardano's otherwise.</summary>
    public static List<float> Solutions(float a, float b, float c, float d)
    {
        float a1 = b / a;
        float a2 = c / a;
        float a3 = d / a;
        float q = (a1 * a1 - 3 * a2) / 9;
        float r = (2 * a1 * a1 * a1 - 9 * a1 * a2 + 27 * a3) / 54;
        float discriminant = r * r - q * q * q;
        float shift = a1 / 3;
        if (discriminant < 0)
        {
            float angle = MathF.Acos(r / MathF.Sqrt(q * q * q)) / 3;
            float amplitude = -2 * MathF.Sqrt(q);
            return [Root(angle), Root(angle + ThirdTurn), Root(angle - ThirdTurn)];

            float Root(float radians) => amplitude * MathF.Cos(radians) - shift;
        }
        float u = (r < 0 ? 1 : -1) * MathF.Pow(MathF.Abs(r) + MathF.Sqrt(discriminant), 1 / 3f);
        float v = u == 0 ? 0 : q / u;
        bool hasDoubleRoot = u != 0 && u == v;
        return hasDoubleRoot ? [u + v - shift, -u - shift] : [u + v - shift];
    }
}

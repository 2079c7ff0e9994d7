using Engine;

namespace Ketterby;

/// <summary>Samples Bezier curves of one degree at evenly spaced parameters, both ends included.</summary>
public sealed class Bezier
{
    readonly int pointsCount, precission;

    /// <summary>The Bernstein weights: a row for each control point, a column for each sample.</summary>
    readonly float[,] mullers;

    /// <param name="pointsCount">Control points of each curve; at least 1.</param>
    /// <param name="precission">Samples of each curve; at least 2.</param>
    public Bezier(int pointsCount, int precission)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(pointsCount, 1);
        ArgumentOutOfRangeException.ThrowIfLessThan(precission, 2);
        this.pointsCount = pointsCount;
        this.precission = precission;
        mullers = new float[pointsCount, precission];
        PrepareMullers();
    }

    /// <summary>1 for numbers below 1.</summary>
    public static float Factorial(int n)
    {
        float product = 1;
        for (int factor = 2; factor <= n; factor++) product *= factor;
        return product;
    }

    /// <summary>Fills the table of weights; the constructor does so.</summary>
    public void PrepareMullers()
    {
        int degree = pointsCount - 1;
        for (int point = 0; point < pointsCount; point++)
        {
            float binomial = Factorial(degree) / (Factorial(point) * Factorial(degree - point));
            for (int sample = 0; sample < precission; sample++)
            {
                float u = (float)sample / (precission - 1);
                mullers[point, sample] = binomial * MathF.Pow(u, point) * MathF.Pow(1 - u, degree - point);
            }
        }
    }

    /// <summary>The samples of the curve with these control points.</summary>
    /// <exception cref="ArgumentException">There are more or fewer control points than it was made for.</exception>
    public List<Vector3> GetSplinePoints(IReadOnlyList<Vector3> nodes)
    {
        if (nodes.Count != pointsCount) throw new ArgumentException("Wrong points count!");
        var samples = new List<Vector3>(precission);
        for (int sample = 0; sample < precission; sample++)
        {
            var sum = Vector3.Zero;
            for (int point = 0; point < pointsCount; point++) sum += nodes[point] * mullers[point, sample];
            samples.Add(sum);
        }
        return samples;
    }

    /// <summary>For each of at least three samples, the rotation that looks along the curve. W is ignored.</summary>
    public List<Quaternion> GetRotationsAsQuaternions(IReadOnlyList<Vector4> spline)
    {
        if (precission < 3) throw new InvalidOperationException("Rotations need at least three samples.");
        var rotations = new List<Quaternion>(precission);
        for (int i = 1; i < precission - 1; i++) rotations.Add(Quaternion.Slerp(LookAlong(i - 1), LookAlong(i), .5f));
        // The ends have a segment on one side only, and take over their neighbours' rotations.
        rotations.Insert(0, rotations[0]);
        rotations.Add(rotations[^1]);
        return rotations;

        Quaternion LookAlong(int segment) => Euler.Look((spline[segment + 1] - spline[segment]).AsVector3());
    }

    /// <summary>The same rotations as (x, y, z, w), for shaders.</summary>
    public List<Vector4> GetRotationsAsVec4(IReadOnlyList<Vector4> spline) =>
        GetRotationsAsQuaternions(spline).ConvertAll(static rotation => rotation.AsVector4());
}

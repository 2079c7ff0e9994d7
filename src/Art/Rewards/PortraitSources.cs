using System.Globalization;
using Engine;
using Engine.Rendering;

namespace Art.Rewards;

/// <summary>Fingerprints of the models that the portraits were baked from, by which the content check finds a stale portrait.</summary>
public sealed class PortraitSources : SettingsAsset
{
    /// <summary>Sums of coordinates differ a little between machines.</summary>
    const double Tolerance = .02;

    /// <summary>The fingerprints, by portrait name.</summary>
    public Dictionary<string, double[]> models = [];

    /// <summary>The templates of all that has a portrait.</summary>
    public static IEnumerable<string> Subjects => Assets.In("skins").Concat(Assets.In("transports"));

    /// <summary>The asset name of a subject's portrait.</summary>
    public static string PortraitOf(string subject) => $"portraits/{Path.GetFileName(subject)}";

    /// <summary>The JSON of this asset's file for the current models.</summary>
    public static string Write()
    {
        var lines = Subjects.Select(static path => $"    \"{Path.GetFileName(path)}\": [{Format(FingerprintOf(path))}]");
        return $"// Written with the portraits; don't edit.\n{{\n  \"models\": {{\n{string.Join(",\n", lines)}\n  }}\n}}\n";

        static string Format(double[] sums) =>
            string.Join(", ", sums.Select(static sum => sum.ToString("0.###", CultureInfo.InvariantCulture)));
    }

    public bool IsCurrent(string subject) => models.TryGetValue(Path.GetFileName(subject), out double[]? baked)
        && baked.Zip(FingerprintOf(subject)).All(static sums => Math.Abs(sums.First - sums.Second) < Tolerance);

    /// <summary>
    /// The number of all triangles' corners, the sums of their x, y and z, and the sum of their colours. Vertices won't do: which of
    /// them are equal enough to be welded depends on the processor and its maths library.
    /// </summary>
    static double[] FingerprintOf(string subject)
    {
        double[] sums = new double[5];
        foreach (var part in Assets.Load<SceneObject>(subject)!.GetComponentsInChildren<MeshRenderer>(includeInactive: true))
        {
            var matrix = part.Transform.World;
            var vertices = part.Mesh!.Vertices;
            var indices = part.Mesh.Indices;
            for (int i = 0; i < part.Mesh.Triangles * 3; i++)
            {
                var vertex = vertices[indices.IsEmpty ? i : indices[i]];
                var position = Vector3.Transform(vertex.Position, matrix);
                sums[0]++;
                sums[1] += position.X;
                sums[2] += position.Y;
                sums[3] += position.Z;
                sums[4] += vertex.Color;
            }
        }
        return sums;
    }
}

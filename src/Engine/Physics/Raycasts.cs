using Jitter2.Collision;
using Jitter2.LinearMath;

namespace Engine.Physics;

/// <summary>
/// Raycasts against the colliders' current poses. Triggers are hit; a collider that contains the ray's origin is not.
/// </summary>
public static class Raycasts
{
    static readonly PerWorld<Finder> finder = new(() => new());

    /// <summary>Finds the nearest hit; false if there is no hit.</summary>
    public static bool Cast(Ray ray, out RayHit hit, float length = float.PositiveInfinity, int layers = Layers.RaycastMask)
    {
        hit = default;
        foreach (var shape in finder.Value.Near(ray))
        {
            var collider = Simulation.ColliderOf(shape);
            if ((layers & 1 << collider.SceneObject.Layer) == 0 || !Intersects(collider, ray, length, out var found)) continue;
            hit = found;
            length = found.Distance;
        }
        return hit.Collider is not null;
    }

    /// <summary>Clears a list and fills it with all hits, nearest first.</summary>
    public static void CastAll(Ray ray, List<RayHit> hits, float length = float.PositiveInfinity, int layers = Layers.RaycastMask)
    {
        hits.Clear();
        foreach (var shape in finder.Value.Near(ray))
        {
            var collider = Simulation.ColliderOf(shape);
            if ((layers & 1 << collider.SceneObject.Layer) != 0 && Intersects(collider, ray, length, out var hit)) hits.Add(hit);
        }
        hits.Sort(static (a, b) => a.Distance.CompareTo(b.Distance));
    }

    /// <summary>Fills a buffer with the nearest hits and returns their number; hits that don't fit are dropped.</summary>
    public static int CastAll(Ray ray, Span<RayHit> buffer, float length = float.PositiveInfinity, int layers = Layers.RaycastMask)
    {
        var hits = finder.Value.Hits;
        CastAll(ray, hits, length, layers);
        int count = Math.Min(hits.Count, buffer.Length);
        for (int i = 0; i < count; i++) buffer[i] = hits[i];
        hits.Clear();
        return count;
    }

    internal static bool Intersects(Collider collider, Ray ray, float length, out RayHit hit)
    {
        hit = default;
        if (!collider.Shape!.RayCast(ray.Origin, ray.Direction, out var normal, out float distance)) return false;
        if (distance > length || normal == JVector.Zero) return false;
        hit = new(collider, ray.At(distance), normal, distance);
        return true;
    }

    sealed class Finder
    {
        readonly List<IDynamicTreeProxy> found = [];

        public List<RayHit> Hits { get; } = [];

        public List<IDynamicTreeProxy> Near(Ray ray)
        {
            found.Clear();
            Simulation.Current.SyncTransforms();
            Simulation.Current.Solver.DynamicTree.Query(found, ray.Origin, ray.Direction);
            return found;
        }
    }
}

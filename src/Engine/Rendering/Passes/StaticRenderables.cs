namespace Engine.Rendering;

/// <summary>Change detection for static renderables: added, removed, moved, or given another mesh or material.</summary>
sealed class StaticRenderables
{
    int lastHash;

    /// <summary>The number of static renderables counted by the last check.</summary>
    public int Count { get; private set; }

    public void Invalidate() => lastHash = 0;

    /// <param name="list">The current draw list.</param>
    /// <param name="onlyFirst">
    /// True checks the static items before the first dynamic one; false checks all static shadow casters.
    /// </param>
    public bool HaveChanged(DrawList list, bool onlyFirst)
    {
        var hash = new HashCode();
        hash.Add(Detail.IsHigh);
        Count = 0;
        foreach (var renderable in list.Items)
        {
            if (renderable is MeshRenderer { IsStatic: true } renderer)
            {
                if (!onlyFirst && !renderer.CastsShadow) continue;
                Count++;
                hash.Add(renderer.InstanceId);
                hash.Add(renderer.Transform.Version);
                hash.Add((renderer.Mesh?.InstanceId, renderer.Mesh?.Version));
                hash.Add((renderer.Material?.InstanceId, renderer.Material?.Version));
            }
            else if (onlyFirst) break;
        }
        int now = hash.ToHashCode() | 1;
        if (now == lastHash) return false;
        lastHash = now;
        return true;
    }
}

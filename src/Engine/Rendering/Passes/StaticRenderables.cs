namespace Engine.Rendering;

/// <summary>Notices when anything still was added, taken away, moved or given another look.</summary>
sealed class StaticRenderables
{
    int last;

    /// <summary>How many still things the list began with when last asked.</summary>
    public int First { get; private set; }

    public void Forget() => last = 0;

    /// <param name="list">What is drawn now.</param>
    /// <param name="onlyFirst">Count only those before the first thing that is not still; else all that cast shadows.</param>
    public bool HaveChanged(DrawList list, bool onlyFirst)
    {
        var hash = new HashCode();
        hash.Add(Detail.IsHigh);
        First = 0;
        foreach (var thing in list.Items)
        {
            if (thing is MeshRenderer { IsStatic: true } one)
            {
                if (!onlyFirst && !one.CastsShadow) continue;
                First++;
                hash.Add(one.InstanceId);
                hash.Add(one.Transform.Version);
                hash.Add((one.Mesh?.InstanceId, one.Mesh?.Version));
                hash.Add((one.Material?.InstanceId, one.Material?.Version));
            }
            else if (onlyFirst) break;
        }
        int now = hash.ToHashCode() | 1;
        if (now == last) return false;
        last = now;
        return true;
    }
}

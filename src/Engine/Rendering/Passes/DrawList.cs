namespace Engine.Rendering;

/// <summary>What a camera shows, in drawing order.</summary>
sealed class DrawList
{
    static readonly Comparison<Renderable> order = (a, b) =>
    {
        int by = a.SortingLayer.CompareTo(b.SortingLayer);
        if (by == 0) by = a.SortingOrder.CompareTo(b.SortingOrder);
        if (by == 0) by = b.IsOpaque.CompareTo(a.IsOpaque);
        if (by == 0) by = a.IsOpaque ? MaterialOf(a).CompareTo(MaterialOf(b)) : b.Distance.CompareTo(a.Distance);
        return by != 0 ? by : a.InstanceId.CompareTo(b.InstanceId);
    };

    readonly List<Renderable> items = [];

    public List<Renderable> Items => items;

    /// <summary>Those that are meshes, for shadows and mirrors.</summary>
    public List<MeshRenderer> Meshes { get; } = [];

    public void Collect(Camera camera)
    {
        items.Clear();
        Meshes.Clear();
        var place = camera.Transform.Position;
        var forward = camera.Transform.Forward;
        var active = Renderable.Active;
        for (int i = 0; i < active.Count; i++)
        {
            var thing = active[i];
            if (!camera.Shows(thing.SceneObject)) continue;
            if (!thing.IsOpaque) thing.Distance = Vector3.Dot(thing.Center - place, forward);
            items.Add(thing);
        }
        items.Sort(order);
        foreach (var thing in items) if (thing is MeshRenderer mesh) Meshes.Add(mesh);
    }

    static int MaterialOf(Renderable thing) => thing.Material is { } material ? material.InstanceId : 0;
}

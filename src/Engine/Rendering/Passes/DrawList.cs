namespace Engine.Rendering;

/// <summary>The renderables of one camera, sorted in draw order.</summary>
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

    /// <summary>The mesh renderers among the items, for shadows and reflections.</summary>
    public List<MeshRenderer> Meshes { get; } = [];

    public void Collect(Camera camera)
    {
        items.Clear();
        Meshes.Clear();
        var cameraPosition = camera.Transform.Position;
        var forward = camera.Transform.Forward;
        var active = Renderable.Active;
        for (int i = 0; i < active.Count; i++)
        {
            var renderable = active[i];
            if (!camera.Shows(renderable.SceneObject)) continue;
            if (!renderable.IsOpaque) renderable.Distance = Vector3.Dot(renderable.Center - cameraPosition, forward);
            items.Add(renderable);
        }
        items.Sort(order);
        foreach (var renderable in items) if (renderable is MeshRenderer mesh) Meshes.Add(mesh);
    }

    static int MaterialOf(Renderable renderable) => renderable.Material is { } material ? material.InstanceId : 0;
}

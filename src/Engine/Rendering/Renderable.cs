namespace Engine.Rendering;

/// <summary>
/// Anything that a camera shows. Meshes, sprites, particles, lines and interface canvases share one order: first the
/// sorting layer, then the order number, then, for what has no depth of its own, the distance from far to near.
/// Classes that override OnEnabled or OnDisabled call the base.
/// </summary>
public abstract class Renderable : Component
{
    static readonly PerWorld<List<Renderable>> active = new(() => []);

    public static IReadOnlyList<Renderable> Active => active.Value;

    /// <summary>May be shared by many; see <see cref="OwnMaterial"/>.</summary>
    [Authored] public Material? Material { get; set; }

    /// <summary>Number of a layer of <see cref="SortingLayers"/>.</summary>
    [Authored] public int SortingLayer { get; set; }

    [Authored] public int SortingOrder { get; set; }

    public string SortingLayerName
    {
        get => SortingLayers.NameOf(SortingLayer);
        set => SortingLayer = SortingLayers.IdOf(value);
    }

    /// <summary>Solid things hide each other by depth; all else is drawn from far to near.</summary>
    public virtual bool IsOpaque => false;

    /// <summary>Place by which equal orders are sorted from far to near.</summary>
    public virtual Vector3 Center => Transform.World.Translation;

    /// <summary>Gives this object a material of its own, if it still shares one, so that a change shows here alone.</summary>
    public Material OwnMaterial
    {
        get
        {
            if (Material == null) throw new InvalidOperationException($"\"{SceneObject.Path}\" has no material to copy.");
            if (!ReferenceEquals(own, Material)) Material = own = new Material(Material);
            return own;
        }
    }

    Material? own;

    /// <summary>In front of the camera that is drawing, for sorting.</summary>
    internal float Distance;

    /// <summary>Called once a frame for each camera that shows this object, in order.</summary>
    protected internal abstract void Draw(DrawContext context);

    protected internal override void OnEnabled() => active.Value.Add(this);

    protected internal override void OnDisabled() => active.Value.Remove(this);
}

namespace Engine.Rendering;

/// <summary>
/// Base class of everything that a camera draws. Meshes, sprites, particles, lines and canvases are sorted together: by sorting
/// layer, then by sorting order, then back to front if not opaque. Overrides of OnEnabled and OnDisabled must call the base.
/// </summary>
public abstract class Renderable : Component
{
    static readonly PerWorld<List<Renderable>> active = new(() => []);

    Material? own;
    bool hasFailedToDraw;

    public static IReadOnlyList<Renderable> Active => active.Value;

    /// <summary>The material, which may be shared; see <see cref="OwnMaterial"/>.</summary>
    [Authored] public Material? Material { get; set; }

    /// <summary>The id of a layer in <see cref="SortingLayers"/>.</summary>
    [Authored] public int SortingLayer { get; set; }

    [Authored] public int SortingOrder { get; set; }

    public string SortingLayerName
    {
        get => SortingLayers.NameOf(SortingLayer);
        set => SortingLayer = SortingLayers.IdOf(value);
    }

    /// <summary>Whether the renderable is opaque and depth-tested; others are drawn back to front.</summary>
    public virtual bool IsOpaque => false;

    /// <summary>The world position used for back-to-front sorting.</summary>
    public virtual Vector3 Center => Transform.World.Translation;

    /// <summary>A material instance for this object alone, copied from the shared material on first use.</summary>
    /// <exception cref="InvalidOperationException">The object has no material.</exception>
    public Material OwnMaterial
    {
        get
        {
            if (Material == null) throw new InvalidOperationException($"\"{SceneObject.Path}\" has no material to copy.");
            if (!ReferenceEquals(own, Material)) Material = own = new Material(Material);
            return own;
        }
    }

    /// <summary>The distance along the current camera's view direction, for sorting.</summary>
    internal float Distance;

    /// <summary>Called once a frame for each camera that shows this object, in order.</summary>
    protected internal abstract void Draw(DrawContext context);

    /// <summary>Calls <see cref="Draw"/>. An exception leaves out only this renderable, and is logged only the first time.</summary>
    internal void DrawGuarded(DrawContext context)
    {
        try
        {
            Draw(context);
        }
        catch (Exception error)
        {
            if (!hasFailedToDraw) Log.Unhandled(error, this);
            hasFailedToDraw = true;
            context.Recover();
        }
    }

    protected internal override void OnEnabled() => active.Value.Add(this);

    protected internal override void OnDisabled() => active.Value.Remove(this);
}

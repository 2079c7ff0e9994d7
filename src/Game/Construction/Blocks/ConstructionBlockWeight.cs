using Engine;

namespace Gameplay.Construction;

/// <summary>A weight that hangs on a chain from a joint of the road.</summary>
public sealed class ConstructionBlockWeight : ConstructionBlock
{
    /// <summary>In the space of <see cref="ChainWeight"/>, which hangs by its origin.</summary>
    static readonly Vector3 weightCenter = new(0, -.3f, 0);

    /// <summary>The links from the top down, and the weight.</summary>
    [Authored] public List<SceneObject> Chain = [];
    [Authored] public SceneObject? ChainWeight;

    readonly List<SceneObject> detachedParts = [];

    public override Vector3? AttachmentCenter => ChainWeight?.Transform.ToWorld(weightCenter);

    protected override void OnStart() => InitForRuntime();

    protected override void OnDestroingSelf()
    {
        foreach (var part in detachedParts) Destroy(part);
        detachedParts.Clear();
    }

    /// <summary>Detaches chain and weight, so that they don't rotate with the block; <see cref="WeightSwing"/> poses them.</summary>
    public void InitForRuntime()
    {
        if (ChainWeight != null) detachedParts.Add(ChainWeight);
        detachedParts.AddRange(Chain);
        foreach (var part in detachedParts) part.Transform.SetParent(Transform.Parent);
    }
}

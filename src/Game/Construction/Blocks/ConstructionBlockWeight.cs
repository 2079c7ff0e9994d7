using Engine;

namespace Gameplay.Construction;

/// <summary>A weight that hangs on a chain from a joint of the road.</summary>
public sealed class ConstructionBlockWeight : ConstructionBlock
{
    /// <summary>The links from the top down, and the weight.</summary>
    [Authored] public List<SceneObject> Chain = [];
    [Authored] public SceneObject? ChainWeight;

    readonly List<SceneObject> movedOut = [];

    protected override void OnStart() => InitForRuntime();

    protected override void OnDestroingSelf()
    {
        foreach (var part in movedOut) Destroy(part);
        movedOut.Clear();
    }

    /// <summary>From now on chain and weight don't turn with the block; <see cref="WeightSwing"/> poses them.</summary>
    void InitForRuntime()
    {
        if (ChainWeight != null) movedOut.Add(ChainWeight);
        movedOut.AddRange(Chain);
        foreach (var part in movedOut) part.Transform.SetParent(Transform.Parent);
    }
}

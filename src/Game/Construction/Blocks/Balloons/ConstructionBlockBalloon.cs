using Engine;
using Engine.Physics;

namespace Gameplay.Construction;

/// <summary>A balloon that is tied to a joint of the road and pulls it up.</summary>
public sealed class ConstructionBlockBalloon : ConstructionBlock
{
    /// <summary>The share of a dragged block's movement that is passed straight to its string.</summary>
    const float CarriedShare = .92f;

    /// <summary>The lift is 0 this far above the height where the balloon was tied, and grows to its maximum over the range.</summary>
    const float LiftCeiling = .25f, LiftRange = .4f;

    /// <summary>The force that carries off a balloon which has torn loose. With more it would overtake its own string.</summary>
    const float Buoyancy = 3.5f;

    /// <summary>In the space of <see cref="FlyingPart"/>, whose z axis points to the knot.</summary>
    static readonly Vector3 skinCenter = new(0, 0, -.45f);

    readonly HashSet<ConstructionBlockBalloon> otherBalloons = [];
    readonly List<ConstructionBlockBalloon> otherBalloonsList = [];
    readonly PersistentForce lift = new();

    [Authored] public SceneObject? FlyingPart, KnotPart;
    [Authored] public PhysicalChain? Chain;

    /// <summary>The maximum lift of a balloon that the player can move.</summary>
    [Authored] public float UpForceRedBalloon = 80;

    /// <summary>The maximum lift of one that belongs to the level.</summary>
    [Authored] public float UpForceBlueBalloon = 200;

    /// <summary>The gain of each frame's gust, and the factor by which the accumulated wind decays in a frame.</summary>
    [Authored] public float WindPower, WindDempfer;

    Vector3 AboveVisual => new(VisualRoot.Position.X, VisualRoot.Position.Y + 1, 0);

    public override Vector3? AttachmentCenter => FlyingPart?.Transform.ToWorld(skinCenter);

    public IReadOnlyList<ConstructionBlockBalloon> GetOtherBalloons() => otherBalloonsList;

    public PhysicalChain? GetChain() => Chain;

    public override void UpdateSelf(float deltaTime)
    {
        base.UpdateSelf(deltaTime);
        UpdateWind();
    }

    /// <summary>Adds this frame's gust to the end of the string.</summary>
    public void UpdateWind()
    {
        if (Chain?.GetLastNode() is { } end) end.CurrentWind = WindDempfer * (end.CurrentWind + Wind.At(end.Position) * WindPower);
    }

    /// <summary>The ride begins.</summary>
    public override void EnablePhysics()
    {
        base.EnablePhysics();
        if (Chain != null) Chain.IsBehindRider = true;
    }

    public override void ResetConnectedNodesInfo()
    {
        base.ResetConnectedNodesInfo();
        CheckAnyNoBalloonBlocksConnected();
    }

    public override void OnNodeConnected(ConstructionNode node)
    {
        base.OnNodeConnected(node);
        CheckAnyNoBalloonBlocksConnected();
    }

    public override void OnNodeDisconnected(ConstructionNode node)
    {
        base.OnNodeDisconnected(node);
        CheckAnyNoBalloonBlocksConnected();
        if (ConnectedNodes.Count == 0) lift.Apply(GetRigidbody()!, static _ => new(0, Buoyancy, 0));
    }

    public void OnOtherBalloonCreated(ConstructionBlockBalloon otherBalloon)
    {
        if (!ReferenceEquals(otherBalloon, this) && otherBalloons.Add(otherBalloon)) otherBalloonsList.Add(otherBalloon);
    }

    public void OnOtherBalloonDestroyed(ConstructionBlockBalloon otherBalloon)
    {
        if (otherBalloons.Remove(otherBalloon)) otherBalloonsList.Remove(otherBalloon);
    }

    /// <summary>The lift at a world height: weak where the balloon was tied, full once the road sags, 0 once it has risen.</summary>
    public float LiftAt(float height)
    {
        float sag = Math.Clamp((InitialWorldConnectionPoints[0].Y - height + LiftCeiling) / LiftRange, 0, 1);
        return sag * sag * sag * sag * (UserCanMove ? UpForceRedBalloon : UpForceBlueBalloon);
    }

    public override void CreateCreationWave() => Stage!.WaveSource!.CreateWave(AboveVisual, CreationWavePower);

    public override void CreateDestroyingWave() => Stage!.WaveSource!.CreateWave(AboveVisual, DestroyingWavePower);

    protected override void OnStart()
    {
        if (Chain == null) return;
        if (FlyingPart != null) Chain.AttachBalloon(FlyingPart.Transform);
        if (KnotPart != null) Chain.AttachKnot(KnotPart.Transform);
        if (Transform.Parent is { } parent)
            foreach (var other in parent.GetComponentsInChildren<ConstructionBlockBalloon>())
            {
                OnOtherBalloonCreated(other);
                other.OnOtherBalloonCreated(this);
            }
        Chain.Init();
        Chain.ResetAllNodesToZero();
    }

    /// <summary>A dragged balloon is carried along; its string alone would leave it far behind the pointer.</summary>
    protected override void OnFrame()
    {
        var carried = InDragging ? Chain : null;
        var before = carried?.SelfPosition() ?? default;
        base.OnFrame();
        carried?.Translate((carried.SelfPosition() - before) * CarriedShare);
    }

    protected override void OnDestroyed()
    {
        lift.Remove();
        foreach (var other in otherBalloonsList) other.OnOtherBalloonDestroyed(this);
    }

    /// <summary>Applies the lift while a node joins it to any block but a balloon.</summary>
    void CheckAnyNoBalloonBlocksConnected()
    {
        foreach (var node in ConnectedNodes)
            foreach (var (block, _) in node.ConnectedBlocks)
            {
                if (block.BlockType == TypeOfBlock.Balloon) continue;
                lift.Apply(GetRigidbody()!, position => new(0, LiftAt(position.Y), 0));
                return;
            }
        lift.Remove();
    }
}

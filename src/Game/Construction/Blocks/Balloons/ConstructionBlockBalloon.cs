using Engine;
using Engine.Physics;

namespace Gameplay.Construction;

/// <summary>A balloon that is tied to a joint of the road and pulls it up.</summary>
public sealed class ConstructionBlockBalloon : ConstructionBlock
{
    const float CarriedShare = .92f;

    /// <summary>Newtons that carry off a balloon which has torn loose. With more it would overtake its own string.</summary>
    const float Buoyancy = 3.5f;

    readonly HashSet<ConstructionBlockBalloon> otherBalloons = [];
    readonly List<ConstructionBlockBalloon> otherBalloonsList = [];
    readonly PersistentForce lift = new();

    [Authored] public SceneObject? FlyingPart, KnotPart;
    [Authored] public PhysicalChain? Chain;

    /// <summary>The pull of a balloon of the player's.</summary>
    [Authored] public float UpForceRedBalloon = 80;

    /// <summary>The pull of one that belongs to the level.</summary>
    [Authored] public float UpForceBlueBalloon = 200;

    [Authored] public float WindPower, WindDempfer;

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
        if (ConnectedNodes.Count == 0) lift.Press(GetRigidbody()!, static _ => new(0, Buoyancy, 0));
    }

    public void OnOtherBalloonCreated(ConstructionBlockBalloon otherBalloon)
    {
        if (!ReferenceEquals(otherBalloon, this) && otherBalloons.Add(otherBalloon)) otherBalloonsList.Add(otherBalloon);
    }

    public void OnOtherBalloonDestroyed(ConstructionBlockBalloon otherBalloon)
    {
        if (otherBalloons.Remove(otherBalloon)) otherBalloonsList.Remove(otherBalloon);
    }

    /// <summary>Gentle at the height where the balloon was tied, hard as soon as the road sags, none once it has risen.</summary>
    public float LiftAt(float height)
    {
        float sag = Math.Clamp((InitialWorldConnectionPoints[0].Y - height + .25f) / .4f, 0, 1);
        return sag * sag * sag * sag * (UserCanMove ? UpForceRedBalloon : UpForceBlueBalloon);
    }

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

    protected override void CreateCreationWave() => Stage!.WaveSource!.CreateWave(AboveVisual, 1);

    protected override void CreateDestroyingWave() => Stage!.WaveSource!.CreateWave(AboveVisual, -1);

    Vector3 AboveVisual => new(VisualRoot.Position.X, VisualRoot.Position.Y + 1, 0);

    /// <summary>Balloons alone don't lift each other.</summary>
    void CheckAnyNoBalloonBlocksConnected()
    {
        foreach (var node in ConnectedNodes)
            foreach (var (block, _) in node.ConnectedBlocks)
            {
                if (block.BlockType == TypeOfBlock.Balloon) continue;
                lift.Press(GetRigidbody()!, place => new(0, LiftAt(place.Y), 0));
                return;
            }
        lift.Remove();
    }
}

using Engine;
using Engine.Physics;

namespace Gameplay.Construction;

/// <summary>A block while the road is physical.</summary>
public partial class ConstructionBlock
{
    /// <summary>A pin's play, spring and damper for coefficients of 1.</summary>
    const float PinSlack = .01f, PinSpring = 1000, PinDamper = 80;

    /// <summary>Drag of a block in free fall, and of one that dangles from a bolt.</summary>
    public const float FreeDrag = .12f, HangingDrag = 7;

    /// <summary>Drag of a plank in a standing road. A bad bridge sags for half a second and more, long enough to see where.</summary>
    const float AnchoredDrag = 35;

    Body? body;

    public Body? GetRigidbody() => body ??= GetComponent<Body>();

    public void UpdateMass()
    {
        var tuning = Env.Instance.Overrides;
        if (BlockType == TypeOfBlock.Road) GetRigidbody()!.Mass = tuning.RoadBlockMass;
        if (BlockType == TypeOfBlock.Connection) GetRigidbody()!.Mass = tuning.ConnectionBlockMass;
    }

    public virtual void EnablePhysics()
    {
        if (BlockType is TypeOfBlock.FixedConnection or TypeOfBlock.FixedRoad) return;
        SettleVisual();
        if (GetRigidbody() is { } own) own.Kinematic = false;
    }

    /// <summary>Slows a piece of road down for as long as it is joined to something fixed.</summary>
    public void OnAnchored()
    {
        if (BlockType == TypeOfBlock.Road) SetDrag(AnchoredDrag);
    }

    /// <summary>It holds on to nothing any more, and falls.</summary>
    public void OnFreed()
    {
        MeetGround();
        ResetVisualTensions();
    }

    /// <summary>However hard the road pulls.</summary>
    public bool StaysPut => GetRigidbody() is { Kinematic: true };

    /// <summary>From now on it lands where there is ground, instead of resting in it.</summary>
    public void MeetGround()
    {
        if (BlockType != TypeOfBlock.Balloon) SetDrag(FreeDrag);
        foreach (var collider in GetComponentsInChildren<Collider>())
            if (!collider.IsTrigger) collider.SceneObject.Layer = ConstructionLayers.Debris;
    }

    /// <summary>It hangs on a bolt that sits in the ground, so it can't meet that; but it doesn't swing into it either.</summary>
    public void HangStill() => SetDrag(HangingDrag);

    public void DisablePhysics()
    {
        if (GetRigidbody() is { } own) own.Kinematic = true;
    }

    /// <summary>Whether the block connects at one of these cells, and at which first.</summary>
    public bool HasConnectionAt(List<Cell> worldGridPoints, out Cell ownWorldPointConnector, out Cell otherWorldPointConnector)
    {
        foreach (var cell in GetConnectionsOnGrid())
        {
            if (!worldGridPoints.Contains(cell)) continue;
            ownWorldPointConnector = otherWorldPointConnector = cell;
            return true;
        }
        ownWorldPointConnector = otherWorldPointConnector = default;
        return false;
    }

    /// <summary>Pins this block to another one at the cell that they share. They may swing about it, and part a little.</summary>
    public void CreateJoint(Cell ownWorldPointConnector, Cell otherWorldPointConnector, ConstructionBlock otherBlock) =>
        AddComponent<SlackPin>(pin =>
    {
        pin.ConnectedBody = otherBlock.GetRigidbody();
        pin.Anchor = Transform.ToLocal(new(Grid.GridToWorld(otherWorldPointConnector), 0));
        if (Stage!.Controller!.IsBonusLevel) return;
        pin.Slack = PinSlack * Stage.PhysicsSpringCoeff;
        pin.Spring = PinSpring * Stage.PhysicsSpringCoeff;
        pin.Damper = PinDamper * Stage.PhysicsDamperCoeff;
    });

    public void RemoveAllJoints()
    {
        foreach (var joint in GetComponentsInChildren<Joint>()) joint.Cut();
    }

    /// <summary>Whether there were any.</summary>
    public bool CutJointsWith(ConstructionBlock other)
    {
        if (GetRigidbody() is not { } own || other.GetRigidbody() is not { } others) return false;
        bool someCut = false;
        for (int i = own.Joints.Count - 1; i >= 0; i--)
        {
            if (!own.Joints[i].Ties(own, others)) continue;
            own.Joints[i].Cut();
            someCut = true;
        }
        return someCut;
    }

    void SetDrag(float drag)
    {
        if (GetRigidbody() is not { } own) return;
        own.Drag = drag;
        own.AngularDrag = drag;
    }

    void ITriggerListener.OnTriggerEnter(Collider own, Collider other)
    {
        if (!InDragging && !hasHitWater && other.SceneObject.Tag == "Water") HitWater(other);
    }
}

using Engine;
using Engine.Rendering;

namespace Gameplay.Construction;

/// <summary>The model of a block: it eases after the block while the player builds, and owns copies of its materials.</summary>
sealed class BlockVisual(ConstructionBlock block)
{
    const float FollowingAfterDrop = .5f;

    Transform? root;
    List<Material>? materialInstances;
    bool? userCanMoveCached;

    /// <summary>The model's world position; null before it has followed the block.</summary>
    Vector3? position;

    /// <summary>The share of the distance to the block that the model covers in a frame. It rises by 1 a second, up to 1.</summary>
    float followingCoeff = 1;

    /// <summary>The block's first child, or the block itself if it has none.</summary>
    public Transform Root
    {
        get
        {
            if (root != null) return root;
            root = block.Transform.Children.Count > 0 ? block.Transform.Children[0] : block.Transform;
            Offset = root.Position - block.Transform.Position;
            return root;
        }
    }

    /// <summary>From the block to its model, at rest.</summary>
    public Vector3 Offset { get; private set; }

    /// <summary>The block's own copies of its materials, made on first use.</summary>
    public List<Material> MaterialInstances => materialInstances ??= CopyMaterials();

    /// <param name="isEased">Whether the model lags behind at first.</param>
    public void OnGrabbed(bool isEased)
    {
        followingCoeff = isEased ? 0 : 1;
        SetHalo(true);
    }

    public void OnReleased()
    {
        followingCoeff = FollowingAfterDrop;
        SetHalo(false);
    }

    /// <summary>Lets a model that has not followed its block yet start at an offset from it.</summary>
    public void AppearFrom(Vector3 offset) => position ??= Root.Position + offset;

    /// <summary>Moves the model towards the block. Call it once a frame.</summary>
    public void Follow()
    {
        followingCoeff = MathF.Min(followingCoeff + Time.Delta, 1);
        if (Root == block.Transform) return;
        var target = ConstructionUtils.CompensateCameraTilt(block.Transform.Position) + Offset;
        var next = Vector3.Lerp(position ?? Root.Position, target, Time.LerpFactor(followingCoeff, Time.Delta));
        position = next;
        if (Root.Position != next) Root.Position = next;
    }

    /// <summary>Puts the model on the block at once.</summary>
    public void Settle()
    {
        followingCoeff = 1;
        position = null;
        if (Root != block.Transform) Root.Position = block.Transform.Position + Offset;
    }

    /// <inheritdoc cref="ConstructionBlock.UpdateMaterials"/>
    public void UpdateMaterials()
    {
        if (userCanMoveCached == block.UserCanMove) return;
        userCanMoveCached = block.UserCanMove;
        foreach (var switcher in block.GetComponentsInChildren<MaterialsSwitcher>())
            switcher.SetSet(block.UserCanMove ? MaterialsSwitcher.SetID.Set1 : MaterialsSwitcher.SetID.Set2);
        // The switchers have replaced the copies with shared materials.
        materialInstances = null;
        if (block.InDragging) SetHalo(true);
    }

    void SetHalo(bool isOn)
    {
        foreach (var material in MaterialInstances) material.Halo = isOn;
    }

    List<Material> CopyMaterials()
    {
        var copies = new List<Material>();
        foreach (var renderer in block.GetComponentsInChildren<MeshRenderer>())
        {
            if (renderer.Material == null) continue;
            renderer.Material = new Material(renderer.Material);
            copies.Add(renderer.Material);
        }
        return copies;
    }
}

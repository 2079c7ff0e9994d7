using Engine;

namespace Gameplay.Construction;

/// <summary>
/// Dragging: the block follows the pointer, shows where it would land, and is placed or rejected on release. It floats above a
/// finger, which would cover it, and stays under a mouse pointer.
/// </summary>
public partial class ConstructionBlock
{
    const float SnappingEffectMinTime = .075f;
    const float PlacingEffectDelay = .025f;

    static readonly Vector3 DraggingOffset = new(0, 2, -2), ShadowOffset = new(0, 0, -2.9f);
    static readonly Color GoodSnappedPlaceColor = new(1, 1, 1, .6f), BadSnappedPlaceColor = new(1, 0, 0, 1);

    /// <summary>The local point that the block is held by, unless a mouse has grabbed it elsewhere.</summary>
    [Authored] public Vector2 DraggingAnchor;

    /// <summary>Shows where the block would land.</summary>
    [Authored] public Transform? ShadowQuad;

    Action<ConstructionBlock>? onDragFinished;
    Action<string>? onDragFailed;
    Vector2 mouseGrip;
    Vector3 defaultShadowPosition, visualRootOffset;
    Vector3? visualRootPosition, worldSnappedPositionCached;
    Transform? visualRoot;
    float visualRootFollowingCoeff = 1;
    double prevSnappingEffectTime;

    public bool InDragging { get; private set; }

    /// <summary>What is seen of the block. It follows the block itself softly.</summary>
    public Transform VisualRoot
    {
        get
        {
            if (visualRoot != null) return visualRoot;
            visualRoot = Transform.Children.Count > 0 ? Transform.Children[0] : Transform;
            visualRootOffset = visualRoot.Position - Transform.Position;
            return visualRoot;
        }
    }

    /// <summary>Whether all of these cells, moved by an offset, lie where the player may build.</summary>
    public static bool IsAveryPointsOnAvailableGrid(ConstructionGrid grid, ConstructionStage stage, List<Cell> points, Vector2 offset)
    {
        foreach (var point in points)
            if (!stage.IsPointOnAvailIngameGrid(grid.WorldToGrid(grid.GridToWorld(point) + offset))) return false;
        return true;
    }

    /// <summary>Begins a drag. A placed block is given the world point where it was grabbed; a new one has none.</summary>
    public void StartDragging(Action<ConstructionBlock>? onDragFinished, Action<string>? onDragFailed, Vector2? grabPoint = null)
    {
        mouseGrip = grabPoint - Transform.Position.AsVector2() ?? DraggingAnchor;
        this.onDragFinished = onDragFinished;
        this.onDragFailed = onDragFailed;
        DisablePhysics();
        visualRootFollowingCoeff = Pointers.Primary.IsTouch ? 0 : 1;
        InDragging = true;
        LightUp(true);
        Env.Instance.Taptic.Make(HapticPreset.LightImpact);
        if (BlockType == TypeOfBlock.Balloon) Env.Instance.Sound.Balls.Play(Transform.Position);
        else Env.Instance.Sound.PartTakeToField.Play(Transform.Position);
        if (Stage != null) Stage.LastMovedBlockType = BlockType;
        if (HangsLoose) BalloonConnectionTarget.ShowAll(BlockType);
        UpdateDragging();
    }

    /// <summary>Where the pointer holds the block, and the cell where it would land; false if it may not stand there.</summary>
    public bool TryToSnap(out Vector3 worldPosition, out Vector3 worldSnappedPosition)
    {
        worldPosition = worldSnappedPosition = default;
        if (ConstructionUtils.MouseToWorld(Pointers.Primary.Position) is not { } pointer) return false;
        var construction = HostRoom.Construction!;
        var grid = construction.Grid;
        var stage = construction.CurrentStage!;

        bool isTouch = Pointers.Primary.IsTouch;
        worldPosition = isTouch ? new Vector3(pointer - DraggingAnchor, 0) + DraggingOffset : new(pointer - mouseGrip, DraggingOffset.Z);
        var cell = grid.SnapToGrid(worldPosition.AsVector2());
        // Whoever holds a balloon or weight by its body may aim at a joint with the pointer as well as with the knot.
        if (HangsLoose && !isTouch && !stage.IsValidePointForBalloon(worldPosition)) cell = grid.SnapToGrid(pointer);
        bool fits = IsAveryPointsOnAvailableGrid(grid, stage, MovePoints, cell)
            && IsAveryPointsOnAvailableGrid(grid, stage, ConnectionPoints, cell);
        worldSnappedPosition = fits ? new(cell, 0) : worldPosition;
        return fits;
    }

    /// <summary>Ticks once for each new cell, but not too often.</summary>
    public void CheckForNewSnappedPosition(Vector3 worldSnappedPosition)
    {
        if (worldSnappedPositionCached is { } cached && Vector3.DistanceSquared(cached, worldSnappedPosition) <= .1f) return;
        worldSnappedPositionCached = worldSnappedPosition;
        if (Time.Real <= prevSnappingEffectTime + SnappingEffectMinTime) return;
        prevSnappingEffectTime = Time.Real;
        Env.Instance.Taptic.Make(HapticPreset.LightImpact);
    }

    /// <summary>Each frame of a drag, and at once when it begins.</summary>
    public void UpdateDragging()
    {
        bool onGrid = TryToSnap(out var worldPosition, out var worldSnappedPosition);
        var stage = HostRoom.Construction!.CurrentStage!;
        bool isValid = onGrid && (!HangsLoose || stage.IsValidePointForBalloon(worldSnappedPosition));
        bool isFree = isValid && (HangsLoose || !stage.HasDuplicatesInThisPlace(this, worldSnappedPosition));
        if (!Pointers.Primary.IsHeld)
        {
            Release(isFree, worldSnappedPosition);
            return;
        }

        // Without a place under the finger it stays where it was.
        if (worldPosition != default) Transform.Position = worldPosition;
        // A new block comes up from under the finger.
        if (Pointers.Primary.IsTouch) visualRootPosition ??= VisualRoot.Position + new Vector3(0, -DraggingOffset.Y, DraggingOffset.Z);
        ShowShadow(isValid, isFree, worldSnappedPosition);
    }

    /// <summary>The hand is gone: as if the block had been let go where it can't stand.</summary>
    public void CancelDragging()
    {
        if (InDragging) Release(isAccepted: false, default);
    }

    void Release(bool isAccepted, Vector3 worldSnappedPosition)
    {
        InDragging = false;
        LightUp(false);
        IncreaseTouchPriority();
        HideShadow();
        Env.Instance.Taptic.Make(HapticPreset.LightImpact);
        BalloonConnectionTarget.DestroyAll();
        if (!isAccepted)
        {
            InDestroyingProcess = true;
            onDragFailed?.Invoke(ID);
            Destroy(SceneObject);
            return;
        }
        Transform.Position = worldSnappedPosition;
        visualRootFollowingCoeff = .5f;
        onDragFinished?.Invoke(this);
        TimerComponent.Create(SceneObject, PlacingEffectDelay, MakePlacingFX);
    }

    /// <summary>Each frame while the player builds.</summary>
    void UpdatePlacing()
    {
        if (InDragging) UpdateDragging();
        if (InDestroyingProcess) return;
        visualRootFollowingCoeff = MathF.Min(visualRootFollowingCoeff + Time.Delta, 1);
        if (VisualRoot == Transform) return;
        var target = ConstructionUtils.StraightenForCamera(Transform.Position) + visualRootOffset;
        var place = Vector3.Lerp(visualRootPosition ?? VisualRoot.Position, target, Time.ShareOf(visualRootFollowingCoeff, Time.Delta));
        visualRootPosition = place;
        if (VisualRoot.Position != place) VisualRoot.Position = place;
    }

    /// <summary>Puts what is seen where the block is.</summary>
    void SettleVisual()
    {
        visualRootFollowingCoeff = 1;
        visualRootPosition = null;
        if (VisualRoot != Transform) VisualRoot.Position = Transform.Position + visualRootOffset;
    }

    void ShowShadow(bool isValid, bool isFree, Vector3 worldSnappedPosition)
    {
        if (!isValid) worldSnappedPositionCached = null;
        if (ShadowQuad != null)
        {
            ShadowQuad.SceneObject.SetActive(isValid);
            if (isValid) ShadowQuad.Position = worldSnappedPosition + defaultShadowPosition + ShadowOffset;
            ShadowQuad.GetComponent<ShadowSwitcher>()?.SetColor(isFree ? GoodSnappedPlaceColor : BadSnappedPlaceColor);
        }
        if (isValid) CheckForNewSnappedPosition(worldSnappedPosition);
    }

    /// <summary>Gives the block a light rim, while it is held.</summary>
    void LightUp(bool isHeld)
    {
        foreach (var material in MaterialInstances) material.Halo = isHeld;
    }

    void HideShadow()
    {
        if (ShadowQuad != null) ShadowQuad.SceneObject.SetActive(false);
    }
}

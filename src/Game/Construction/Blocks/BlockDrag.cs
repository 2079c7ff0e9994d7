using Engine;

namespace Gameplay.Construction;

/// <summary>
/// The drag of one block: it follows the pointer, shows a shadow where it would land, and is placed or rejected on release.
/// It floats above a finger, which would cover it, and stays under a mouse pointer.
/// </summary>
sealed class BlockDrag(ConstructionBlock block, BlockVisual visual)
{
    /// <summary>How far a drag moves the shadow towards the camera, from its authored position.</summary>
    public const float ShadowDepth = 2.9f;

    /// <summary>In real seconds: the shortest pause between two snapping haptics, and the delay of the placing effect.</summary>
    const float SnappingEffectMinTime = .075f, PlacingEffectDelay = .025f;

    /// <summary>Two snapped positions within this squared distance are the same cell.</summary>
    const float SameCellDistanceSquared = .1f;

    static readonly Vector3 draggingOffset = new(0, 2, -2), shadowOffset = new(0, 0, -ShadowDepth);
    static readonly Color goodSnappedPlaceColor = new(1, 1, 1, .6f), badSnappedPlaceColor = new(1, 0, 0, 1);

    /// <summary>From a balloon's knot to the lower half of the balloon at rest. In a quick drag it trails behind.</summary>
    static readonly Vector2 balloonOffset = new(0, 1.5f);

    /// <summary>The viewport point, towards the palette, to which a rejected block is moved.</summary>
    static readonly Vector2 rejectionPoint = new(.5f, .35f);

    Action<ConstructionBlock>? onFinished;
    Action<string>? onFailed;
    Vector2 mouseGrip;
    Vector3 defaultShadowPosition;
    Vector3? lastSnappedPosition;
    double lastSnappingEffectTime;

    public bool IsActive { get; private set; }

    public bool IsRejected { get; private set; }

    /// <summary>Records the shadow's authored position, and hides it.</summary>
    public void InitShadow()
    {
        if (block.shadowQuad != null) defaultShadowPosition = block.shadowQuad.LocalPosition;
        HideShadow();
    }

    /// <param name="grabPoint">The world point where a placed block was grabbed; null for a new one.</param>
    public void Begin(Action<ConstructionBlock>? onDragFinished, Action<string>? onDragFailed, Vector2? grabPoint)
    {
        mouseGrip = grabPoint - block.Transform.Position.AsVector2() ?? block.DraggingAnchor;
        onFinished = onDragFinished;
        onFailed = onDragFailed;
        IsActive = true;
        visual.OnGrabbed(isEased: Pointers.Primary.IsTouch);
    }

    /// <inheritdoc cref="ConstructionBlock.TryToSnap"/>
    public bool TrySnap(out Vector3 heldPosition, out Vector3 snappedPosition)
    {
        heldPosition = default;
        snappedPosition = default;
        if (ConstructionUtils.MouseToWorld(Pointers.Primary.Position) is not { } pointer) return false;
        var grid = HostRoom.Construction!.Grid;
        var stage = HostRoom.Construction.CurrentStage!;

        bool isTouch = Pointers.Primary.IsTouch;
        heldPosition = isTouch
            ? new Vector3(pointer - block.DraggingAnchor, 0) + draggingOffset
            : new(pointer - mouseGrip, draggingOffset.Z);
        var cell = grid.SnapToGrid(heldPosition.AsVector2());
        if (block.IsAttachment && !isTouch) cell = FindJoint(stage, heldPosition.AsVector2(), pointer) ?? cell;
        bool fits = ConstructionBlock.IsAveryPointsOnAvailableGrid(grid, stage, block.MovePoints, cell)
            && ConstructionBlock.IsAveryPointsOnAvailableGrid(grid, stage, block.ConnectionPoints, cell);
        snappedPosition = fits ? new(cell, 0) : heldPosition;
        return fits;
    }

    /// <summary>Moves the block and its shadow while the pointer is down.</summary>
    /// <param name="heldPosition">Zero if the pointer's ray misses the level's plane; the block then stays where it was.</param>
    /// <param name="snappedPosition">Null where the block may not stand.</param>
    /// <param name="isFree">False if another block occupies that position.</param>
    public void Hold(Vector3 heldPosition, Vector3? snappedPosition, bool isFree)
    {
        if (heldPosition != default) block.Transform.Position = heldPosition;
        // A new block rises from under the finger.
        if (Pointers.Primary.IsTouch) visual.AppearFrom(new(0, -draggingOffset.Y, draggingOffset.Z));
        if (snappedPosition is not { } position)
        {
            lastSnappedPosition = null;
            HideShadow();
            return;
        }
        if (block.shadowQuad is not { } shadow) return;
        shadow.SceneObject.SetActive(true);
        shadow.Position = position + defaultShadowPosition + shadowOffset;
        shadow.GetComponent<ShadowSwitcher>()?.SetColor(isFree ? goodSnappedPlaceColor : badSnappedPlaceColor);
    }

    /// <inheritdoc cref="ConstructionBlock.CheckForNewSnappedPosition"/>
    public void OnSnapped(Vector3 position)
    {
        if (lastSnappedPosition is { } last && Vector3.DistanceSquared(last, position) <= SameCellDistanceSquared) return;
        lastSnappedPosition = position;
        if (Time.Real <= lastSnappingEffectTime + SnappingEffectMinTime) return;
        lastSnappingEffectTime = Time.Real;
        Env.Instance.Taptic.Make(HapticPreset.LightImpact);
    }

    /// <summary>Ends the drag and puts the block on a cell.</summary>
    public void Accept(Vector3 position)
    {
        End();
        block.Transform.Position = position;
        onFinished?.Invoke(block);
        TimerComponent.Create(block.SceneObject, PlacingEffectDelay, block.MakePlacingFX);
    }

    /// <summary>Ends the drag and destroys the block.</summary>
    public void Reject()
    {
        End();
        IsRejected = true;
        // Away from where it was dropped: the callback searches the path while the block is still in the stage's list.
        block.Transform.Position = new(ConstructionUtils.ViewportToWorld(rejectionPoint) ?? default, 0);
        onFailed?.Invoke(block.ID);
        EngineObject.Destroy(block.SceneObject);
    }

    /// <summary>
    /// The joint that a balloon or weight is meant for; null if it is well away from all. Only marked joints take one, so a near miss will
    /// do. Players aim with the knot, with the pointer on what they hold, or with the balloon itself.
    /// </summary>
    Vector2? FindJoint(ConstructionStage stage, Vector2 knot, Vector2 pointer)
    {
        const float hit = .5f, nearMiss = 1;
        return stage.FindPointForBalloon(knot, hit) ?? stage.FindPointForBalloon(pointer, hit) ?? stage.FindPointForBalloon(knot, nearMiss)
            ?? (block is ConstructionBlockBalloon ? stage.FindPointForBalloon(knot + balloonOffset, hit) : null);
    }

    void End()
    {
        IsActive = false;
        visual.OnReleased();
        block.IncreaseTouchPriority();
        HideShadow();
        Env.Instance.Taptic.Make(HapticPreset.LightImpact);
        BalloonConnectionTarget.DestroyAll();
    }

    void HideShadow() => block.shadowQuad?.SceneObject.SetActive(false);
}

/*
 * Shows where a dragged balloon or weight can be tied on, with one animated marker for each free
 * point. ShowAll copies the configured template to the points through Create, and Init picks the
 * mesh and starts the animation. From then on each marker runs itself frame by frame through
 * Starting, Idle and Destroying. Nobody keeps a list of markers: they poll one flag per world,
 * which DestroyAll raises and Create lowers.
 */
using Engine;
using Engine.Rendering;

namespace Gameplay.Construction;

/// <summary>The marker of a cell where the dragged balloon or weight can be tied on.</summary>
public sealed class BalloonConnectionTarget : Component
{
    public enum State { Starting, Idle, Destroying }

    public enum GameItemType { Balloon, Weight }

    /// <summary>Markers are drawn in front of the road.</summary>
    static readonly Vector3 offset = new(0, 0, -2);

    static readonly PerWorld<bool> needForDestroying = new(() => false);

    [Authored] public MeshRenderer? meshRendererBalloon, meshRendererWeight;
    [Authored] public Curve startingScaleCurve = Curve.Line(0, 1, 0, 1), startingAlphaCurve = Curve.Line(0, 1, 0, 1);
    [Authored] public Curve idleScaleCurve = Curve.Line(0, 1, 0, 1), idleAlphaCurve = Curve.Line(0, 1, 0, 1);
    [Authored] public Curve destroyingScaleCurve = Curve.Line(0, 1, 0, 1), destroyingAlphaCurve = Curve.Line(0, 1, 0, 1);

    /// <summary>
    /// This marker's own copy; null if the chosen renderer or its material is missing, and then
    /// only the scale animates.
    /// </summary>
    Material? material;
    Color color = Color.White;
    State currentState = State.Idle;
    float stateTime;

    /// <summary>Creates a marker at every balloon point of the current stage.</summary>
    public static void ShowAll(ConstructionBlock.TypeOfBlock dragged)
    {
        DestroyAll();
        if (HostRoom.Controller is not { Construction.CurrentStage: { } stage } room) return;
        if (Env.Instance.Config.Usefulls?.GetBehaviour<BalloonConnectionTarget>() is not { } template) return;
        // Any block other than a balloon gets the weight's mesh.
        var type = dragged == ConstructionBlock.TypeOfBlock.Balloon ? GameItemType.Balloon : GameItemType.Weight;
        foreach (var cell in stage.GetAllPointsForBalloon())
            template.Create(room.Transform, new(stage.Controller!.Grid.GridToWorld(cell), 0), type);
    }

    /// <summary>Makes every marker fade out and destroy itself.</summary>
    public static void DestroyAll() => needForDestroying.Value = true;

    /// <summary>Called on the template: creates a marker at a point in the parent's space.</summary>
    public BalloonConnectionTarget Create(Transform parent, Vector3 point, GameItemType gameItemType)
    {
        // Must come before Init, whose first update already reads the flag and would send the new
        // marker straight to Destroying.
        needForDestroying.Value = false;
        var copy = Instantiate(this, parent, keepWorldPose: true);
        copy.Transform.LocalPosition = ConstructionUtils.CompensateCameraTilt(point + offset);
        copy.Init(gameItemType);
        return copy;
    }

    public void Init(GameItemType gameItemType)
    {
        meshRendererBalloon?.SceneObject.SetActive(gameItemType == GameItemType.Balloon);
        meshRendererWeight?.SceneObject.SetActive(gameItemType == GameItemType.Weight);
        if ((gameItemType == GameItemType.Balloon ? meshRendererBalloon : meshRendererWeight) is { Material: { } shared } own)
        {
            // Copied because the alpha changes per marker; writing to the shared material would
            // fade everything drawn with it.
            material = new(shared);
            own.Material = material;
            color = material.Color;
        }
        SetState(State.Starting);
        // Applies the curves at time 0 now, so that the template's own scale and alpha are not
        // shown until the next frame.
        UpdateSelf();
    }

    public void SetState(State newState)
    {
        // The time restarts with each state because every curve is read from its own beginning.
        currentState = newState;
        stateTime = 0;
    }

    protected override void OnFrame()
    {
        // Unscaled, so markers animate even while game time is slowed or stopped.
        stateTime += Time.UnscaledDelta;
        UpdateSelf();
    }

    public void UpdateSelf()
    {
        switch (currentState)
        {
            case State.Starting:
                // The scale curve alone sets how long Starting and Destroying last; a longer alpha
                // curve is cut off.
                UpdateVisual(startingScaleCurve, startingAlphaCurve);
                if (needForDestroying.Value) SetState(State.Destroying);
                else if (stateTime > startingScaleCurve.LastTime) SetState(State.Idle);
                break;
            case State.Idle:
                UpdateVisual(idleScaleCurve, idleAlphaCurve);
                if (needForDestroying.Value) SetState(State.Destroying);
                break;
            // The flag is not read here, so lowering it cannot bring back a marker that is already
            // fading.
            case State.Destroying:
                UpdateVisual(destroyingScaleCurve, destroyingAlphaCurve);
                if (stateTime > destroyingScaleCurve.LastTime) Destroy(SceneObject);
                break;
        }
    }

    public void UpdateVisual(Curve scaleCurve, Curve alphaCurve)
    {
        Transform.LocalScale = new(scaleCurve.Evaluate(stateTime));
        // The curve replaces the material's alpha rather than multiplying it; only red, green and
        // blue survive from the material.
        color = color with { A = alphaCurve.Evaluate(stateTime) };
        if (material != null) material.Color = color;
    }
}

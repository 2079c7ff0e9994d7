using Engine;
using Engine.Rendering;

namespace Gameplay.Construction;

/// <summary>
/// The arrows at the ends of a block, which turn red and appear where the road stops. While
/// <see cref="AbTestData.needRedCrossesOnBrokenPath"/> is off they all count as green, and none is shown.
/// </summary>
public sealed class RoadArrows : Component
{
    const float WAVES_POWER = 1.8f, FXSIZE = 2;

    /// <summary>In real seconds. The stagger is the delay from one green arrow's animation to the next one's.</summary>
    const float EffectLifetime = 2, GreenAfterglow = 3, Stagger = .1f, LongAgo = 100000;

    [Authored] public Material? ArrowOnGreenMaterial, ArrowOnRedMaterial;

    /// <summary>At the start of the block, between its ends, and at its end.</summary>
    [Authored] public MeshRenderer? Arrow1, Arrow2, Arrow3, Arrow4;
    [Authored] public float greenSize = .3f, redSize = .4f;
    [Authored]
    public Curve WaveScaleCurve = Curve.Line(0, 1, 0, 1), WaveRotationCurve = Curve.Line(0, 0, 0, 0),
        GreenArrowsAnimation = Curve.Line(0, 1, 0, 1);

    ConstructionBlock block = null!;
    bool arrow1Green = true, arrow23Green = true, arrow4Green = true, allArrowsRescaleSameTime = true, inBuildingCached = true;
    float waveTime = LongAgo, greenArrowsAnimationTime = LongAgo;

    /// <summary>The number of the path search that the arrows show, from 0; -1 for none.</summary>
    int connectionHash = -1;

    /// <summary>Null when the visibility must be applied again.</summary>
    End? shown;

    enum End { None, Start, Finish }

    /// <summary>Whether the path search reached this block from either ground.</summary>
    public bool ConnectedToEarth { get; private set; }

    public bool StartPointConnected { get; private set; }

    public bool EndPointConnected { get; private set; }

    public bool InBuilding { get; private set; }

    /// <summary>Lets the red ends pulse, with an effect and a wave.</summary>
    public void MakeWaves(Particles? fx) => _ = new TryCatcher(SceneObject, _ =>
    {
        if (!arrow1Green) MakeWave(Arrow1!, fx);
        if (!arrow4Green) MakeWave(Arrow4!, fx);
        allArrowsRescaleSameTime = false;
        greenArrowsAnimationTime = 0;
        waveTime = 0;
    });

    protected override void OnCreated() => block = GetComponentInParent<ConstructionBlock>(includeInactive: true)!;

    protected override void OnStarted() => UpdateSelf();

    protected override void OnFrame() => UpdateSelf();

    void UpdateSelf()
    {
        InBuilding = HostRoom.IsBuilding;
        if (InBuilding != inBuildingCached) shown = null;
        inBuildingCached = InBuilding;
        CheckConnections();
        ShowArrows();
        Pulse();
        AnimateGreenArrows();
    }

    /// <summary>Reads the result of a new path search, unless only a rod, a balloon or a weight was moved.</summary>
    void CheckConnections()
    {
        if (block.Stage is not { } stage || stage.UnconnectedPointsHash == connectionHash
            || block.InitialWorldGridConnectionPoints.Count == 0) return;
        if (stage.WasSupportMovedLast) return;
        connectionHash = stage.UnconnectedPointsHash;
        allArrowsRescaleSameTime = true;
        greenArrowsAnimationTime = 0;
        ConnectedToEarth = stage.BlocksConnectedToEarth.Contains(block);
        bool startIsDead = stage.UnconnectedEndPoints.Contains(block.InitialWorldGridConnectionPoints[0]);
        bool endIsDead = stage.UnconnectedStartPoints.Contains(block.InitialWorldGridConnectionPoints[^1]);
        StartPointConnected = !startIsDead || ConnectedToEarth && endIsDead;
        EndPointConnected = !endIsDead || ConnectedToEarth && startIsDead;
        ColorArrows();
    }

    void ColorArrows()
    {
        var tuning = Env.Instance.ABTestData;
        if (tuning == null || Arrow1 == null || Arrow2 == null || Arrow3 == null || Arrow4 == null)
        {
            string missing = NoteIf(tuning == null, "ABConfig") + NoteIf(Arrow1 == null, nameof(Arrow1))
                + NoteIf(Arrow2 == null, nameof(Arrow2)) + NoteIf(Arrow3 == null, nameof(Arrow3)) + NoteIf(Arrow4 == null, nameof(Arrow4));
            Log.Error($"ERROR: {missing} on {SceneObject.Name}", this);
            return;
        }
        bool hasRed = tuning.needRedCrossesOnBrokenPath;
        arrow1Green = StartPointConnected || !hasRed;
        arrow4Green = EndPointConnected || !hasRed;
        arrow23Green = StartPointConnected || EndPointConnected || !hasRed;
        Arrow1.Material = MaterialOf(arrow1Green);
        Arrow2.Material = MaterialOf(arrow23Green);
        Arrow3.Material = MaterialOf(arrow23Green);
        Arrow4.Material = MaterialOf(arrow4Green);
        Arrow1.Transform.LocalScale = new(arrow1Green ? greenSize : redSize);
        Arrow4.Transform.LocalScale = new(arrow4Green ? greenSize : redSize);
    }

    static string NoteIf(bool isMissing, string name) => isMissing ? $" {name} is NULL;" : "";

    Material? MaterialOf(bool isGreen) => isGreen ? ArrowOnGreenMaterial : ArrowOnRedMaterial;

    /// <summary>Shows at most one red arrow; that at the finishing end takes precedence.</summary>
    void ShowArrows()
    {
        var redEnd = !arrow4Green ? End.Finish : !arrow1Green ? End.Start : End.None;
        var wanted = InBuilding && !block.InDragging && ConnectedToEarth ? redEnd : End.None;
        if (wanted == shown) return;
        shown = wanted;
        Arrow1?.SceneObject.SetActive(wanted == End.Start);
        Arrow2?.SceneObject.SetActive(false);
        Arrow3?.SceneObject.SetActive(false);
        Arrow4?.SceneObject.SetActive(wanted == End.Finish);
    }

    void Pulse()
    {
        waveTime += Time.UnscaledDelta;
        if (waveTime > MathF.Max(WaveScaleCurve.LastTime, WaveRotationCurve.LastTime)) return;
        if (!arrow1Green) Pulse(Arrow1!.Transform);
        if (!arrow4Green) Pulse(Arrow4!.Transform);
    }

    void Pulse(Transform arrow)
    {
        arrow.LocalScale = new(redSize * WaveScaleCurve.Evaluate(waveTime));
        arrow.LocalAngles = new(0, 0, WaveRotationCurve.Evaluate(waveTime));
    }

    void AnimateGreenArrows()
    {
        if (GreenArrowsAnimation.Keys.Count == 0) return;
        greenArrowsAnimationTime += Time.UnscaledDelta;
        if (greenArrowsAnimationTime > GreenArrowsAnimation.LastTime + GreenAfterglow) return;
        if (arrow1Green) Rescale(Arrow1, 0);
        if (arrow23Green) Rescale(Arrow2, Stagger);
        if (arrow23Green) Rescale(Arrow3, 2 * Stagger);
        if (arrow4Green) Rescale(Arrow4, 3 * Stagger);
    }

    void Rescale(MeshRenderer? arrow, float delay)
    {
        if (arrow == null) return;
        float time = greenArrowsAnimationTime - (allArrowsRescaleSameTime ? 0 : delay);
        arrow.Transform.LocalScale = new(greenSize * GreenArrowsAnimation.Evaluate(time));
    }

    void MakeWave(MeshRenderer arrow, Particles? fx)
    {
        ConstructionUtils.SpawnFX(fx?.SceneObject, SceneObject.Layer, arrow.Transform.Position, FXSIZE, EffectLifetime);
        block.Stage!.WaveSource!.CreateWave(arrow.Transform.Position, WAVES_POWER);
    }
}

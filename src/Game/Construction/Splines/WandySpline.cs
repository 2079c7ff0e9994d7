using Engine;
using Engine.Rendering;
using Ketterby;

namespace Gameplay.Construction;

/// <summary>The path highlight: a light with a trail that runs along the road, and jumps from portal to portal.</summary>
public sealed class WandySpline : Component
{
    const float SecondsAfterEnd = 2;

    /// <summary>Past the start of a segment, so that rounding can't select the one before.</summary>
    const float StepEpsilon = 1e-5f;

    /// <summary>It runs in front of the blocks.</summary>
    static readonly Vector3 offset = new(0, 0, -2);

    /// <summary>In units per second of game time.</summary>
    [Authored] public float speed = .5f;

    /// <summary>The parent of the trail and its particles; and the light itself, which is active while it runs.</summary>
    [Authored] public SceneObject? lineFX, lineMainNode;

    /// <summary>The effects at the end of an incomplete road and of a complete one.</summary>
    [Authored] public Particles? redPuffFX, greenPuffFX;

    readonly List<bool> inTeleport = [];
    Spline spline = null!;
    Action? onFinish;
    bool incompleted, inDestroying;
    bool? lineEnablingCached;
    float step, destroyingTime;
    int pause;

    /// <summary>Called on the template: starts a copy along the points. The callback runs once, at the last point.</summary>
    public WandySpline Create(
        Transform parent, IReadOnlyList<Vector3> points, IReadOnlyList<bool> inTeleport, bool incompleted, Action? onFinish)
    {
        var copy = Instantiate(this, parent);
        copy.Init(points, inTeleport, incompleted, onFinish);
        return copy;
    }

    public void Init(IReadOnlyList<Vector3> points, IReadOnlyList<bool> inTeleport, bool incompleted, Action? onFinish)
    {
        this.onFinish = onFinish;
        this.incompleted = incompleted;
        this.inTeleport.AddRange(inTeleport);
        if (points.Count == 1)
        {
            points = [points[0], points[0]];
            this.inTeleport.Add(inTeleport[0]);
        }
        spline = new(points);
        UpdateSelf();
    }

    /// <summary>Switches the light and the emission of its trail on or off.</summary>
    public void SwitchLine(bool enabled)
    {
        if (lineEnablingCached == enabled) return;
        lineEnablingCached = enabled;
        if (lineFX != null)
        {
            foreach (var particles in lineFX.GetComponentsInChildren<Particles>(includeInactive: true)) particles.IsEmitting = enabled;
            foreach (var trail in lineFX.GetComponentsInChildren<TrailRenderer>(includeInactive: true)) trail.IsEmitting = enabled;
        }
        lineMainNode?.SetActive(enabled);
    }

    protected override void OnFrame()
    {
        step = spline.Length == 0 ? 1 : MathF.Min(step + Time.Delta * speed / spline.Length, 1);
        UpdateSelf();
        if (step >= 1) End();
    }

    void End()
    {
        if (!inDestroying)
        {
            inDestroying = true;
            SwitchLine(false);
            (incompleted ? redPuffFX : greenPuffFX)?.Play();
            onFinish?.Invoke();
        }
        destroyingTime += Time.Delta;
        if (destroyingTime > SecondsAfterEnd) Destroy(SceneObject);
    }

    void UpdateSelf()
    {
        if (pause > 0)
        {
            pause--;
            return;
        }
        var point = spline.GetPoint(step, out int previous, out int next, out bool isLast);
        while (!isLast && inTeleport[previous] && inTeleport[next])
        {
            // Straight to the other portal, even at time scale 0.
            step = next / (float)(inTeleport.Count - 1);
            point = spline.GetPoint(step + StepEpsilon, out previous, out next, out isLast);
            SwitchLine(false);
            pause = 1;
        }
        Transform.LocalPosition = ConstructionUtils.CompensateCameraTilt(point + offset);
        if (pause == 0 && !inDestroying) SwitchLine(true);
    }
}

using Engine;
using Engine.Rendering;
using Ketterby;

namespace Gameplay.Construction;

/// <summary>A light that runs along the road and leaves a trail. It leaps from gate to gate.</summary>
public sealed class WandySpline : Component
{
    const float SecondsAfterEnd = 2;

    /// <summary>Units a second.</summary>
    [Authored] public float speed = .5f;

    /// <summary>The trail, with all particles below it; and what else is seen of the light while it runs.</summary>
    [Authored] public SceneObject? lineFX, lineMainNode;

    /// <summary>Played at the end of a road that isn't whole, and of one that is.</summary>
    [Authored] public Particles? redPuffFX, greenPuffFX;

    readonly List<bool> inTeleport = [];
    Spline spline = null!;
    Action? onFinish;
    bool incompleted, inDestroying;
    bool? lineEnablingCached;
    float step, destroyingTime;
    int pause;

    /// <summary>Called on the template.</summary>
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
            // Straight to the other gate, whatever the frame's time.
            step = next / (float)(inTeleport.Count - 1);
            point = spline.GetPoint(step + 1e-5f, out previous, out next, out isLast);
            SwitchLine(false);
            pause = 1;
        }
        Transform.LocalPosition = point + new Vector3(0, 0, -.2f);
        if (pause == 0 && !inDestroying) SwitchLine(true);
    }
}

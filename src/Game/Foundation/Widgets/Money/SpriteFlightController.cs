using Engine;

/// <summary>A burst of sprites that fly from a start point to this object.</summary>
public class SpriteFlightController : Component
{
    [Authored] public SceneObject originalSprite = null!;

    /// <summary>The highest scatter speed, in world units per second.</summary>
    [Authored] public float SpawnSpeed = 1;
    [Authored] public int flyingItemsCount = 12;

    /// <summary>The progress towards the target, and the scale, over unscaled seconds.</summary>
    [Authored] public Curve flightCurve = Curve.Smooth, scaleCurve = new(new CurveKey(0, 1));

    readonly List<(Transform Item, Vector3 Direction)> items = [];

    Vector3 start, itemScale;
    Action? onFinished;
    float flightTime;
    bool isFlying;

    /// <summary>Starts a flight at the depth of this object. The sprites take their size from the curve alone.</summary>
    public virtual void ProcessFlyingAnimation(Transform startTransform, Action? onFinished) =>
        StartFlight(startTransform.Position with { Z = Transform.Position.Z }, Vector3.One, onFinished);

    /// <summary>Each flight runs on a copy of this object, so that several may be under way.</summary>
    /// <param name="from">A world position.</param>
    /// <param name="scale">The local scale that <see cref="scaleCurve"/> multiplies.</param>
    /// <param name="onFinished">Called when the sprites have arrived.</param>
    protected void StartFlight(Vector3 from, Vector3 scale, Action? onFinished)
    {
        var flight = Instantiate(this, Transform.Parent);
        flight.Transform.LocalScale = Transform.LocalScale;
        flight.Transform.LocalPosition = Transform.LocalPosition;
        flight.Begin(from, scale, onFinished);
    }

    protected override void OnFrame()
    {
        if (!isFlying) return;
        flightTime += Time.UnscaledDelta;
        float progress = Math.Clamp(flightCurve.Evaluate(flightTime), 0, 1), scale = scaleCurve.Evaluate(flightTime);
        foreach (var (item, direction) in items)
        {
            item.Position = Vector3.Lerp(start + direction * flightTime, Transform.Position, progress);
            item.LocalScale = itemScale * scale;
        }
        if (flightTime < flightCurve.LastTime) return;
        isFlying = false;
        Destroy(SceneObject);
        onFinished?.Invoke();
    }

    void Begin(Vector3 from, Vector3 scale, Action? callback)
    {
        start = from;
        itemScale = scale;
        onFinished = callback;
        isFlying = true;
        for (int i = 0; i < flyingItemsCount; i++)
        {
            var item = Instantiate(originalSprite, Transform);
            item.Name = $"item{i}";
            item.Transform.Position = start;
            item.Transform.LocalScale = new(.0001f);
            item.SetActive(true);
            items.Add((item.Transform, (GameRandom.InsideSphere() * SpawnSpeed) with { Z = 0 }));
        }
    }
}

using Engine;

namespace Modules.UiKit;

/// <summary>Bursts of coins or stars that drift apart and fly to a target. Several may fly at once.</summary>
public sealed class CoinsFlightController : Component
{
    /// <summary>Holds the coins; they fly to its origin.</summary>
    [Authored] public Transform targetRoot = null!;
    [Authored] public SceneObject coinPrefab = null!;
    [Authored] public Curve flightOutCure = Curve.Linear;
    [Authored] public float flightOutTime = .4f;
    [Authored] public Curve flightCurve = Curve.Linear;
    [Authored] public float flightTime = .5f;
    [Authored] public float scaleTime = .2f;
    [Authored] public int flyingCoinsCount = 5;

    /// <summary>How far they drift to each side, in the root's units.</summary>
    [Authored] public float movementRandomSide = 60;

    /// <summary>The length of a burst, in seconds.</summary>
    public float AnimationTime => flightOutTime + flightTime;

    public void ProcessCoinsAnimation(Transform startTransform, Action? onFinished)
    {
        var coins = new List<SceneObject>(flyingCoinsCount);
        var burst = new Sequence().WithTarget(this);
        for (int i = 0; i < flyingCoinsCount; i++)
        {
            var coin = Instantiate(coinPrefab, targetRoot);
            coins.Add(coin);
            coin.Name = $"Coin{i}";
            var transform = coin.Transform;
            transform.Position = startTransform.Position;
            transform.LocalPosition = transform.LocalPosition with { Z = 0 };
            transform.LocalScale = Vector3.Zero;
            float side = movementRandomSide;
            var drift = new Vector3(GameRandom.Range(-side, side), GameRandom.Range(-side, side), 0);
            burst.Insert(0, transform.ScaleTo(1, scaleTime));
            burst.Insert(0, transform.LocalMoveTo(transform.LocalPosition + drift, flightOutTime).Eased(flightOutCure));
            burst.Insert(flightOutTime, transform.LocalMoveTo(Vector3.Zero, flightTime).Eased(flightCurve));
        }
        burst.OnComplete(() =>
        {
            foreach (var coin in coins) Destroy(coin);
            onFinished?.Invoke();
        });
    }

    /// <summary>Completes the running bursts, so that their callbacks still run.</summary>
    protected override void OnDisabled() => Tweens.Kill(this, complete: true);
}

using Engine;

namespace Modules.UiKit.Builder;

/// <summary>A balloon that drifts up and down around its local height, differently each time.</summary>
public class HotAirBalloon : Component
{
    const float Reach = 3, WobbleHeight = .1f;

    // In seconds.
    const float ShortestMove = 3, LongestMove = 5, LongestIdle = 5;

    float positionY;

    /// <summary>Starts a move to a random height.</summary>
    /// <param name="range">The least and the greatest distance above the resting height.</param>
    public Tween GetMoveTweener(Vector2 range) =>
        Transform.LocalMoveYTo(positionY + GameRandom.Range(range.X, range.Y), GameRandom.Range(ShortestMove, LongestMove))
            .Eased(Ease.Linear);

    /// <summary>Starts a slight wobble of random length.</summary>
    public Tween GetIdle() =>
        Transform.ShakePosition(new(0, WobbleHeight, 0), GameRandom.Range(0, LongestIdle), vibrato: GameRandom.Range(1, 3), randomness: 0);

    protected override void OnCreated() => positionY = Transform.LocalPosition.Y;

    protected override void OnStarted() => Drift();

    protected override void OnDestroyed() => Tweens.Kill(this);

    void Drift() => new Sequence().WithId(this).OnComplete(Drift)
        .Append(GetMoveTweener(new(0, Reach))).Append(GetIdle())
        .Append(GetMoveTweener(new(-Reach, 0))).Append(GetIdle());
}

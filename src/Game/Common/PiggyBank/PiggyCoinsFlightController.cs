using Engine;

/// <summary>The flight of coins into the piggy bank. It keeps the depth of the start point and the scale of the coin's template.</summary>
public sealed class PiggyCoinsFlightController : SpriteFlightController
{
    public override void ProcessFlyingAnimation(Transform startTransform, Action? onFinished) =>
        StartFlight(startTransform.Position, originalSprite.Transform.LocalScale, onFinished);
}

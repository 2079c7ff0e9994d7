using Engine;
using Engine.Interface;

namespace Gameplay;

/// <summary>Sideways shake of a button that is clicked although its action is not possible.</summary>
public sealed class ShakeOnReject : Component
{
    const float Amplitude = 9, Duration = .35f;

    protected override void OnCreated() => GetComponent<Button>()?.Clicked += Shake;

    protected override void OnDisabled() => Tweens.Kill(this, complete: true);

    void Shake()
    {
        Tweens.Kill(this, complete: true);
        Transform.PunchPosition(new(Amplitude, 0, 0), Duration).Unscaled().WithId(this);
    }
}

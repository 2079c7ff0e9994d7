using Engine;
using Engine.Interface;

namespace Gameplay;

/// <summary>Sideways shake of a button that is clicked although its action is not possible.</summary>
public sealed class ShakeOnReject : Component
{
    const float Amplitude = 9, Duration = .35f;

    Button? button;

    protected override void OnEnabled()
    {
        button = GetComponent<Button>();
        if (button != null) button.Clicked += Shake;
    }

    protected override void OnDisabled()
    {
        if (button != null) button.Clicked -= Shake;
        Tweens.Kill(this, complete: true);
    }

    void Shake()
    {
        Tweens.Kill(this, complete: true);
        Transform.PunchPosition(new(Amplitude, 0, 0), Duration).Unscaled().WithId(this);
    }
}

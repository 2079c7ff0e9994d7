using Engine;
using Engine.Interface;

namespace Gameplay;

/// <summary>Lets a button shake its head when it is pressed in vain.</summary>
public sealed class ShakeOnReject : Component
{
    const float Way = 9, Length = .35f;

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
        Transform.PunchPosition(new(Way, 0, 0), Length).Unscaled().WithId(this);
    }
}

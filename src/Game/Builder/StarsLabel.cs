using Engine;
using Engine.Interface;

namespace Metagame;

/// <summary>The label of the player's stars. After a payment the number counts down and its object pulses.</summary>
public sealed class StarsLabel : Component
{
    const float CountTime = .5f, PunchStrength = .25f;

    [Authored] public Label label = null!;

    int shown;

    static int Stars => Env.Instance.Inventory.Stars.Count;

    protected override void OnEnabled()
    {
        Tweens.Complete(this);
        shown = Stars;
        Show(shown);
    }

    protected override void OnFrame()
    {
        if (shown == Stars) return;
        Tweens.Complete(this);
        Tween.Value(shown, Stars, CountTime, Show).WithId(this);
        Transform.PunchScale(new(PunchStrength, PunchStrength, 0), CountTime, vibrato: 4).WithId(this);
        shown = Stars;
    }

    void Show(float count) => label.Text = $"{MathF.Round(count):0}";
}

/*
 * Shows lap progress either at once or with a fill tween and a scale pulse on the number;
 * Initialize has to run before an animated call, because it loads the pulse from the authored
 * animation.
 */
using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The laps that are done, as a number and as a bar.</summary>
public sealed class MonopolyLapsBar : Component
{
    [Authored] public Transform scaleLapsNumberRoot = null!;
    [Authored] public Label lapsNumberText = null!;
    [Authored] public Image barFillImage = null!;
    [Authored] public VectorAnimation laspScaleAnimation = new();

    /// <summary>In seconds.</summary>
    [Authored] public float lapsFillDuration;

    readonly VectorAnimation lapsNumberScaleAnimation = new();

    public void Initialize() => lapsNumberScaleAnimation.SetupData(laspScaleAnimation);

    public void Deinitialize() => Tweens.Kill(this);

    /// <summary>A maximum of 0 leaves the bar empty.</summary>
    public void PlayAnimation(int lapsNumber, int lapsNumberMax, bool isImmediately)
    {
        // The cast keeps the fraction: 3 laps of 4 give 0.75, where integer division would give 0.
        float fill = lapsNumberMax > 0 ? (float)lapsNumber / lapsNumberMax : 0;
        if (isImmediately)
        {
            barFillImage.Fill = fill;
            WriteLaps();
            return;
        }
        // The old text stays until the forward scaling ends. The callback then starts the way back
        // and writes the new number, so the text changes at the turn of the pulse.
        lapsNumberScaleAnimation.Play(Scale, this, () =>
        {
            lapsNumberScaleAnimation.Play(Scale, this, isReversed: true);
            WriteLaps();
        });
        barFillImage.FillTo(fill, lapsFillDuration).WithId(this);

        void WriteLaps() => lapsNumberText.Text = $"LAPS {lapsNumber}/{lapsNumberMax}";
    }

    void Scale(Vector3 scale) => scaleLapsNumberRoot.LocalScale = scale;
}

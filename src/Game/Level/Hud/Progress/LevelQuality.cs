using Engine;
using Engine.Interface;

namespace Gameplay;

/// <summary>How well the level goes, from 0 to 3: as a bar and as stars.</summary>
public sealed class LevelQuality : Component
{
    const float Best = 3, Speed = 5, Settled = .002f;

    [Authored] public CanvasGroup? canvasGroup;
    [Authored] public Image fillProgressImage = null!;
    [Authored] public ShowHideScaleAnimationObject[] stars = new ShowHideScaleAnimationObject[3];

    float qualityValue = Best, targetQuality = Best;

    public float CurrentQuality => targetQuality;

    /// <summary>What is shown runs after the new value from the last one.</summary>
    public void SetQuality(float value)
    {
        (qualityValue, targetQuality) = (targetQuality, Math.Clamp(value, 0, Best));
        Update();
    }

    public void SetAlpha(float value)
    {
        if (canvasGroup != null) canvasGroup.Alpha = value;
    }

    protected override void OnFrame() => Update();

    void Update()
    {
        qualityValue = float.Lerp(qualityValue, targetQuality, MathF.Min(Time.Delta * Speed, 1));
        if (MathF.Abs(targetQuality - qualityValue) < Settled) qualityValue = targetQuality;
        fillProgressImage.Fill = qualityValue / Best;
        int count = qualityValue <= 0 ? 0 : (int)MathF.Floor(qualityValue) + 1;
        for (int i = 0; i < stars.Length; i++)
        {
            var star = stars[i];
            bool isVisible = i < count;
            if (star.IsAnimating || star.SceneObject.ActiveSelf == isVisible) continue;
            if (isVisible) star.Show(withOutAnimation: true);
            else star.Hide();
        }
    }
}

/*
 * Clamps the quality to 0 to 3 and eases the shown value towards it, redrawing the bar and stars
 * on each frame and at once when the quality is set.
 */
using Engine;
using Engine.Interface;
using Foundation;

namespace Gameplay;

/// <summary>The display of the level's quality, from 0 to 3, as a bar and as stars.</summary>
public class LevelQuality : Component
{
    const float Best = 3;

    [Authored] public CanvasGroup? canvasGroup;
    [Authored] public Image fillProgressImage = null!;
    [Authored] public ShowHideScaleAnimationObject[] stars = new ShowHideScaleAnimationObject[3];

    readonly SmoothedValue quality = new(Best);

    /// <summary>
    /// The value last set, which the display may still be approaching.
    /// </summary>
    public float CurrentQuality => quality.Target;

    public void SetQuality(float value)
    {
        quality.Set(Math.Clamp(value, 0, Best));
        Update();
    }

    public void SetAlpha(float value)
    {
        if (canvasGroup != null) canvasGroup.Alpha = value;
    }

    protected override void OnFrame() => Update();

    void Update()
    {
        quality.Advance();
        fillProgressImage.Fill = quality.Shown / Best;
        // A started point earns its star: 1.2 shows two and 0 none. At 3 the count is 4, which the
        // loop's bound absorbs.
        int count = quality.Shown <= 0 ? 0 : (int)MathF.Floor(quality.Shown) + 1;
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

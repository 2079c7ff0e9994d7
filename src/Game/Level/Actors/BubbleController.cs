/*
 * Shows one of two bubbles at a time, stars or curses, each started by its own animator trigger.
 * Show begins with Hide, so a caller may switch bubbles without hiding first.
 */
using Engine;
using Engine.Animation;
using Engine.Rendering;

namespace Gameplay.Character;

/// <summary>The speech bubble over the hero's head.</summary>
public sealed class BubbleController : Component
{
    public static readonly int StarsKey = Animator.IdOf("Stars"), BadWordsKey = Animator.IdOf("BadWords");

    [Authored] public Animator animator = null!;
    [Authored] public SceneObject starsBubble = null!, badWordsBubble = null!;
    [Authored] public List<SpriteRenderer> stars = [];
    [Authored] public Sprite activeStar = null!, inactiveStar = null!;

    /// <summary>Shows a number of stars, rounded up, or else the curses over a broken road.</summary>
    public void Show(bool showStars, float starsCount)
    {
        Hide();
        Env.Instance.Taptic.Make(HapticPreset.HeavyImpact);
        // Resets the animator before the new trigger, so the last bubble's state does not carry
        // over.
        animator.Rebind();
        (showStars ? starsBubble : badWordsBubble).SetActive(true);
        animator.SetTrigger(showStars ? StarsKey : BadWordsKey);
        if (!showStars) return;
        // A count of 2.1 is rounded up to 3 and lights indices 0 to 2; zero lights none, and a
        // count above the list's size lights all.
        for (int i = 0; i < stars.Count; i++) stars[i].Sprite = i < MathF.Ceiling(starsCount) ? activeStar : inactiveStar;
    }

    public void Hide()
    {
        starsBubble.SetActive(false);
        badWordsBubble.SetActive(false);
    }
}

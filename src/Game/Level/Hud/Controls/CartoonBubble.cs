using Engine;
using Engine.Animation;

namespace Gameplay;

/// <summary>The bubble in which a story tells what the hero is after.</summary>
public sealed class CartoonBubble : Component
{
    /// <summary>Has a state for each cartoon.</summary>
    [Authored] public Animator skeletonAnimation = null!;

    public void Init() => Hide();

    public void Hide() => SceneObject.SetActive(false);

    /// <returns>How many seconds it takes; 0 if there is no such cartoon.</returns>
    public float ShowAnimation(string animationId)
    {
        SceneObject.SetActive(true);
        skeletonAnimation.Play(animationId);
        return skeletonAnimation.Controller?.Find(animationId)?.Clip.Length ?? 0;
    }
}

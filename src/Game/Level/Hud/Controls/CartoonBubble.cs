using Engine;
using Engine.Animation;

namespace Gameplay;

/// <summary>The comic bubble of a story's opening cartoon.</summary>
public sealed class CartoonBubble : Component
{
    /// <summary>The animator, with a state for each cartoon.</summary>
    [Authored] public Animator skeletonAnimation = null!;

    public void Init() => Hide();

    public void Hide() => SceneObject.SetActive(false);

    /// <returns>The animation's length in seconds; 0 for an unknown id.</returns>
    public float ShowAnimation(string animationId)
    {
        SceneObject.SetActive(true);
        skeletonAnimation.Play(animationId);
        return skeletonAnimation.Controller?.Find(animationId)?.Clip.Length ?? 0;
    }
}

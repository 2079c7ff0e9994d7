/*
 * Advances its animators once per frame, in the order they were added, from a step that the
 * constructor hooks into the animation phase. Add and Remove may be called from within an Advance,
 * since the list never shrinks during the loop.
 */
namespace Engine.Animation;

/// <summary>Moves on all active animators each frame, after the tweens.</summary>
sealed class AnimatorRunner
{
    readonly List<Animator?> animators = [];

    public AnimatorRunner()
    {
        Tweens.JoinFrame();
        World.Current.At(FramePhase.Animation, Step);
    }

    public void Add(Animator animator) => animators.Add(animator);

    public void Remove(Animator animator)
    {
        int place = animators.IndexOf(animator);
        // Blanked so that the indices in Step stay valid; the sweep at its end drops the entry.
        if (place >= 0) animators[place] = null;
    }

    void Step()
    {
        int count = animators.Count;
        for (int i = 0; i < count; i++)
        {
            if (animators[i] is not { } animator) continue;
            try
            {
                animator.Advance(animator.IsUnscaled ? Time.UnscaledDelta : Time.Delta);
            }
            catch (Exception error)
            {
                // Caught for each animator, so that one failure does not cost the others their
                // frame.
                Log.Exception(error, animator);
            }
        }
        animators.RemoveAll(static animator => animator is null);
    }
}

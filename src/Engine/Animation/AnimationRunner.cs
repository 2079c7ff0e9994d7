/*
 * Advances the registered animation sources once per frame, each with scaled or unscaled time as
 * it asks. The first Add or Remove creates the runner, which hooks Step into the frame. Sources
 * may come and go while Step runs, because removal only blanks an entry and the blanks are swept
 * after the loop.
 */
namespace Engine.Animation;

/// <summary>An animation source that is updated every frame while its component is active.</summary>
interface IAnimated
{
    bool IsUnscaled { get; }

    void Advance(float seconds);
}

/// <summary>Updates all active animators and skeletons each frame, after the tweens.</summary>
sealed class AnimationRunner
{
    static readonly PerWorld<AnimationRunner> current = new(() => new AnimationRunner());

    readonly List<IAnimated?> members = [];

    AnimationRunner()
    {
        Tweens.JoinFrame();
        World.Current.At(FramePhase.Animation, Step);
    }

    public static void Add(IAnimated member) => current.Value.members.Add(member);

    public static void Remove(IAnimated member)
    {
        var members = current.Value.members;
        int index = members.IndexOf(member);
        // Taking the entry out here would shift the later ones down, and a running Step would skip
        // one of them.
        if (index >= 0) members[index] = null;
    }

    void Step()
    {
        // Members added during the loop lie past this count and first advance in the next frame.
        int count = members.Count;
        for (int i = 0; i < count; i++)
        {
            if (members[i] is not { } member) continue;
            try
            {
                member.Advance(member.IsUnscaled ? Time.UnscaledDelta : Time.Delta);
            }
            catch (Exception error)
            {
                // A failing member stays registered, and those after it still advance.
                Log.Unhandled(error, member as Component);
            }
        }
        members.RemoveAll(static member => member is null);
    }
}

namespace Engine.Animation;

/// <summary>What moves on by itself while its component is active.</summary>
interface IMoving
{
    bool IsUnscaled { get; }

    void Advance(float seconds);
}

/// <summary>Moves on all that is active each frame, after the tweens.</summary>
sealed class AnimationRunner
{
    static readonly PerWorld<AnimationRunner> current = new(() => new AnimationRunner());

    readonly List<IMoving?> members = [];

    AnimationRunner()
    {
        Tweens.JoinFrame();
        World.Current.At(FramePhase.Animation, Step);
    }

    public static void Add(IMoving one) => current.Value.members.Add(one);

    public static void Remove(IMoving one)
    {
        var members = current.Value.members;
        int place = members.IndexOf(one);
        if (place >= 0) members[place] = null;
    }

    void Step()
    {
        int count = members.Count;
        for (int i = 0; i < count; i++)
        {
            if (members[i] is not { } one) continue;
            try
            {
                one.Advance(one.IsUnscaled ? Time.UnscaledDelta : Time.Delta);
            }
            catch (Exception error)
            {
                Log.Unhandled(error, one as Component);
            }
        }
        members.RemoveAll(static one => one is null);
    }
}

/*
 * Keeps a list of tweens per world and advances it once in each animation phase. Tween's
 * constructor registers every tween through Add, and the static searches forward to the runner's
 * list. Stopping a tween only clears IsRunning; counts and searches skip such entries until the
 * next Step drops them.
 */
namespace Engine;

/// <summary>The registry of running tweens, searched by id or target. A null key matches nothing.</summary>
public static class Tweens
{
    static readonly PerWorld<Runner> runner = new(() => new Runner());

    public static int Count => runner.Value.Count;

    /// <summary>See <see cref="Tween.Kill"/>.</summary>
    public static void Kill(object? idOrTarget, bool complete = false) =>
        runner.Value.Each(idOrTarget, complete ? static tween => tween.Kill(true) : static tween => tween.Kill());

    /// <summary>See <see cref="Tween.Complete"/>.</summary>
    public static void Complete(object? idOrTarget, bool withCallbacks = true) =>
        runner.Value.Each(idOrTarget, withCallbacks ? static tween => tween.Complete() : static tween => tween.Complete(false));

    /// <summary>See <see cref="Tween.Rewind"/>.</summary>
    public static void Rewind(object? idOrTarget) => runner.Value.Each(idOrTarget, static tween => tween.Rewind());

    public static Tween? Find(object? idOrTarget) => runner.Value.Find(idOrTarget);

    public static bool AnyOf(object? idOrTarget) => Find(idOrTarget) != null;

    /// <summary>
    /// Called from Tween's base constructor, before the body of the derived one has run, so the
    /// tween can only be stored here, not used.
    /// </summary>
    internal static void Add(Tween tween) => runner.Value.Add(tween);

    /// <summary>Ensures that tweens update before the next subscriber to the animation phase.</summary>
    internal static void JoinFrame() => _ = runner.Value;

    sealed class Runner
    {
        readonly List<Tween> running = [];

        public Runner() => World.Current.At(FramePhase.Animation, Step);

        public int Count
        {
            get
            {
                int count = 0;
                foreach (var tween in running) if (IsListed(tween)) count++;
                return count;
            }
        }

        public void Add(Tween tween) => running.Add(tween);

        /// <summary>Visits the tweens that match on entry; the action may start and kill others.</summary>
        public void Each(object? key, Action<Tween> action)
        {
            // Tweens that the action creates land beyond this count and aren't visited. Stopped
            // ones keep their place, so the indexes stay valid.
            int count = running.Count;
            for (int i = 0; i < count; i++) if (Matches(running[i], key)) action(running[i]);
        }

        public Tween? Find(object? key)
        {
            foreach (var tween in running) if (Matches(tween, key)) return tween;
            return null;
        }

        void Step()
        {
            // Tweens created by callbacks during this pass are first advanced in the next one, but
            // the compaction below runs over the whole list and keeps them. With a, b, c and b
            // stopped, c moves to index 1, kept ends at 2 and one entry is cut, so the order
            // survives.
            int count = running.Count, kept = 0;
            for (int i = 0; i < count; i++) if (IsListed(running[i])) running[i].Advance();
            for (int i = 0; i < running.Count; i++) if (IsListed(running[i])) running[kept++] = running[i];
            running.RemoveRange(kept, running.Count - kept);
        }

        /// <summary>
        /// A nested tween fails this test, so Step neither advances nor keeps it.
        /// </summary>
        static bool IsListed(Tween tween) => tween.IsRunning && !tween.IsNested;

        static bool Matches(Tween tween, object? key) =>
            key != null && IsListed(tween) && (IsSame(tween.Id, key) || ReferenceEquals(tween.Target, key));

        /// <summary>
        /// Boxed values differ by reference, so an id of 5 matches another boxed 5 only through
        /// Equals. Other classes match by identity, even if they override Equals.
        /// </summary>
        static bool IsSame(object? own, object key) => ReferenceEquals(own, key) || own is string or ValueType && own.Equals(key);
    }
}

/*
 * Advances coroutines in two passes: Step resumes those whose wait is over, and StepLast those
 * that wait for the frame's end. Start already runs a routine up to its first yield. Stopping only
 * empties a routine's stack; the list shrinks nowhere but at the end of StepLast, so indices stay
 * valid while routines start or stop others.
 */
using System.Collections;

namespace Engine;

sealed class Routines
{
    readonly List<Routine> running = [];

    public Routine Start(Component owner, IEnumerator steps)
    {
        var routine = new Routine(owner, steps);
        if (!owner.IsActive)
        {
            Log.Error($"A routine can't start on the inactive \"{owner.SceneObject.Path}\".", owner);
            routine.Stop();
            return routine;
        }
        owner.HasRoutines = true;
        running.Add(routine);
        Step(routine);
        return routine;
    }

    public void StopAll(Component owner)
    {
        owner.HasRoutines = false;
        foreach (var routine in running) if (ReferenceEquals(routine.Owner, owner)) routine.Stop();
    }

    public void Step()
    {
        // Routines started during this pass are appended beyond the count and have already taken
        // their step in Start.
        int count = running.Count;
        for (int i = 0; i < count; i++) if (running[i].Waiting != Wait.FrameEnd && running[i].LastFrame != Time.Frame) Step(running[i]);
    }

    /// <summary>Resumes the routines that wait for the end of the frame, and removes the finished ones.</summary>
    public void StepLast()
    {
        int count = running.Count;
        for (int i = 0; i < count; i++) if (running[i].Waiting == Wait.FrameEnd) Step(running[i]);
        if (count > 0) running.RemoveAll(static routine => !routine.IsRunning);
    }

    static void Step(Routine routine)
    {
        // FrameEnd is due at infinity and so is never over; without the exception, StepLast could
        // not resume its routines.
        if (routine.Waiting is { IsOver: false } && routine.Waiting != Wait.FrameEnd) return;
        routine.Waiting = null;
        routine.LastFrame = Time.Frame;
        try
        {
            while (routine.Steps.TryPeek(out var steps))
            {
                bool hasNext = steps.MoveNext();
                // It may have stopped itself.
                if (!routine.IsRunning) return;
                if (!hasNext)
                {
                    // The loop goes on with the parent at once, so the end of a nested enumerator
                    // costs no extra frame.
                    routine.Steps.Pop();
                    continue;
                }
                if (steps.Current is not IEnumerator inner)
                {
                    routine.Waiting = steps.Current as Wait;
                    return;
                }
                routine.Steps.Push(inner);
            }
        }
        catch (Exception error)
        {
            routine.Stop();
            Log.Unhandled(error, routine.Owner);
        }
    }
}

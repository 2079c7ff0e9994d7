using System.Collections;
using Engine;
using Engine.Physics;
using static Gameplay.GameplayRoomState;
using MouldState = Gameplay.AxeCreationController.State;

namespace Gameplay.Construction;

/// <summary>Plays gestures in the current bonus level through the real pointer. Every routine stops when the level is over.</summary>
public sealed class BonusFinger
{
    /// <summary>Real seconds: a look at the level before the first move, the pause after each move, the length of a tap.</summary>
    const float FirstLook = 1.2f, Pause = .35f, TapLength = .08f;

    /// <summary>In units a second.</summary>
    const float UsualSpeed = 6, SweepSpeed = 40;

    /// <summary>A sweep's rows overlap for the narrowest pen, and reach from above the sand to below it.</summary>
    const float SweepStep = .5f, SweepTop = 12.6f, SweepBottom = 2;

    /// <summary>Added to every point of a gesture, in units: no real finger is exact.</summary>
    public Vector2 Offset { get; init; }

    /// <summary>Whether a bonus level is running and takes input.</summary>
    public static bool IsLevelOpen =>
        GameplayRoom.CurrentState is >= State.BonusLevel_FallingStaff and <= State.BonusLevel_FallingStaff_Countdown1
        && Room.IsActive && Mould?.CurrentState is null or <= MouldState.DrawingOnSand;

    static GameplayRoomController Room => GameplayRoom.Current!.Controller!;

    static AxeCreationController? Mould => Room.Construction!.GetComponentInChildren<AxeCreationController>();

    /// <summary>Waits until the level takes input, then makes the moves.</summary>
    public IEnumerator Play(IEnumerable<Move> moves)
    {
        yield return Wait.RealSeconds(Pause);
        while (IsLevelOpen && (GameplayRoom.Current!.UI!.IsAnnouncerPlaying() || Mould?.CurrentState < MouldState.DrawingOnSand))
            yield return null;
        yield return Wait.RealSeconds(FirstLook);
        foreach (var move in moves)
        {
            if (move.Path.Count > 0) yield return Drag(move.Path, UsualSpeed);
            yield return Wait.RealSeconds(move.Path.Count > 0 ? Pause : move.Seconds);
        }
    }

    /// <summary>Taps away every loose block and digs away all sand: the way on that a player always has.</summary>
    public IEnumerator ClearEverything()
    {
        if (!IsLevelOpen) yield break;
        var stage = Room.Construction!.CurrentStage!;
        bool hasSand = stage.GetComponentInChildren<SandBed>() != null;
        foreach (var block in stage.Blocks.Where(block => block.UserCanMove).ToList())
        {
            if (block != null) yield return Drag([block.GetComponent<Body>()!.Center.AsVector2()], UsualSpeed);
            yield return Wait.RealSeconds(Pause);
        }
        if (!hasSand) yield break;
        for (float y = SweepTop; y >= SweepBottom; y -= SweepStep)
            yield return Drag([new(-Art.Mine.HalfWidth, y), new(Art.Mine.HalfWidth, y)], SweepSpeed);
    }

    /// <summary>The point so far along a path; null past its end.</summary>
    static Vector2? PointAlong(IReadOnlyList<Vector2> path, float distance)
    {
        for (int i = 1; i < path.Count; i++)
        {
            float length = Vector2.Distance(path[i - 1], path[i]);
            if (distance < length) return Vector2.Lerp(path[i - 1], path[i], distance / length);
            distance -= length;
        }
        return null;
    }

    IEnumerator Drag(IReadOnlyList<Vector2> path, float speed)
    {
        double start = Time.Real;
        Vector2? pixel = null;
        for (bool isDone = false; !isDone && IsLevelOpen;)
        {
            float seconds = (float)(Time.Real - start);
            var point = PointAlong(path, seconds * speed);
            isDone = point == null && seconds >= TapLength;
            pixel = Room.GameplayCamera.WorldToScreen(new((point ?? path[^1]) + Offset, 0)).AsVector2();
            Pointers.Report(0, pixel.Value, isDown: true);
            yield return null;
        }
        if (pixel == null) yield break;
        Pointers.Report(0, pixel.Value, isDown: false);
        yield return null;
    }
}

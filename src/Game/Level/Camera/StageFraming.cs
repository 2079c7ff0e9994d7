using Engine;
using Engine.Interface;
using Engine.Rendering;
using Gameplay.Construction;

namespace Gameplay;

/// <summary>
/// Adapts a stage's framing, which is authored for 9:16, to the window. A wider window zooms in as far as the puzzle stays clear of
/// the HUD's bars; in any window the level's goal is wholly in view or wholly out.
/// </summary>
/// <param name="Puzzle">What the player must see while building, in world units.</param>
/// <param name="Goal">The world's x from the left to the right end of the final scene; null without one.</param>
public sealed record StageFraming(Rect Puzzle, (float Left, float Right)? Goal)
{
    /// <summary>The aspect ratio that framings are authored for. On a narrower screen they keep their width.</summary>
    public const float UsualAspect = 9 / 16f;

    // Fractions of the window's height that the level sign and the palette cover.
    const float TopBar = .13f, BottomBar = .15f;

    /// <summary>Closer than this, a small stage would lose its landscape.</summary>
    const float MinHeight = 7.5f;

    // Margins in world units around the grid and the rider's stop: rider and balloons reach up, weights hang down.
    const float MarginAbove = 2.2f, MarginAboveThoughts = 3.6f, MarginBelow = 1.2f, MarginBehindRider = .85f, MarginAfterGrid = .3f, MarginAboveKey = .4f;

    static float Aspect => MathF.Max((float)Screen.WindowWidth / Screen.WindowHeight, UsualAspect);

    /// <summary>World units from the middle of a framing to the window's side.</summary>
    public static float HalfWidthOf(Vector3 framing) => framing.Z * Aspect / 2;

    /// <param name="hasThoughts">Whether a thought bubble opens over the rider.</param>
    public static StageFraming Of(ConstructionStage stage, bool hasThoughts = false)
    {
        var grid = stage.Controller!.Grid;
        var start = stage.GetWorldStartPoint();
        Vector2 min = Vector2.Min(grid.GridToWorld(stage.IngameGridMin), start);
        Vector2 max = Vector2.Max(grid.GridToWorld(stage.IngameGridMax), start);
        foreach (var block in stage.Blocks)
            foreach (var point in block.LocalToWorldPoints(grid, block.ConnectionPoints))
            {
                min = Vector2.Min(min, point);
                max = Vector2.Max(max, point);
            }
        min -= new Vector2(MarginBehindRider, MarginBelow);
        max += new Vector2(MarginAfterGrid, MarginAbove);
        if (hasThoughts) max.Y = MathF.Max(max.Y, start.Y + MarginAboveThoughts);
        foreach (var key in stage.GetComponentsInChildren<ConstructionKey>())
            max.Y = MathF.Max(max.Y, key.Transform.Position.Y + MarginAboveKey);
        return new(new(min, max - min), stage.Controller.Final?.GetFinalScene()?.CurrentSceneFinalVariant?.GetWorldSpan());
    }

    /// <summary>Takes and returns a framing as x, y and height.</summary>
    public Vector3 Fit(Vector3 framing)
    {
        if (Aspect > UsualAspect) framing = ZoomIn(framing, framing.Z * UsualAspect / Aspect);
        float shift = ShiftForGoal(framing.X, HalfWidthOf(framing));
        if (shift >= 0) return framing with { X = framing.X + shift };
        // A shift alone would leave the puzzle off centre when the goal stands close to it.
        float rightEdge = framing.X + shift + HalfWidthOf(framing);
        framing = ZoomIn(framing, 2 * (rightEdge - Puzzle.Center.X) / Aspect);
        return framing with { X = rightEdge - HalfWidthOf(framing) };
    }

    /// <summary>Reduces a framing's height towards the given one, as far as the puzzle stays clear of the bars.</summary>
    Vector3 ZoomIn(Vector3 framing, float height)
    {
        height = MathF.Max(height, MathF.Max(Puzzle.Height / (1 - TopBar - BottomBar), MinHeight));
        if (height >= framing.Z) return framing;
        float lowest = Puzzle.Max.Y - height * (.5f - TopBar), highest = Puzzle.Min.Y + height * (.5f - BottomBar);
        return new(framing.X, MathF.Min(MathF.Max(framing.Y, lowest), highest), height);
    }

    float ShiftForGoal(float x, float halfWidth)
    {
        float edge = x + halfWidth;
        if (Goal is not var (left, right) || edge <= left || edge >= right) return 0;
        float toShow = right - edge, toHide = edge - left;
        bool canShow = x - halfWidth + toShow <= Puzzle.Min.X, canHide = left >= Puzzle.Max.X;
        if (canShow && (toShow < toHide || !canHide)) return toShow;
        return canHide ? -toHide : 0;
    }
}

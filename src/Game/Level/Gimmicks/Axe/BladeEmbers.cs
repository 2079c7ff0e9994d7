using Engine;

namespace Gameplay;

/// <summary>
/// Embers that flare up on the sand which still covers the blade. The fewer cells are left, the more embers gather on each,
/// so that even the last grain is easy to find.
/// </summary>
public sealed class BladeEmbers : Component
{
    /// <summary>Real seconds for one flare.</summary>
    const float Period = .9f;

    /// <summary>In front of the sand's face.</summary>
    const float Depth = -.05f;

    [Authored] public AxeCreationController mould = null!;

    /// <summary>Children of the mould, each at its full size at scale 1.</summary>
    [Authored] public List<Transform> embers = [];

    (int X, int Y)[] cells = [];
    float[] phases = [];

    protected override void OnCreated()
    {
        cells = new (int, int)[embers.Count];
        phases = [.. embers.Select((_, i) => (float)i / embers.Count)];
    }

    protected override void OnLateFrame()
    {
        bool isShown = mould.CurrentState == AxeCreationController.State.DrawingOnSand && mould.AxeObstaclesCount > 0;
        for (int i = 0; i < embers.Count; i++)
        {
            embers[i].SceneObject.SetActive(isShown);
            if (isShown) Flare(i);
        }
    }

    void Flare(int index)
    {
        phases[index] += Time.UnscaledDelta / Period;
        if (phases[index] >= 1 || !mould.AxeObstacles[cells[index].X, cells[index].Y])
        {
            phases[index] %= 1;
            cells[index] = CoveredCell(GameRandom.Range(0, mould.AxeObstaclesCount));
            embers[index].LocalPosition = new(mould.Field.CenterOf(cells[index].X, cells[index].Y), Depth);
        }
        embers[index].LocalScale = new(MathF.Sin(phases[index] * MathF.PI));
    }

    (int X, int Y) CoveredCell(int number)
    {
        var covered = mould.AxeObstacles;
        for (int x = 0; x < covered.GetLength(0); x++)
            for (int y = 0; y < covered.GetLength(1); y++)
                if (covered[x, y] && number-- == 0) return (x, y);
        throw new ArgumentOutOfRangeException(nameof(number));
    }
}

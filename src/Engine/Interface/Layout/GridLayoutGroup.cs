/*
 * Places children by index into cells of one fixed size, so a child's own layout size never
 * affects its cell. The column count comes from the rectangle's current width unless it is fixed,
 * which is why the row count is only reliable once the width has been arranged.
 */
namespace Engine.Interface;

/// <summary>A grid layout: children in equally sized cells, row by row from the top left.</summary>
public sealed class GridLayoutGroup : LayoutGroup
{
    [Authored] public Vector2 CellSize { get; set; } = new(100);
    [Authored] public Vector2 Spacing { get; set; }

    /// <summary>Fixed number of columns; 0 for as many as fit.</summary>
    [Authored] public int Columns { get; set; }

    protected override int SettingsHash() => HashCode.Combine(CellSize, Spacing, Columns, FitsWidth, FitsHeight);

    protected override LayoutSize ComputeSize(int axis)
    {
        int columns = CountColumns();
        // Rows round up: 7 children in 3 columns give (7 + 2) / 3 = 3.
        int cells = axis == 0 ? Math.Min(columns, Math.Max(Children.Count, 1)) : (Children.Count + columns - 1) / columns;
        // With free columns the minimum is one cell and the preferred width a single row of all
        // children.
        if (axis == 0 && Columns == 0) return new(Length(1, 0), Length(Math.Max(Children.Count, 1), 0));
        return LayoutSize.Fixed(Length(cells, axis));
    }

    protected override void ArrangeChildren(int axis)
    {
        int columns = CountColumns(), used = Math.Min(columns, Math.Max(Children.Count, 1));
        int cells = axis == 0 ? used : (Children.Count + columns - 1) / columns;
        float start = Padding.Before(axis) + (Rect.Size[axis] - Length(cells, axis)) * Alignment[axis];
        for (int i = 0; i < Children.Count; i++)
            SetChildRect(Children[i], axis, start + (axis == 0 ? i % columns : i / columns) * (CellSize[axis] + Spacing[axis]),
                CellSize[axis]);
    }

    int CountColumns()
    {
        if (Columns > 0) return Columns;
        // The last column has no spacing after it, so one is added: width 320, cells of 100 and
        // spacing 10 give 330 / 110 = 3 columns. The small extra keeps rounding from losing a
        // column that fits exactly.
        float space = Rect.Width - Padding.Both(0) + Spacing.X + .001f;
        return Math.Max(1, (int)(space / MathF.Max(CellSize.X + Spacing.X, 1)));
    }

    float Length(int cells, int axis) => Padding.Both(axis) + cells * (CellSize[axis] + Spacing[axis]) - (cells > 0 ? Spacing[axis] : 0);
}

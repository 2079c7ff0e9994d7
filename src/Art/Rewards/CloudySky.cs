/*
 * Paints a gradient over the area, then scatters clouds in columns from FirstX outwards, on the
 * left and the right, until they pass the set's reach.
 */
using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Art.Rewards;

/// <summary>A background of tinted sky. Its clouds keep clear of the design frame, so only a wide window shows them.</summary>
public static class CloudySky
{
    const float FirstX = 620, ColumnWidth = 380, FirstY = 230, RowHeight = 290, Jitter = 50, MinSize = 96, MaxSize = 150;
    const int Rows = 4;

    public static void Paint(Painter paint, Color tint)
    {
        paint.Box(paint.Area.Widen(2), 0, tint.Darker(.25f), tint.Lighter(.55f));
        using var set = new StageSet(paint);
        // The .6 of a column, 228 units, leaves room for jitter and half a cloud, so a column
        // centred a little past the reach is still painted. Below a reach of 392 not even column 0
        // is.
        for (int column = 0; FirstX + (column - .6f) * ColumnWidth < set.Reach; column++)
            for (int side = -1; side <= 1; side += 2)
                for (int row = (column + (side + 1) / 2) % 2; row < Rows; row += 2)
                {
                    // Rows alternate like a chessboard: column 0 fills rows 0 and 2 on the left, 1
                    // and 3 on the right.
                    float x = FirstX + column * ColumnWidth + Jitter * Noise.At(column, row, side);
                    float y = FirstY + row * RowHeight + Jitter * Noise.At(row, column, side);
                    float size = Noise.Between(MinSize, MaxSize, column + side, row);
                    paint.Icon("cloud", set.At(side * x, y), size, tint.Lighter(.85f).Fade(.8f));
                }
    }
}

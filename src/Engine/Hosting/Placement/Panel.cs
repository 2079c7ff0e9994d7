using Engine.Interface;

namespace Engine.Hosting;

/// <summary>The space that a panel reserves along one edge of an X11 desktop, which may span several monitors.</summary>
public readonly record struct Panel(Panel.Edge Side, float Depth, float Start, float End)
{
    /// <summary>In the order of the property "_NET_WM_STRUT_PARTIAL".</summary>
    public enum Edge { Left, Right, Top, Bottom }

    /// <summary>What the panel leaves of an area on one monitor.</summary>
    public Rect CutFrom(Rect area, Vector2 desktop)
    {
        float length = End - Start + 1;
        var overlap = area.Intersect(Side switch
        {
            Edge.Left => new(0, Start, Depth, length),
            Edge.Right => new(desktop.X - Depth, Start, Depth, length),
            Edge.Top => new(Start, 0, length, Depth),
            _ => new(Start, desktop.Y - Depth, length, Depth),
        });
        // The depth counts from the desktop's edge, so a panel between two monitors also reserves the whole outer one.
        if (overlap.Width * overlap.Height > area.Width * area.Height / 2 || overlap.Width == 0 || overlap.Height == 0) return area;
        return Side switch
        {
            Edge.Left => area.Cut(left: overlap.Width),
            Edge.Right => area.Cut(right: overlap.Width),
            Edge.Top => area.Cut(top: overlap.Height),
            _ => area.Cut(bottom: overlap.Height),
        };
    }
}

using Engine.Interface;

namespace Engine.Hosting;

/// <summary>Where a new window goes. Everything is in desktop coordinates, which begin at the upper left.</summary>
public static class WindowPlacement
{
    const float AspectRatio = 9f / 16;

    /// <summary>The part of the available height that is used, so that the desktop stays in reach.</summary>
    const float Share = .95f;

    /// <summary>The largest portrait size for a window's content.</summary>
    /// <param name="room">The work area without the window's title bar and borders.</param>
    public static Vector2 SizeIn(Rect room)
    {
        float height = MathF.Floor(MathF.Min(room.Height * Share, room.Width / AspectRatio));
        return new(MathF.Floor(height * AspectRatio), height);
    }

    /// <summary>The upper left corner of centred content. Of a window that is too large, the title bar stays in reach.</summary>
    public static Vector2 CornerIn(Rect room, Vector2 size)
    {
        var corner = room.Min + Vector2.Max((room.Size - size) / 2, Vector2.Zero);
        return new(MathF.Floor(corner.X), MathF.Floor(corner.Y));
    }

    /// <summary>
    /// A monitor's work area, made smaller by the one that the window manager reports, unless that is of other monitors, too, and
    /// leaves little of this one.
    /// </summary>
    public static Rect Confirm(Rect area, Rect? reported)
    {
        const float plausible = .75f;
        if (reported is not { } other) return area;
        var common = area.Intersect(other);
        return common.Width * common.Height > plausible * area.Width * area.Height ? common : area;
    }
}

/*
 * Paints a plank across the full width of its area, centred on its height, in wood colours or
 * greyed ones depending on one flag.
 */
using Engine;
using Engine.Interface;

namespace Art.Controls;

/// <summary>The plank between two level icons, built or still missing.</summary>
public sealed class LevelLink : Graphic
{
    [Authored] bool isBuilt;

    public bool IsBuilt { get => isBuilt; set => Set(ref isBuilt, value); }

    protected override void Paint(Painter painter)
    {
        var area = painter.Area;
        float y = painter.Area.Center.Y;
        // Ink goes first, since the plank painted over it must leave its edges visible.
        painter.Box(new(area.X, y - 9, area.Width, 22), 5, Palette.Ink);
        var (top, bottom) = isBuilt ? (Tone.Wood.Light, Tone.Wood.Face) : (Color.Hex(0x8B7A86), Color.Hex(0x6B5A6B));
        painter.Box(new(area.X, y - 5, area.Width, 14), 2, top, bottom);
    }
}

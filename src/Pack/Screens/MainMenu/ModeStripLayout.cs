/*
 * Builds the strip's objects in its constructor and hands them out through properties; it decides
 * nothing about levels. It is left to the caller to make a segment with CreateLine for each level,
 * put it under Lines and tint it, and to give From and To their sprites.
 */
using Art.Controls;
using Art.Events;
using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The progress strip between the icons of two lands, with one segment for each level.</summary>
public sealed class ModeStripLayout
{
    const float Width = 440, Height = 38, SidePadding = 42, Border = 7, Gap = 5, IconSize = 92, IconOverhang = 4;

    public static readonly Color Completed = Tone.Go.Light, Current = Tone.Gold.Light, NotOpened = Color.Hex(0x8B7A86);

    internal ModeStripLayout(Transform parent)
    {
        Root = Booth.Painted(parent, "Progress", Surfaces.Groove, Width, Height);
        Lines = Kit.Group(Root, "Lines").Fill(SidePadding, Border, SidePadding, Border);
        Lines.AddComponent<HorizontalLayoutGroup>(row =>
        {
            // The row is 440 - 2 * 42 = 356 wide. These two flags share that out among the
            // segments, so five of them with four gaps of 5 get 67.2 each.
            row.Spacing = Gap;
            row.SizesWidth = true;
            row.SpreadsWidth = true;
            row.Alignment = Anchors.Center;
        });
        From = EventSprites.Slot(Root, IconSize, objectName: "From");
        From.Frame().At(Anchors.Left, -IconOverhang, 0);
        To = EventSprites.Slot(Root, IconSize, objectName: "To");
        To.Frame().At(Anchors.Right, IconOverhang, 0);
    }

    public RectTransform Root { get; }
    public RectTransform Lines { get; }
    public Image From { get; }
    public Image To { get; }

    /// <summary>Creates one segment, to be tinted in one of the three colours.</summary>
    public static Image CreateLine()
    {
        // 38 - 2 * 7 = 24, the height between the borders. The row sizes only the width, so this
        // height stays.
        const float Size = Height - 2 * Border, Radius = 6;
        return Kit.Group(null, "Line", Size, Size).AddComponent<Image>(image =>
        {
            image.Radius = Radius;
            image.IsHitTestable = false;
        });
    }
}

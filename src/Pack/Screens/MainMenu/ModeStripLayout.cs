using Art.Controls;
using Art.Events;
using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The way from one land to the next as a bridge with a plank for each level.</summary>
public sealed class ModeStripLayout
{
    public static readonly Color Completed = Tone.Go.Light, Current = Tone.Gold.Light, NotOpened = Color.Hex(0x8B7A86);

    internal ModeStripLayout(Transform parent)
    {
        Root = Fittings.Plate(parent, Surfaces.Groove, 440, 38, "Progress");
        Lines = Kit.Group(Root, "Lines").Fill(42, 7, 42, 7);
        Lines.AddComponent<HorizontalLayoutGroup>(row =>
        {
            row.Spacing = 5;
            row.SizesWidth = true;
            row.SpreadsWidth = true;
            row.Alignment = Anchors.Center;
        });
        From = EventSprites.Slot(Root, 92, objectName: "From");
        From.Frame().At(Anchors.Left, -4, 0);
        To = EventSprites.Slot(Root, 92, objectName: "To");
        To.Frame().At(Anchors.Right, 4, 0);
    }

    public RectTransform Root { get; }
    public RectTransform Lines { get; }
    public Image From { get; }
    public Image To { get; }

    /// <summary>One plank, to be given one of the three colours.</summary>
    public static Image Line() =>
        Kit.Group(null, "Line", 24, 24).AddComponent<Image>(image => (image.Radius, image.IsHitTestable) = (6, false));
}

using Art;
using Art.Controls;
using Art.Events;
using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>A card of a collection: cream or, for a premium item, violet with a star; the chosen one has a golden frame.</summary>
public sealed class CollectionItemLayout
{
    public static readonly Vector2 Size = new(168, 188);

    public CollectionItemLayout()
    {
        Root = Kit.Group(null, "Item", Size.X, Size.Y);
        Inactive = AddLook("Inactive", BlockCard.PaintFrame);
        Active = AddLook("Active", BlockCard.PaintGlow);
        var check = Kit.Icon(Active.main.Transform, "check", 60);
        check.Rect.At(Anchors.BottomRight, -22, 26);
        check.Color = Tone.Go.Light;
        Icon = EventSprites.Slot(Root, 124);
        Icon.Frame().At(Anchors.Center, 0, 8);
        Select = Fittings.TouchArea(Root, "Select");
    }

    public RectTransform Root { get; }
    public CollectionsItem.Backgrounds Active { get; }
    public CollectionsItem.Backgrounds Inactive { get; }
    public Image Icon { get; }
    public Button Select { get; }

    CollectionsItem.Backgrounds AddLook(string name, Action<Painter> frame)
    {
        var main = Fittings.Plate(Root, frame, Size.X, Size.Y, name);
        var common = Fittings.Plate(main, BlockCard.PaintFace, 0, 0, "Common").Fill(7, 7, 7, 11);
        var premium = Fittings.Plate(main, PaintPremium, 0, 0, "Premium").Fill(7, 7, 7, 11);
        return new() { main = main.SceneObject, common = common.SceneObject, premium = premium.SceneObject };
    }

    static void PaintPremium(Painter paint)
    {
        paint.Box(paint.Area, 17, Tone.Night.Face, Tone.Night.Light.Lighter(.12f));
        paint.Disc(paint.Area.Center, 52, Palette.Gold.Fade(.45f), blur: 22);
        paint.Icon("star", paint.Area.Min + new Vector2(20), 38);
    }
}

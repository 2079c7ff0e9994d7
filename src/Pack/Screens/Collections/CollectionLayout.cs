using Art;
using Art.Controls;
using Art.Events;
using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>What the player has of one kind, as cards in a window, and below them the video that earns one more.</summary>
public sealed class CollectionLayout
{
    const float ButtonWidth = 440, ButtonHeight = 104;

    public CollectionLayout(Transform screen)
    {
        Kit.Dim(screen);
        var stage = Kit.Stage(screen);
        var window = Kit.Window(stage, "", 664, 880);
        window.Rect.At(Anchors.Center, 0, -30);
        Title = window.Title;
        Close = window.CloseButton!;
        var medal = Fittings.Plate(stage, PaintMedal, 150, 150, "Medal");
        medal.At(Anchors.Center, 0, 512).SiblingIndex = 0;
        Icon = EventSprites.Slot(medal, 92);
        Icon.Frame().At(Anchors.Center, 0, 4);

        var list = Kit.List(window.Rect, 600, 660);
        list.Rect.At(Anchors.Top, 0, -58 - 330);
        Items = Kit.Group(list.Content!, "Items", 600, 0);
        Items.AddComponent<GridLayoutGroup>(grid =>
        {
            grid.CellSize = CollectionItemLayout.Size;
            grid.Spacing = new(24);
            grid.Columns = 3;
            grid.Padding = new(24, 20, 24, 20);
            grid.FitsHeight = true;
        });

        Video = Widgets.VideoButton<SingleRewardedVideoButton>(window.Rect, "ONE MORE", Tone.Go, ButtonWidth, ButtonHeight);
        ((RectTransform)Video.Transform).At(Anchors.Bottom, 0, 104);
        CooldownTime = Fittings.Cooldown(window.Rect, ButtonWidth - 100, ButtonHeight);
        Cooldown = CooldownTime.Holder().At(Anchors.Bottom, 0, 104).SceneObject;
        Cooldown.SetActive(false);
    }

    public Label Title { get; }
    public Image Icon { get; }
    public Button Close { get; }
    public RectTransform Items { get; }
    public SingleRewardedVideoButton Video { get; }
    public SceneObject Cooldown { get; }
    public Label CooldownTime { get; }

    static void PaintMedal(Painter paint)
    {
        paint.Disc(paint.Area.Center, 80, Palette.Ink);
        paint.Disc(paint.Area.Center, 75, Tone.Gold.Light, Tone.Gold.Face);
        paint.Disc(paint.Area.Center, 63, Tone.Cream.Face, Tone.Cream.Light);
    }
}

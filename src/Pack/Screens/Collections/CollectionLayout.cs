/*
 * Builds the window of a collection under the given screen and exposes the parts that change. The
 * constructor adds the dimmed backdrop first, then the window, the medal, the list and the offer.
 * Items starts without cards, and the title starts empty, so both are left to the user of the
 * layout. The video button and the cooldown share one place, and only the button is visible at
 * first.
 */
using Art;
using Art.Controls;
using Art.Events;
using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>A window with the cards of one collection, and below them the video button that earns one more.</summary>
public sealed class CollectionLayout
{
    const float WindowWidth = 664, WindowHeight = 880, WindowY = -30;
    /// <summary>
    /// Both have the same height and position, so that one can replace the other without a shift.
    /// </summary>
    const float ButtonWidth = 440, CooldownWidth = 340, ButtonHeight = 104, ButtonY = 104;

    public CollectionLayout(Transform screen)
    {
        Kit.Dim(screen);
        var stage = Kit.DesignFrame(screen);
        var window = Kit.Window(stage, "", WindowWidth, WindowHeight);
        window.Rect.At(Anchors.Center, 0, WindowY);
        Title = window.Title;
        Close = window.CloseButton!;
        Icon = AddMedal(stage);
        Items = AddGrid(window.Rect);

        Video = Widgets.VideoButton<SingleRewardedVideoButton>(window.Rect, "ONE MORE", Tone.Go, ButtonWidth, ButtonHeight);
        ((RectTransform)Video.Transform).At(Anchors.Bottom, 0, ButtonY);
        CooldownTime = LayoutParts.CooldownLabel(window.Rect, CooldownWidth, ButtonHeight);
        // The label's parent is placed and hidden, not the label, so that all it holds goes with
        // the text.
        Cooldown = CooldownTime.ParentRect().At(Anchors.Bottom, 0, ButtonY).SceneObject;
        Cooldown.SetActive(false);
    }

    public Label Title { get; }
    public Image Icon { get; }
    public Button Close { get; }
    public RectTransform Items { get; }
    public SingleRewardedVideoButton Video { get; }
    public SceneObject Cooldown { get; }
    public Label CooldownTime { get; }

    /// <summary>The collection's icon on a disc, half hidden behind the window's title.</summary>
    static Image AddMedal(RectTransform stage)
    {
        const float Size = 150, Y = 512, Outline = 5, Rim = 12, IconSize = 92, IconY = 4;
        var medal = Booth.Painted(stage, "Medal", Paint, Size, Size);
        // The medal is created after the window, so it has to become the first sibling to be drawn
        // behind it.
        medal.At(Anchors.Center, 0, Y).SiblingIndex = 0;
        var icon = EventSprites.Slot(medal, IconSize);
        icon.Frame().At(Anchors.Center, 0, IconY);
        return icon;

        static void Paint(Painter paint)
        {
            // The discs go from large to small, with radii of 80, 75 and 63, so each leaves a ring
            // of the one before. The outline reaches 5 past the medal's square.
            paint.Disc(paint.Area.Center, Size / 2 + Outline, Palette.Ink);
            paint.Disc(paint.Area.Center, Size / 2, Tone.Gold.Light, Tone.Gold.Face);
            paint.Disc(paint.Area.Center, Size / 2 - Rim, Tone.Cream.Face, Tone.Cream.Light);
        }
    }

    static RectTransform AddGrid(RectTransform window)
    {
        // Three cards fill the width exactly: 3 * 168, two gaps of 24 and two side paddings of 24
        // make 600.
        const float Width = 600, Height = 660, Top = 58, Gap = 24, VerticalPadding = 20;
        var list = Kit.List(window, Width, Height);
        list.Rect.At(Anchors.Top, 0, -Top - Height / 2);
        // The height of 0 is replaced by the grid, which fits it to its rows.
        var items = Kit.Group(list.Content!, "Items", Width, 0);
        items.AddComponent<GridLayoutGroup>(grid =>
        {
            grid.CellSize = CollectionItemLayout.Size;
            grid.Spacing = new(Gap);
            grid.Columns = 3;
            grid.Padding = new(Gap, VerticalPadding, Gap, VerticalPadding);
            grid.FitsHeight = true;
        });
        return items;
    }
}

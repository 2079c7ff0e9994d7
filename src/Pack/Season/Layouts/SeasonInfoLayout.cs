/*
 * Builds the inside of the window that explains the season: three rows down the sheet, a ribbon at
 * the last picture and one button below. The constructor makes everything at once through AddStep,
 * and the properties then hand out the parts that stay reachable.
 */
using Art.Controls;
using Art.Events;
using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The window that explains a season in three steps.</summary>
public sealed class SeasonInfoLayout
{
    /// <summary>
    /// SeasonContent registers the info window with this title and size as literals, so change both
    /// places together.
    /// </summary>
    public const string Title = "HOW TO PLAY";
    public const float Width = 620, Height = 760;

    const float RibbonX = -70, RibbonY = -4, ButtonWidth = 380, ButtonHeight = 104, ButtonY = 104;

    /// <param name="window">A window of that title and size.</param>
    public SeasonInfoLayout(Window window)
    {
        AddStep(window, 0, "leaf", "Cross bridges to gather leaves");
        AddStep(window, 1, "chest", "Climb, and claim both rewards of each level");
        Reward = AddStep(window, 2, "pet-beaver", "Reach the top for the grand prize");
        // The ribbon becomes a sibling of the picture's frame, not its child.
        NewPet = Kit.Ribbon(Reward.Frame().Parent!, "NEW PET!").Rect.At(Anchors.TopRight, RibbonX, RibbonY).SceneObject;
        Okay = Kit.MainButton(window.Rect, "GOT IT", ButtonWidth, ButtonHeight);
        Okay.Rect.At(Anchors.Bottom, 0, ButtonY);
    }

    public Image Reward { get; }
    public SceneObject NewPet { get; }
    public Button Okay { get; }

    static Image AddStep(Window window, int index, string sprite, string text)
    {
        const float RowWidth = 520, RowHeight = 146, FirstRowY = -56, RowStep = 166, IconSize = 118, IconX = 82;
        const float TextLeft = 164, TextRight = 20, TextMargin = 12;
        var row = Booth.Painted(window.Sheet, $"Step {index + 1}", Surfaces.Well, RowWidth, RowHeight);
        // Offsets are -56, -222 and -388. The step of 166 leaves a gap of 20 between rows 146
        // high.
        row.At(Anchors.Top, 0, FirstRowY - index * RowStep);
        var icon = EventSprites.Slot(row, IconSize, sprite);
        icon.Frame().At(Anchors.Left, IconX, 0);
        var label = Kit.Text(row, text, TextStyles.Label.At(FontSizes.Large));
        // The left inset keeps the text clear of the picture and leaves 520 - 164 - 20 = 336 for
        // each wrapped line.
        label.Rect.Fill(TextLeft, TextMargin, TextRight, TextMargin);
        label.Wraps = true;
        label.Align = Align.Left;
        return icon;
    }
}

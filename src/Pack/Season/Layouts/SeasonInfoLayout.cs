using Art.Controls;
using Art.Events;
using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>How a season is played, in three steps.</summary>
public sealed class SeasonInfoLayout
{
    public const string Title = "HOW TO PLAY";
    public const float Width = 620, Height = 760;

    /// <param name="window">Of that title and size.</param>
    public SeasonInfoLayout(Window window)
    {
        AddStep(window, 0, "leaf", "Cross bridges to gather leaves");
        AddStep(window, 1, "chest", "Climb, and claim both rewards of each level");
        Reward = AddStep(window, 2, "pet-beaver", "Reach the top for the grand prize");
        var ribbon = Kit.Ribbon(Reward.Frame().Parent!, "NEW PET!");
        NewPet = ribbon.Rect.At(Anchors.TopRight, -70, -4).SceneObject;
        Okay = Kit.MainButton(window.Rect, "GOT IT", 380, 104);
        Okay.Rect.At(Anchors.Bottom, 0, 104);
    }

    public Image Reward { get; }
    public SceneObject NewPet { get; }
    public Button Okay { get; }

    static Image AddStep(Window window, int row, string picture, string words)
    {
        var well = Fittings.Plate(window.Sheet, Surfaces.Well, 520, 146, $"Step {row + 1}").At(Anchors.Top, 0, -56 - row * 166);
        var icon = EventSprites.Slot(well, 118, picture);
        icon.Frame().At(Anchors.Left, 82, 0);
        var text = Kit.Text(well, words, TextStyles.Label.At(32));
        text.Rect.Fill(164, 12, 20, 12);
        text.Wraps = true;
        text.Align = Align.Left;
        return icon;
    }
}

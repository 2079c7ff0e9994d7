/*
 * Lays out the announcement: a backdrop, rays and leaves, then two prizes in the same place, a
 * button and a close button. Each prize is a root with its own window, made by AddPrize, to which
 * AddPet or AddGems adds the picture. Build hands both roots to the screen, which needs them apart
 * because a player is meant to see just one.
 */
using Art.Controls;
using Art.Events;
using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>
/// The template of a season's announcement with its main reward: the pet, or gems for a player who has him already.
/// </summary>
static class SeasonPreviewTemplate
{
    /// <summary>
    /// Shared by the rays and the heap of gems, so that the heap stays in the middle of the rays.
    /// </summary>
    const float PrizeY = 90;

    /// <summary>The leaves around the prize. Angles are in degrees.</summary>
    static readonly (float X, float Y, float Size, float Angle)[] leaves =
        [(-270, 250, 84, 30), (262, 190, 96, -50), (-250, -20, 66, 120), (280, -40, 60, 10)];

    public static void Build(SeasonEventPreviewScreen screen)
    {
        const float HeaderWidth = 620, HeaderY = -220, ButtonWidth = 460, ButtonHeight = 128, ButtonY = 150;
        Kit.Backdrop(screen.Transform, SeasonPanels.Woods);
        // The backdrop and the close button hang on the screen itself; what is placed by fixed
        // offsets from the centre goes into this frame.
        var stage = Kit.DesignFrame(screen.Transform);
        Kit.Rays(stage).Rect.At(Anchors.Center, 0, PrizeY);
        screen.header = Kit.Text(stage, "", TextStyles.ArchedTitle.At(FontSizes.DisplayXLarge), HeaderWidth);
        screen.header.Rect.At(Anchors.Top, 0, HeaderY);
        foreach (var leaf in leaves)
            Kit.Icon(stage, "leaf", leaf.Size).Rect.At(Anchors.Center, leaf.X, leaf.Y).LocalAngles = new(0, 0, leaf.Angle);
        // The fields take arrays, so whatever else belongs to one prize alone can join its list.
        screen.petObjects = [AddPet(stage)];
        screen.gemsObjects = [AddGems(stage)];
        screen.nextButton = Kit.MainButton(stage, "LET'S GO!", ButtonWidth, ButtonHeight);
        screen.nextButton.Rect.At(Anchors.Bottom, 0, ButtonY);
        screen.closeButton = Booth.CloseButton(screen.Transform);
        WorldCover.AddWithLight(screen.Transform);
        screen.showSound = new() { soundKey = "ResultScreenOpen" };
    }

    static SceneObject AddPet(RectTransform stage)
    {
        const float Size = 360, FeetY = -118;
        // The text is not an interpolated string: {leaf} reaches the label with its braces.
        var prize = AddPrize(stage, "Pet", "BIRK THE BEAVER", "Gather {leaf} and climb to the top to take him home!");
        Beaver.Make(Kit.Group(prize, "Place").At(Anchors.Center, 0, FeetY), Size).SortedAt(SortingOrders.Actors);
        return prize.SceneObject;
    }

    static SceneObject AddGems(RectTransform stage)
    {
        const float Size = 400;
        var prize = AddPrize(stage, "Gems", "A HEAP OF GEMS", "Gather {leaf} and climb to the top to take them all!");
        EventSprites.Add(prize, "gem-heap").Rect.At(Anchors.Center, 0, PrizeY, Size, Size);
        return prize.SceneObject;
    }

    /// <summary>The root of one prize, with the window that describes it.</summary>
    static RectTransform AddPrize(RectTransform stage, string name, string title, string text)
    {
        const float Width = 600, Height = 220, Y = -262, TextSide = 64, TextTop = 62, TextBottom = 44;
        // The root fills the stage, so offsets inside a prize count from the same centre as those
        // of the rays and leaves.
        var root = Kit.Filling(stage, name);
        var window = Kit.Window(root, title, Width, Height, hasClose: false);
        window.Rect.At(Anchors.Center, 0, Y);
        var label = Kit.Text(window.Rect, text, TextStyles.Label.At(FontSizes.Large));
        label.Rect.Fill(TextSide, TextTop, TextSide, TextBottom);
        label.Wraps = true;
        return root;
    }
}

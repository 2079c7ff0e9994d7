/*
 * Builds the season's announcement: a backdrop, a stage with rays, leaves and header, two prizes,
 * and the buttons. Both prizes are made for the same spot and nothing here switches either off, so
 * the user of the layout has to leave just one of Pet and Gems active. The header also starts
 * empty and waits for its text.
 */
using Art.Controls;
using Art.Events;
using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The announcement of a season with its main reward: the pet, or gems for a player who has him already.</summary>
public sealed class SeasonPreviewLayout
{
    const float HeaderWidth = 620, HeaderY = -220, PrizeY = 90, GemsSize = 400, PetSize = 360, PetFeetY = -118;
    const float ButtonWidth = 460, ButtonHeight = 128, ButtonY = 150;

    /// <summary>The leaves around the prize. Angles are in degrees.</summary>
    static readonly (float X, float Y, float Size, float Angle)[] leaves =
        [(-270, 250, 84, 30), (262, 190, 96, -50), (-250, -20, 66, 120), (280, -40, 60, 10)];

    public SeasonPreviewLayout(Transform screen)
    {
        Kit.Backdrop(screen, SeasonPanels.Woods);
        var stage = Kit.DesignFrame(screen);
        Kit.Rays(stage).Rect.At(Anchors.Center, 0, PrizeY);
        Header = Kit.Text(stage, "", TextStyles.ArchedTitle.At(FontSizes.DisplayXLarge), HeaderWidth);
        Header.Rect.At(Anchors.Top, 0, HeaderY);
        foreach (var leaf in leaves)
            Kit.Icon(stage, "leaf", leaf.Size).Rect.At(Anchors.Center, leaf.X, leaf.Y).LocalAngles = new(0, 0, leaf.Angle);

        // These strings are not interpolated: {leaf} reaches the label as written, so a $ in front
        // would break them.
        Pet = AddPrize(stage, "Pet", "BIRK THE BEAVER", "Gather {leaf} and climb to the top to take him home!");
        // The beaver is placed by his feet, hence an offset below the centre while the gem heap
        // uses PrizeY like the rays. He also gets a sorting order of his own, which the heap does
        // not.
        Beaver.Make(Kit.Group(Pet.Transform, "Place").At(Anchors.Center, 0, PetFeetY), PetSize).SortedAt(SortingOrders.Actors);
        Gems = AddPrize(stage, "Gems", "A HEAP OF GEMS", "Gather {leaf} and climb to the top to take them all!");
        EventSprites.Add(Gems.Transform, "gem-heap").Rect.At(Anchors.Center, 0, PrizeY, GemsSize, GemsSize);

        Next = Kit.MainButton(stage, "LET'S GO!", ButtonWidth, ButtonHeight);
        Next.Rect.At(Anchors.Bottom, 0, ButtonY);
        // The close button hangs on the screen itself, so it is placed against the screen and not
        // against the design frame.
        Close = Booth.CloseButton(screen);
        WorldCover.AddWithLight(screen);
    }

    public Label Header { get; }
    public SceneObject Pet { get; }
    public SceneObject Gems { get; }
    public Button Next { get; }
    public Button Close { get; }

    /// <summary>The root of one prize, with the window that describes it.</summary>
    static SceneObject AddPrize(RectTransform stage, string name, string title, string text)
    {
        const float Width = 600, Height = 220, Y = -262, TextSide = 64, TextTop = 62, TextBottom = 44;
        // The root fills the stage, so offsets inside it count from the stage's own centre and the
        // heap lands on the rays. Switching this one object shows or hides picture and window
        // together.
        var root = Kit.Filling(stage, name);
        var window = Kit.Window(root, title, Width, Height, hasClose: false);
        window.Rect.At(Anchors.Center, 0, Y);
        var label = Kit.Text(window.Rect, text, TextStyles.Label.At(FontSizes.Large));
        // Leaves 600 - 2 * 64 = 472 by 220 - 62 - 44 = 114 for the text; the larger top inset
        // makes room for the title.
        label.Rect.Fill(TextSide, TextTop, TextSide, TextBottom);
        label.Wraps = true;
        return root.SceneObject;
    }
}

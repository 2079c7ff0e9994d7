using Art.Controls;
using Art.Events;
using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>Announces a season with its main reward: the pet, or gems for whoever has him already.</summary>
public sealed class SeasonPreviewLayout
{
    public SeasonPreviewLayout(Transform screen)
    {
        Kit.Backdrop(screen, SeasonPanels.Woods);
        var stage = Kit.Stage(screen);
        Kit.Rays(stage).Rect.At(Anchors.Center, 0, 90);
        Header = Kit.Text(stage, "", TextStyles.Title.At(84) with { Arch = .32f }, 620);
        Header.Rect.At(Anchors.Top, 0, -220);
        foreach (var (x, y, size, turn) in new[] { (-270, 250, 84, 30), (262, 190, 96, -50), (-250, -20, 66, 120), (280, -40, 60, 10) })
            Kit.Icon(stage, "leaf", size).Rect.At(Anchors.Center, x, y).LocalAngles = new(0, 0, turn);

        var pet = AddPrize(stage, "Pet", "BIRK THE BEAVER", "Gather {leaf} and climb to the top to take him home!");
        Beaver.Make(Kit.Group(pet, "Place").At(Anchors.Center, 0, -118), 360).Lifted(Layering.Actors);
        var gems = AddPrize(stage, "Gems", "A HEAP OF GEMS", "Gather {leaf} and climb to the top to take them all!");
        EventSprites.Add(gems, "gem-heap").Rect.At(Anchors.Center, 0, 90, 400, 400);
        Pet = pet.SceneObject;
        Gems = gems.SceneObject;

        Next = Kit.MainButton(stage, "LET'S GO!", 460, 128);
        Next.Rect.At(Anchors.Bottom, 0, 150);
        Close = Booth.CloseButton(screen);
        WorldCover.AddWithLight(screen);
    }

    public Label Header { get; }
    public SceneObject Pet { get; }
    public SceneObject Gems { get; }
    public Button Next { get; }
    public Button Close { get; }

    static RectTransform AddPrize(RectTransform stage, string name, string title, string words)
    {
        var root = Kit.Filling(stage, name);
        var window = Kit.Window(root, title, 600, 220, hasClose: false);
        window.Rect.At(Anchors.Center, 0, -262);
        var text = Kit.Text(window.Rect, words, TextStyles.Label.At(34));
        text.Rect.Fill(64, 62, 64, 44);
        text.Wraps = true;
        return root;
    }
}

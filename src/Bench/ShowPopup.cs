using Art.Controls;
using Engine;
using Engine.Interface;
using Modules.UiKit;

namespace Bench;

/// <summary>
/// A popup of 60 elements that was shown before: what it costs until its first picture is painted, without the drawing library.
/// </summary>
sealed class ShowPopup : Benchmark
{
    const string Type = "Large";
    const int Elements = 60, Rounds = 200;

    public override IEnumerable<Figure> Run()
    {
        using var world = new World();
        var popup = UiItemTemplate.Popup<UiPopup>(Type, static popup =>
        {
            for (int i = 0; i < Elements; i++)
                Kit.Icon(popup.Transform, "star", 60).Rect.At(Anchors.Center, i % 10 * 60 - 270, i / 10 * 60);
        });
        var ui = EngineObject.Instantiate(UiRoot.Make([], [popup]));
        yield return new("show", Median(Rounds, Show, Hide), .07, "ms");

        void Hide()
        {
            ui.Hide(Type, null, null);
            world.Advance(1 / 60f);
        }

        void Show()
        {
            ui.Show(Type, null, null);
            world.Advance(1 / 60f);
            ui.PopupManager.ActiveItems[0].Canvas.Refresh();
        }
    }
}

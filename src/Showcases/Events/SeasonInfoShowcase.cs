/*
 * Dims a new screen over the camp, then sets the season's info into a window whose title and size
 * come from the layout itself.
 */
using Art.Controls;
using Engine;
using Modules.UiKit.FlowKit.Tessel;

namespace Showcases;

/// <summary>What the season's question mark opens.</summary>
public sealed class SeasonInfoShowcase : Showcase
{
    public override void Build()
    {
        EventMock.AddCamp();
        var screen = EventMock.NewScreen();
        Kit.Dim(screen);
        _ = new SeasonInfoLayout(Kit.Window(Kit.Stage(screen), SeasonInfoLayout.Title, SeasonInfoLayout.Width, SeasonInfoLayout.Height));
    }
}

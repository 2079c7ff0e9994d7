using Engine;
using Modules.UiKit.FlowKit.Tessel;

namespace Showcases;

/// <summary>The bar over a level of three stages, one of them done.</summary>
public sealed class PlayingShowcase : Showcase
{
    public override void Build()
    {
        EventMock.AddValley();
        var bar = new PlayingLayout(EventMock.NewScreen());
        bar.Level.Text = "LEVEL 14";
        for (int i = 0; i < 3; i++) PlayingLayout.Stage(bar.Stages).Alpha = i < 1 ? 1 : 0;
    }
}

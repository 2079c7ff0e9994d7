/*
 * Puts the lose screen over the valley and switches off the free reward and skip buttons, so the
 * offer appears without them.
 */
using Engine;
using Modules.UiKit.FlowKit.Tessel;

namespace Showcases;

/// <summary>After a lost level.</summary>
public sealed class LoseShowcase : Showcase
{
    public override void Build()
    {
        EventMock.AddValley();
        var lose = new LoseLayout(EventMock.NewScreen());
        lose.Level.Text = "14";
        lose.Offer.freeRewardButtonComponent!.SetActive(false);
        lose.Offer.compositeSkipButtonComponent!.SetActive(false);
    }
}

/*
 * Fills the closing popup of an event with a main reward picture and four earned amounts, each as
 * an entry created under popup.Earned; the amounts are ready-made texts, so "2.4K" is shown as
 * written.
 */
using Engine;
using Modules.UiKit.FlowKit.Tessel;

namespace Showcases;

/// <summary>At the end of an event.</summary>
public sealed class CongratulationShowcase : Showcase
{
    public override void Build()
    {
        EventMock.AddCamp();
        var popup = new CongratulationLayout(EventMock.NewScreen());
        popup.MainReward.Show("beaver-portrait");
        foreach (var (icon, amount) in new[] { ("coin", "2.4K"), ("gem", "85"), ("hammer", "16"), ("die", "9") })
        {
            var entry = CongratulationLayout.Entry(popup.Earned);
            entry.Icon.Show(icon);
            entry.Amount.Text = amount;
        }
    }
}

/*
 * Follows three money widgets through the same count from 1000 down to 350: one runs undisturbed,
 * one is disabled midway and one gets a new value midway.
 */
using Engine.Interface;
using Modules.UiKit;

namespace Game.Tests.Metagame;

public sealed class CustomMoneyWidgetTests : WorldTest
{
    [Fact]
    public void TheCountUpNeverLeavesAWrongAmount()
    {
        var canvas = Canvas.Make("Canvas").Transform;
        CustomMoneyWidget counting = Start(), disabled = Start(), overwritten = Start();
        Play(.2f);
        // The amount is the final one at once; only the text lags behind, still above 350.
        Assert.Equal(350, counting.MoneyCount);
        Assert.InRange(int.Parse(counting.moneyText.Text), 351, 999);
        disabled.SceneObject.SetActive(false);
        overwritten.Initialize(7);
        Play(1);
        // A disabled widget must show its target, and an old count must not write over the 7.
        Assert.Equal(["350", "350", "7"], new[] { counting, disabled, overwritten }.Select(widget => widget.moneyText.Text));

        CustomMoneyWidget Start()
        {
            var widget = Widgets.Money<CustomMoneyWidget>(canvas);
            widget.Initialize(1000);
            widget.SetValueWithBounce(350);
            return widget;
        }
    }
}

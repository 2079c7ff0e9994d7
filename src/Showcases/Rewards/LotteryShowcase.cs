using Modules.UiKit;

namespace Showcases;

/// <summary>The shop screen as a lottery: one chest is free, the other two cost a video each.</summary>
public sealed class LotteryShowcase : ShopShowcase
{
    protected override ShopScreenType Kind => ShopScreenType.Lottery;
}

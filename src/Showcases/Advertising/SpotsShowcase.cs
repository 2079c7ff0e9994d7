using Engine;
using Modules.General.Abstraction;

namespace Showcases.Advertising;

/// <summary>The game's own spots, one after the other, as rewarded videos.</summary>
public sealed class SpotsShowcase : Showcase
{
    public override void Build()
    {
        ShowcaseAds.Library.NextCreative = 0;
        var ads = ShowcaseAds.Start();
        var board = new AdBoard("Spots", ads, visibleLines: 13);
        ads.OnAdRespond += (_, _) => board.Request(AdModule.RewardedVideo);
    }
}

using Modules.UiKit;

namespace Showcases;

/// <summary>The 3D power meter, with and without outlines in turn.</summary>
public sealed class PowerMeter3DShowcase() : KitRewardShowcase(UiScreenType.PowerMeter3D)
{
    protected override IScreenSettings MakeSettings() => new PowerMeter3DSettings
    {
        PowerMeterType = Visit % 2 == 1 ? PowerMeterType.Outline : PowerMeterType.NoOutline,
        CurrencyReward = Coins(50),
        GetRewardPoolListsSlot = static _ => Lists,
        GetRewardForSlot = static slot => Coins(100 * slot),
        GetMoney = () => Balance,
        OnRewardGet = Credit,
        OnScreenHide = OfferAnotherVisit,
    };
}

using Engine.Hosting;
using Modules.General.HelperClasses;
using Modules.Trellis;

namespace Modules.UiKit;

/// <summary>Opens the game's page in its store, and remembers that the player has rated.</summary>
public sealed class RateUsService : SingletonBehaviour<RateUsService>
{
    /// <summary>There is a page to rate the game on.</summary>
    public static bool HasStorePage => WebPage.IsAddress(StoreAddress);

    static string StoreAddress => PlatformInfo.AndroidTarget switch
    {
        AndroidTarget.GooglePlay => RateUsSettings.Instance.UrlAndroid,
        AndroidTarget.Amazon => RateUsSettings.Instance.UrlAmazon,
        var other => throw new NotImplementedException($"{other} has no page to rate the game on."),
    };

    public void RateApp()
    {
        WebPage.Open(StoreAddress);
        SetRated();
    }

    public void SetRated() => RateUsSettings.Instance.WasGameRated = true;

    /// <summary>Always false: there is no way to rate without leaving the game.</summary>
    public bool TryToShowNativeRatePopupIos()
    {
        WebPage.Open(RateUsSettings.Instance.UrlIos);
        SetRated();
        return false;
    }
}

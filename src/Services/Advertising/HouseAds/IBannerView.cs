using Modules.Libraries;

namespace Modules.Advertising.HouseAds;

/// <summary>The banner: the root component of the template <see cref="HouseAdLibrary.BannerTemplate"/>.</summary>
public interface IBannerView
{
    event Action? Clicked;

    /// <summary>Shows the banner, or changes its creative. The game's controls make room for it.</summary>
    void Show(int creative, MediationBannerPosition position);

    void Hide();
}

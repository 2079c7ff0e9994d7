namespace Modules.Advertising.HouseAds;

/// <summary>The player of one full-screen spot: the root component of the template <see cref="HouseAdLibrary.SpotTemplate"/>.</summary>
public interface ISpotView
{
    event Action? Clicked;

    /// <summary>Raised once, with whether the spot was watched to its end. The view has left the screen by then.</summary>
    event Action<bool>? Closed;

    /// <param name="creative">Any number from 0; the view wraps it around its spots.</param>
    /// <param name="isRewarded">The player is promised a reward for watching.</param>
    void Play(int creative, bool isRewarded);
}

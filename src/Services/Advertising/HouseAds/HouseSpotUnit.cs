namespace Modules.Advertising.HouseAds;

/// <summary>The interstitials or the rewarded videos of the <see cref="HouseAdLibrary"/>.</summary>
/// <param name="isRewarded">A spot that is watched to its end pays a reward.</param>
/// <param name="nextCreative">Gives the number of the spot to play.</param>
public sealed class HouseSpotUnit(bool isRewarded, Func<int> nextCreative) : HouseAdUnit
{
    /// <summary>Makes shows fail; each uses up the loaded ad.</summary>
    public bool FailsToShow { get; set; }

    internal void Show(string placement)
    {
        string? problem = !IsLoaded ? "No ad is loaded." : FailsToShow ? "Told to fail." : null;
        IsLoaded = false;
        if (problem != null || CreateView<ISpotView>(HouseAdLibrary.SpotTemplate) is not { } view)
        {
            RaiseDisplayFailed(problem ?? "There is no player for spots.");
            return;
        }
        int creative = nextCreative();
        view.Clicked += RaiseClicked;
        view.Closed += OnClosed;
        view.Play(creative, isRewarded);
        ReportImpression(creative, placement);
        RaiseDisplayed();
    }

    /// <summary>Reward and close come in one step, so that the game never goes on beneath a spot.</summary>
    void OnClosed(bool isWatched)
    {
        try
        {
            if (isRewarded && isWatched) RaiseRewardReceived();
        }
        finally
        {
            RaiseHidden();
        }
    }
}

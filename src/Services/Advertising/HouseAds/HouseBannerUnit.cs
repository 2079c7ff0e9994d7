using Modules.General;
using Modules.Libraries;

namespace Modules.Advertising.HouseAds;

/// <summary>The banner of the <see cref="HouseAdLibrary"/>. While it is shown it loads another creative every so often.</summary>
public sealed class HouseBannerUnit : HouseAdUnit
{
    const float RefreshSeconds = 30;

    IBannerView? view;
    int creative;

    public bool IsShown { get; private set; }

    public MediationBannerPosition Position { get; internal set; }

    /// <summary>What the wrapper asked for. Our banner always spans the window.</summary>
    public int Width { get; internal set; }

    /// <inheritdoc cref="Width"/>
    public Dictionary<string, string> ExtraParameters { get; } = [];

    internal void Show()
    {
        if (IsShown) return;
        IsShown = true;
        Scheduler.Instance.ScheduleMethod(this, Refresh, RefreshSeconds, isNeedUnscaledDeltaTime: true);
        if (IsLoaded) Display();
    }

    internal void Hide()
    {
        IsShown = false;
        Scheduler.Instance.UnscheduleMethod(this, Refresh);
        view?.Hide();
    }

    protected override void OnLoaded()
    {
        creative++;
        if (IsShown) Display();
    }

    void Refresh() => Load(UnitId);

    void Display()
    {
        if (view == null)
        {
            view = CreateView<IBannerView>(HouseAdLibrary.BannerTemplate);
            view?.Clicked += RaiseClicked;
        }
        view?.Show(creative, Position);
        ReportImpression(creative, "");
    }
}

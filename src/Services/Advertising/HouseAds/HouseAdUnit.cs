using Engine;
using Engine.Hosting;
using Modules.General;
using Modules.Libraries;

namespace Modules.Advertising.HouseAds;

/// <summary>One ad format of the <see cref="HouseAdLibrary"/>: its loading, its callbacks, and the switches that make it fail.</summary>
public abstract class HouseAdUnit : IMediationAdEvents
{
    const string NetworkName = "house";

    /// <summary>Real seconds. Loads answer in a later frame, as an outside library's do.</summary>
    const float LoadTime = .1f;

    public event Action<string, MediationAdInfo>? Loaded;
    public event Action<string, MediationErrorInfo>? LoadFailed;
    public event Action<string, MediationAdInfo>? Clicked;
    public event Action<string, MediationAdInfo>? RevenuePaid;
    public event Action<string, MediationAdInfo>? Displayed;
    public event Action<string, MediationErrorInfo>? DisplayFailed;
    public event Action<string, MediationAdInfo>? Hidden;
    public event Action<string, MediationReward>? RewardReceived;

    /// <summary>Makes loads fail, as they also do without a network.</summary>
    public bool FailsToLoad { get; set; }

    /// <summary>Empty until the first load.</summary>
    public string UnitId { get; private set; } = "";

    public bool IsLoaded { get; protected set; }

    /// <summary>The ad that is or was last on the screen.</summary>
    protected MediationAdInfo Info { get; private set; } = new(NetworkName, "", "", "", 0);

    internal void Load(string unitId)
    {
        UnitId = unitId;
        Scheduler.Instance.CallMethodWithDelay(this, FinishLoad, LoadTime, isNeedUnscaledDeltaTime: true);
    }

    /// <summary>Runs before the load is reported.</summary>
    protected virtual void OnLoaded() { }

    /// <summary>Null if the host has registered no such template.</summary>
    protected static T? CreateView<T>(string template) where T : class
    {
        if (Assets.Load<SceneObject>(template) is not { } original) return null;
        var view = EngineObject.Instantiate(original);
        view.KeepAcrossScenes();
        return view.GetComponent<T>();
    }

    /// <summary>Our own spots earn nothing, but each impression has its record.</summary>
    protected void ReportImpression(int creative, string placement)
    {
        Info = new(NetworkName, $"spot-{creative}", UnitId, placement, 0);
        RevenuePaid?.Invoke(UnitId, Info);
    }

    protected void RaiseClicked() => Clicked?.Invoke(UnitId, Info);

    protected void RaiseDisplayed() => Displayed?.Invoke(UnitId, Info);

    protected void RaiseDisplayFailed(string reason) => DisplayFailed?.Invoke(UnitId, new("The ad can't be shown.", reason));

    protected void RaiseRewardReceived() => RewardReceived?.Invoke(UnitId, new("reward", 1));

    protected void RaiseHidden() => Hidden?.Invoke(UnitId, Info);

    void FinishLoad()
    {
        bool isOffline = Network.Reachability == NetworkReachability.NotReachable;
        if (FailsToLoad || isOffline)
        {
            LoadFailed?.Invoke(UnitId, new("No fill.", isOffline ? "There is no network." : "Told to fail."));
            return;
        }
        IsLoaded = true;
        OnLoaded();
        Loaded?.Invoke(UnitId, Info with { UnitId = UnitId });
    }
}

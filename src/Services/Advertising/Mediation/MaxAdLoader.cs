using Engine;
using Modules.Advertising;
using Modules.General;
using Modules.General.Abstraction;
using Modules.Libraries;

namespace Modules.Max;

/// <summary>
/// The loader of one module of the wrapper: the state of loading, the retries with exponential back-off, and the forwarding of
/// the library's callbacks to the module's events.
/// </summary>
sealed class MaxAdLoader
{
    /// <summary>Retries wait 2, 4, … seconds, and at most 2 to this power.</summary>
    const int MaxRetryExponent = 6;

    readonly EventAdsImplementor module;
    readonly Action load;
    int retryAttempt;
    DateTime requestDate = Time.Now, responseDate = Time.Now;

    /// <param name="module">Raises the events.</param>
    /// <param name="events">The library's callbacks for the module's format.</param>
    /// <param name="load">The module's load, which begins with <see cref="BeginLoad"/>.</param>
    public MaxAdLoader(EventAdsImplementor module, IMediationAdEvents events, Action load)
    {
        this.module = module;
        this.load = load;
        events.Loaded += OnLoaded;
        events.LoadFailed += OnLoadFailed;
        events.Displayed += (unitId, _) => module.Invoke_OnAdShow(AdActionResultType.Success, ShowDelay, "", unitId);
        events.DisplayFailed += OnDisplayFailed;
        events.Clicked += (unitId, _) => module.Invoke_OnAdClick(unitId);
        events.RevenuePaid += (unitId, info) =>
            module.Invoke_OnImpressionDataReceive(MaxUtils.GetRevenueInfo(module.AdModule, info), unitId, (float)info.Revenue);
    }

    public bool IsLoaded { get; set; }

    /// <summary>Milliseconds since the last load was requested.</summary>
    public int ResponseDelay => MillisecondsSince(requestDate);

    /// <summary>Milliseconds since the last load was answered.</summary>
    public int ShowDelay => MillisecondsSince(responseDate);

    public void BeginLoad()
    {
        IsLoaded = false;
        requestDate = Time.Now;
    }

    static int MillisecondsSince(DateTime moment) => (int)Math.Round((Time.Now - moment).TotalMilliseconds);

    static string Describe(MediationErrorInfo error) => $"{error.Message} Info: {error.LoadFailureInfo}";

    void OnLoaded(string unitId, MediationAdInfo info)
    {
        IsLoaded = true;
        responseDate = Time.Now;
        retryAttempt = 0;
        CancelRetry();
        module.Invoke_OnAdRespond(ResponseDelay, AdActionResultType.Success, "", unitId);
    }

    void OnLoadFailed(string unitId, MediationErrorInfo error)
    {
        responseDate = Time.Now;
        retryAttempt++;
        CancelRetry();
        Scheduler.Instance.CallMethodWithDelay(module, load, 1 << Math.Min(MaxRetryExponent, retryAttempt));
        module.Invoke_OnAdRespond(ResponseDelay, AdActionResultType.Error, Describe(error), unitId);
    }

    /// <summary>A banner also refreshes itself; without this, each failed refresh would start another endless chain of retries.</summary>
    void CancelRetry() => Scheduler.Instance.UnscheduleMethod(module, load);

    void OnDisplayFailed(string unitId, MediationErrorInfo error)
    {
        load();
        module.Invoke_OnAdShow(AdActionResultType.Error, ShowDelay, Describe(error), unitId);
    }
}

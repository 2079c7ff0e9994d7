using Modules.General.Abstraction;

namespace Modules.Advertising;

/// <summary>Base of the controllers of interstitials and rewarded videos: the choice of a service, and its analytics.</summary>
public abstract class FullScreenAdController<T> : AdvertisingController<T> where T : EventAdsImplementor
{
    /// <summary>Sends nothing without a candidate.</summary>
    public void SendAdAvailabilityCheck(string adShowingPlacement, bool isAdAvailable, AdvertisingServiceInfo<T>? candidate,
        string errorDescription)
    {
        if (candidate == null) return;
        analyticsTracker.SendAdAvailabilityCheck(candidate.advertisingService, candidate.controlledElement.AdModule, isAdAvailable,
            adShowingPlacement, errorDescription);
    }

    protected abstract bool IsLoaded(T module);

    protected abstract void Show(T module, string placement);

    /// <param name="candidate">The first service with a loaded ad, else the last that was asked; null if there is no service.</param>
    protected bool FindLoadedAd(out AdvertisingServiceInfo<T>? candidate)
    {
        candidate = null;
        foreach (var info in advertisingServiceInfos)
        {
            candidate = info;
            if (IsLoaded(info.controlledElement)) return true;
        }
        return false;
    }

    protected void ShowLoadedAd(string placement, Action<AdActionResultType>? callback)
    {
        bool isLoaded = FindLoadedAd(out var candidate);
        if (IsShowing || candidate == null)
        {
            Refuse(IsShowing ? AdAvailabilityErrorType.AdIsShowing : AdAvailabilityErrorType.NoAdServiceAvailable);
            return;
        }
        advertisingPlacement = placement;
        if (!isLoaded)
        {
            Refuse(AdAvailabilityErrorType.NoAdAvailable);
            return;
        }
        SendAdAvailabilityCheck(placement, true, candidate, "");
        StartShow(candidate.controlledElement, callback, () => Show(candidate.controlledElement, placement));

        void Refuse(string reason)
        {
            SendAdAvailabilityCheck(placement, false, candidate, reason);
            callback?.Invoke(AdActionResultType.NotAvailable);
        }
    }

    /// <summary>Only the player closes a full-screen ad.</summary>
    protected void RefuseToHide(Action<AdActionResultType>? callback, string message)
    {
        IsShowing = false;
        callback?.Invoke(AdActionResultType.Error);
        throw new NotImplementedException(message);
    }
}

/*
 * Runs a chain of callbacks from Initialize to the start of the game: fresh ids, the status at the
 * user server, then CheckShowingPopup, which chooses between deletion, a stored answer and a new
 * question. New answers pass through Settle, and each way that lets the game go on ends in
 * TriggerInitCallback. The stored PrivacyPrefs carry the state from one start to the next. After
 * the start, changes of focus, background and network repeat parts of the chain. OnCreated must
 * have run before Initialize, as it builds the server client and the reporter.
 */
using Engine;
using Engine.Hosting;
using Modules.General;
using Modules.General.Abstraction;
using Modules.General.Abstraction.Privacy;
using Modules.General.HelperClasses;
using Modules.General.InitializationQueue;
using Modules.General.Native;
using Modules.General.ServicesInitialization;
using Modules.General.Utilities;
using Modules.Networking;
using Modules.Trellis.Ioc;

namespace Modules.Privacy;

public enum PrivacyPluginResponse { None = 0, AppInitializationAvailable = 1 }

/// <summary>
/// The consent flow. It holds the start until the player's consent is known and handed to its receivers, and registers the player with
/// the user server. Once that server reports the player's data as deleted, it wipes the save and the game never starts again.
/// </summary>
[InitQueueService(-100, typeof(IPrivacyManager), typeof(IAdvertisingIdentifier))]
public sealed class QvPrivacyManager : SingletonBehaviour<QvPrivacyManager>, IPrivacyManager, IInitializableService
{
    /// <summary>
    /// The first bounds how long a status check may hold its callback. The second is the least
    /// delay before the first popup, even if the setting is negative.
    /// </summary>
    const float StatusCheckSeconds = .5f, MinPopupDelaySeconds = .1f;

    static readonly PerWorld<Action?> firstPopupReady = new(() => null), deletionDetected = new(() => null);

    [RequiredAbData] AbTestPopupData popupData = new();
    UserServerClient server = null!;
    PrivacyReporter reporter = null!;
    /// <summary>
    /// Null until Initialize, and so also the sign for the background and network handlers that the
    /// flow has started.
    /// </summary>
    ConsentPopups? popups;
    AnalyticsWrapper? analyticsWrapper;
    Action<PrivacyPluginResponse>? initializeCallback;
    Action<string>? fetchFirebaseIdCallback;
    /// <summary>
    /// The first is set only if the terms page did open, and is cleared when the focus returns. The
    /// second lets the deletion run once per session.
    /// </summary>
    bool isTermsPageOpen, isDeletionDone;

    public static event Action? OnFirstGDPRPopupReadyToShow
    {
        add => firstPopupReady.Value += value;
        remove => firstPopupReady.Value -= value;
    }

    public static event Action? OnPersonalDataDeletingDetect
    {
        add => deletionDetected.Value += value;
        remove => deletionDetected.Value -= value;
    }

    /// <summary>The advertising id; empty until the platform has told it.</summary>
    public string Idfa { get; private set; } = "";

    /// <summary>Empty until it is known.</summary>
    public string DeviceId { get; private set; } = "";

    public bool IsPrivacyButtonAvailable => PrivacyPrefs.WasConsentSettled.Value;

    public bool WasPersonalDataDeleted
    {
        get => PrivacyPrefs.WasPersonalDataDeleted.Value;
        set => PrivacyPrefs.WasPersonalDataDeleted.Value = value;
    }

    static QvPrivacySettings Settings => QvPrivacySettings.Instance;

    static bool IsReachable => ReachabilityHandler.Instance.NetworkStatus != NetworkStatus.NotReachable;

    public void InitializeService(IServiceContainer container, Action? onCompleteCallback,
        Action<IInitializableService, InitializationStatus>? onErrorCallback) =>
        Initialize(response =>
        {
            // Any other response counts as a failed service. A deletion calls neither callback, so
            // the queue keeps waiting.
            if (response == PrivacyPluginResponse.AppInitializationAvailable) onCompleteCallback?.Invoke();
            else onErrorCallback?.Invoke(this, InitializationStatus.Failed);
        }, null, container.GetService<IPrivacyPopupContentTexts>());

    /// <param name="initializeCallback">Runs when the game may go on; never after a deletion.</param>
    /// <param name="fetchFirebaseIdCallback">Gets the instance id of the analytics wrapper, in a build that has one.</param>
    /// <param name="contentTexts">Null for the built-in texts.</param>
    public void Initialize(Action<PrivacyPluginResponse>? initializeCallback, Action<string>? fetchFirebaseIdCallback = null,
        IPrivacyPopupContentTexts? contentTexts = null)
    {
        this.initializeCallback = initializeCallback;
        this.fetchFirebaseIdCallback = fetchFirebaseIdCallback;
        AtTrackingManager.OnAuthorizationStatusChange += OnTrackingStatusChanged;
        popupData = Services.AbTestService?.GetTestData<AbTestPopupData>() ?? popupData;
        // Created before the ids are requested, because the chain that follows uses it without a
        // null check.
        popups = new(contentTexts ?? new DefaultPrivacyPopupContentTexts());
        // The ids come first: without a device id, RequestStatus answers null and asks nothing.
        RefreshIds(() => CheckUserStatus(CheckShowingPopup, isResponseTimeLimited: true));
    }

    public void GetTermsAndPolicyURI(Action<bool, string?> callback) => server.RequestTermsAddress(callback);

    protected override void OnCreated()
    {
        base.OnCreated();
        server = new(this);
        analyticsWrapper = AnalyticsWrapper.Find(Settings.analyticsWrapperClassName, OnAnalyticsWrapperInitialized);
        reporter = new(analyticsWrapper);
        ReachabilityHandler.Instance.NetworkReachabilityStatusChanged += OnReachabilityChanged;
        QvApplicationStateRegister.OnApplicationEnteredBackground += OnEnteredBackground;
        WindowFocus.Changed += OnFocusChanged;
    }

    protected override void OnDestroyed()
    {
        ReachabilityHandler.Instance.NetworkReachabilityStatusChanged -= OnReachabilityChanged;
        QvApplicationStateRegister.OnApplicationEnteredBackground -= OnEnteredBackground;
        WindowFocus.Changed -= OnFocusChanged;
        AtTrackingManager.OnAuthorizationStatusChange -= OnTrackingStatusChanged;
        // This object is also the target of the server client's retries, so they end here together
        // with a delayed first popup.
        Scheduler.InstanceIfExist?.UnscheduleAllMethodForTarget(this);
        popups?.Dispose();
        analyticsWrapper?.Dispose();
        base.OnDestroyed();
    }

    /// <summary>Stores a consent that didn't come from the popups, and tells the receivers.</summary>
    static void SetUserConsent(bool isConsentAvailable)
    {
        PrivacyPrefs.IsConsentAvailable.Value = isConsentAvailable;
        ConsentReceivers.Notify(isConsentAvailable);
    }

    /// <summary>
    /// Any status but Authorized, NotDetermined included, is stored and passed on as no consent.
    /// </summary>
    static void OnTrackingStatusChanged(UserAuthorizationStatus status) => SetUserConsent(status == UserAuthorizationStatus.Authorized);

    /// <summary>Asks the platform for the device id and a fresh advertising id. Without an answer the old ones stay.</summary>
    void RefreshIds(Action onDone) => TimedRequest.Send<bool>(answer =>
    {
        DeviceInfo.RequestDeviceId(id => DeviceId = string.IsNullOrEmpty(id) ? DeviceId : id);
        // Only this answer ends the wait early; the device id alone doesn't. If it stays out,
        // onDone runs when the time is up.
        Services.GetRequiredService<IAdvertisingIdentifier>().GetAdvertisingIdentifier(id =>
        {
            Idfa = id ?? Idfa;
            answer(true);
        }, shouldResetCachedId: true);
    }, TimedRequest.LibrarySeconds, false, _ => onDone());

    void CheckIdfa() => RefreshIds(() =>
    {
        // Compares with the id that the server accepted last, so an unchanged id costs no request.
        if (Idfa != PrivacyPrefs.SavedIdfa.Value) server.SendIdfa();
    });

    /// <summary>Calls back once. A reply that comes after the time limit still takes effect.</summary>
    void CheckUserStatus(Action? callback, bool isResponseTimeLimited)
    {
        if (isResponseTimeLimited) TimedRequest.Send<bool>(Request, StatusCheckSeconds, false, _ => callback?.Invoke());
        else Request(_ => callback?.Invoke());

        void Request(Action<bool> answer) => server.RequestStatus(reply =>
        {
            // A missing reply or an empty status proves nothing and leaves the flag alone. The
            // flag is stored, so a reply that comes too late for this check is acted on at a later
            // one or at the next start.
            if (reply is { userStatus: not (null or "" or CheckUserStateResponseMessage.ActiveStatus) }) WasPersonalDataDeleted = true;
            // The server's answer wins over the stored one, but receivers are told only if the two
            // differ.
            if (reply?.targeting is { } targeting && targeting != PrivacyPrefs.IsConsentAvailable.Value) SetUserConsent(targeting);
            answer(reply != null);
        });
    }

    void CheckShowingPopup()
    {
        // Tested first, because a deleted player has usually settled the consent too and would
        // otherwise get into the game.
        if (WasPersonalDataDeleted)
        {
            TriggerDataDeletingActions();
        }
        else if (PrivacyPrefs.WasConsentSettled.Value)
        {
            TriggerInitCallback(PrivacyPluginResponse.AppInitializationAvailable, PrivacyPrefs.IsConsentAvailable.Value);
            // A registered player needs only a check for a new advertising id. Otherwise the
            // agreement never reached the server, for example because the game was offline, and is
            // sent now.
            if (PrivacyPrefs.IsRegistered.Value) CheckIdfa();
            else SendAgreementIfReachable();
        }
        else if (IsReachable)
        {
            QvEeaLocationManager.RequestIsEeaLocation(isInside =>
            {
                // Kept for a later start without a network, which then relies on this answer.
                PrivacyPrefs.IsLastPositionInEea.Value = isInside;
                AskIf(isInside);
            });
        }
        else
        {
            // A build that counts as outside the EEA needs no network to know that.
            AskIf(PrivacyPrefs.IsLastPositionInEea.Value && Settings.CountsAsInsideEea);
        }

        void AskIf(bool isInsideEea)
        {
            // Outside the EEA consent counts as given, but nothing is settled: the next start
            // looks at the location again, and the privacy button stays unavailable.
            if (isInsideEea) ShowFirstSystemPopup();
            else TriggerInitCallback(PrivacyPluginResponse.AppInitializationAvailable, true);
        }
    }

    void ShowFirstSystemPopup()
    {
        // With the popups switched off, the second step settles the consent without asking.
        if (!popupData.IsShowGdprPopup)
        {
            ShowSecondSystemPopup();
            return;
        }
        EventDispatcher.Dispatch(new PrivacyFirstGdprPopupReadyToShow());
        firstPopupReady.Value?.Invoke();
        // The delay comes after both events, so listeners have at least a tenth of a second before
        // the popup covers the screen. A setting of -1 gives 0.1 seconds, a setting of 2 gives 2.
        Scheduler.Instance.CallMethodWithDelay(this, () =>
        {
            PrivacyReporter.Count(PrivacyReporter.TermsShow);
            popups!.Show(SystemPopupType.First, OpenTerms, AcceptTerms);
        }, Math.Max(Settings.additionalDelayBeforeFirstGDPRPopup, MinPopupDelaySeconds));
    }

    void OpenTerms()
    {
        PrivacyReporter.Count(PrivacyReporter.TermsDetails);
        // Remembered so that the return from the browser triggers a status check in
        // OnFocusChanged.
        isTermsPageOpen = WebPage.Open(Settings.termsOfUseUri);
        // Not only when the focus returns: if no browser opens, the window never loses it.
        ShowFirstSystemPopup();
    }

    void AcceptTerms()
    {
        PrivacyReporter.Count(PrivacyReporter.TermsAccept);
        ShowSecondSystemPopup();
    }

    void ShowSecondSystemPopup()
    {
        if (popupData.IsShowGdprPopup)
        {
            PrivacyReporter.Count(PrivacyReporter.ConsentShow);
            popups!.Show(SystemPopupType.Second, () => ClickedAcceptPopupButton(false), () => ClickedAcceptPopupButton(true));
            return;
        }
        // Without popups, the system's tracking status decides.
        bool isAuthorized = AtTrackingManager.Instance.AuthorizationStatus == UserAuthorizationStatus.Authorized;
        Settle(isAuthorized, sendsAgreement: isAuthorized);
    }

    void ClickedAcceptPopupButton(bool isAcceptButton)
    {
        PrivacyReporter.Count(isAcceptButton ? PrivacyReporter.ConsentAccept : PrivacyReporter.ConsentDeny);
        Settle(isAcceptButton, sendsAgreement: true);
    }

    void Settle(bool isConsentAvailable, bool sendsAgreement)
    {
        PrivacyPrefs.WasConsentSettled.Value = true;
        // Stored before the agreement is sent, because its message reads the consent from here.
        PrivacyPrefs.IsConsentAvailable.Value = isConsentAvailable;
        if (sendsAgreement) SendAgreementIfReachable();
        TriggerInitCallback(PrivacyPluginResponse.AppInitializationAvailable, isConsentAvailable);
    }

    void SendAgreementIfReachable()
    {
        // Without a network nothing is queued; OnReachabilityChanged or the next start tries
        // again.
        if (IsReachable) server.SendAgreement();
    }

    void TriggerInitCallback(PrivacyPluginResponse responseType, bool isConsentAvailable)
    {
        // The receivers come before the callback, so they know the consent when the game goes on.
        // Collection is enabled before the counted events are sent.
        ConsentReceivers.Notify(isConsentAvailable);
        PrivacyReporter.EnableCollection();
        reporter.ReportCounters();
        initializeCallback?.Invoke(responseType);
    }

    void TriggerDataDeletingActions()
    {
        if (isDeletionDone) return;
        isDeletionDone = true;
        // Stops a first popup that is still waiting and the retries of posts, which would
        // otherwise go on after the wipe.
        Scheduler.Instance.UnscheduleAllMethodForTarget(this);
        PrivacyPrefs.DeleteAllOthers();
        // Sent directly and not counted, since the preferences refuse writes from here on.
        reporter.Send("deleted_data_popup_show");
        Log.Warning($"The player's data was deleted. To start anew, close the game and delete the folder \"{Preferences.SaveFolder}\".");
        // It has no buttons and can't be cancelled, so the player can't get past it.
        QvActivity.ShowPopup("Data removal", "Your data is being deleted. Please reinstall the game to start from the very beginning.",
            isCancelable: false, buttons: null);
        EventDispatcher.Dispatch(new PrivacyPersonalDataDeletingDetected());
        deletionDetected.Value?.Invoke();
    }

    void OnFocusChanged(bool hasFocus)
    {
        if (!hasFocus || !isTermsPageOpen) return;
        isTermsPageOpen = false;
        // With no callback, this check only stores what it learns. A deletion found here is
        // carried out by a later check, such as the one on the return from the background.
        RefreshIds(() => CheckUserStatus(null, isResponseTimeLimited: true));
    }

    void OnEnteredBackground(bool isInBackground)
    {
        // Before the flow has started, the services that it needs aren't there yet.
        if (isInBackground || popups == null || isDeletionDone) return;
        CheckIdfa();
        // The game is already running, so nothing waits for this reply and it needs no time limit.
        CheckUserStatus(() =>
        {
            if (WasPersonalDataDeleted) TriggerDataDeletingActions();
        }, isResponseTimeLimited: false);
    }

    void OnReachabilityChanged(NetworkStatus status)
    {
        // Catches up on an agreement that couldn't be sent while offline. Once the player is
        // registered, network changes do nothing here.
        if (popups != null && PrivacyPrefs.WasConsentSettled.Value && !PrivacyPrefs.IsRegistered.Value) SendAgreementIfReachable();
    }

    void OnAnalyticsWrapperInitialized()
    {
        // ReportCounters sends nothing while the wrapper is starting, so counts held back until
        // now go out here.
        reporter.ReportCounters();
        analyticsWrapper!.FetchInstanceId(instanceId =>
        {
            // The server gets only an id that it hasn't accepted yet, while the callback gets it
            // in either case.
            if (instanceId != PrivacyPrefs.SavedInstanceId.Value) server.SendInstanceId(instanceId);
            fetchFirebaseIdCallback?.Invoke(instanceId);
        });
    }
}

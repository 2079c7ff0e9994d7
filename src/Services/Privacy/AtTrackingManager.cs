using Engine;
using Modules.General;
using Modules.General.Abstraction;
using Modules.General.InitializationQueue;
using Modules.General.ServicesInitialization;
using Modules.Trellis.Ioc;

namespace Modules.Privacy;

/// <summary>The service for the system's question whether apps may track. This platform never asks, so it settles at once.</summary>
[InitQueueService(-101, typeof(IAtTrackingManager))]
public sealed class AtTrackingManager : IAtTrackingManager, IInitializableService
{
    static readonly PerWorld<AtTrackingManager> fallback = new(() => new());
    static readonly PerWorld<Action<UserAuthorizationStatus>?> statusChanged = new(() => null), requestDone = new(() => null);

    [RequiredAbData] AbTestPopupData popupData = new();
    UserAuthorizationStatus? status;

    /// <summary>Raised for the first status, and for each change.</summary>
    public static event Action<UserAuthorizationStatus>? OnAuthorizationStatusChange
    {
        add => statusChanged.Value += value;
        remove => statusChanged.Value -= value;
    }

    public static event Action<UserAuthorizationStatus>? OnAuthorizationRequestDone
    {
        add => requestDone.Value += value;
        remove => requestDone.Value -= value;
    }

    /// <summary>Never raised on this platform, which has no prompt.</summary>
    public static event Action? BeforeAuthorizationRequestStarted { add { } remove { } }

    /// <summary>The registered service, or with a warning one of its own.</summary>
    public static IAtTrackingManager Instance
    {
        get
        {
            if (Services.AtTrackingManager is { } registered) return registered;
            CustomDebug.LogWarning("Services.AtTrackingManager is null.");
            return fallback.Value;
        }
    }

    public UserAuthorizationStatus AuthorizationStatus => status ?? UserAuthorizationStatus.NotDetermined;

    public bool IsIDFAAvailable => status == UserAuthorizationStatus.Authorized;

    /// <summary>Shows the system's prompt, where there is one.</summary>
    public static void RequestTrackingAuthorization() { }

    /// <summary>Takes the answer of the system's prompt.</summary>
    public static void OnGetConversionData(UserAuthorizationStatus status) => requestDone.Value?.Invoke(status);

    public void InitializeService(IServiceContainer container, Action? onCompleteCallback,
        Action<IInitializableService, InitializationStatus>? onErrorCallback) =>
        Initialize(onCompleteCallback);

    public void Initialize(Action? onCompleteCallback)
    {
        OnAuthorizationRequestDone += Settle;
        popupData = Services.AbTestService?.GetTestData<AbTestPopupData>() ?? popupData;
        Settle(UserAuthorizationStatus.NotDetermined);

        void Settle(UserAuthorizationStatus answer)
        {
            bool hasChanged = status != answer;
            status = answer;
            if (hasChanged) statusChanged.Value?.Invoke(answer);
            OnAuthorizationRequestDone -= Settle;
            onCompleteCallback?.Invoke();
        }
    }
}

using Modules.General.Abstraction;
using Modules.General.InitializationQueue;

namespace Modules.Privacy;

/// <summary>This platform never asks the player whether apps may track.</summary>
[InitQueueService(-101, typeof(IAtTrackingManager))]
public sealed class AtTrackingManager : IAtTrackingManager
{
    public UserAuthorizationStatus AuthorizationStatus => UserAuthorizationStatus.NotDetermined;
    public void Initialize(Action? onCompleteCallback) => onCompleteCallback?.Invoke();
}

namespace Modules.General.Abstraction;

/// <summary>The player's answer to the platform's question whether apps may track.</summary>
public enum UserAuthorizationStatus { NotDetermined = 0, Restricted = 1, Denied = 2, Authorized = 3 }

public interface IAtTrackingManager
{
    UserAuthorizationStatus AuthorizationStatus { get; }
    void Initialize(Action? onCompleteCallback);
}

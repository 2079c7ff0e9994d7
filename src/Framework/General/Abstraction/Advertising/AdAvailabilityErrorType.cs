namespace Modules.General.Abstraction;

/// <summary>The reasons for refusing an ad, as the availability event reports them.</summary>
public static class AdAvailabilityErrorType
{
    public const string NoAdAvailable = "NoAdAvailable";
    public const string AdIsShowing = "AdIsShowing";
    public const string NoAdServiceAvailable = "NoAdServiceAvailable";
    public const string NoInternet = "NoInternet";
}

using Modules.General.HelperClasses;
using Modules.Libraries;
using Modules.Trellis;

namespace Modules.CrossPromo;

public interface ICrossPromoSettings
{
    IApiClient? CreateApiClient();
}

/// <summary>The settings asset with the game's credentials at the cross-promotion API.</summary>
public sealed class CrossPromoSettings : ScriptableSingleton<CrossPromoSettings>, ICrossPromoSettings
{
    /// <summary>Sent to the attribution tracker with each impression and click.</summary>
    public string version = "";
    public bool isDebug;
    public PlatformSettings androidSettings = new(), iosSettings = new(), amazonSettings = new();

    PlatformSettings? platformSettings;

    /// <exception cref="NotImplementedException">The build is for a store that has no promotions.</exception>
    public PlatformSettings Settings => platformSettings ??= PlatformInfo.AndroidTarget is AndroidTarget.GooglePlay or AndroidTarget.Amazon
        ? androidSettings : throw new NotImplementedException();

    /// <exception cref="NullReferenceException">The endpoint, the app id or the secret key is empty.</exception>
    public IApiClient CreateApiClient() => new ApiClient(Require(InternalSettings.Instance.endpoint, "Endpoint"),
        Require(Settings.AppId, "AppId"), Require(Secret.Resolve(Settings.SecretKey), "SecretKey"));

    static string Require(string? value, string name) =>
        string.IsNullOrEmpty(value) ? throw new NullReferenceException($"{name} is null or empty.") : value;
}

/// <summary>The credentials for one store. Not a record, whose ToString would print the key.</summary>
public sealed class PlatformSettings
{
    public string AppId = "";

    /// <summary>See <see cref="Secret"/>.</summary>
    public string SecretKey = "";
}

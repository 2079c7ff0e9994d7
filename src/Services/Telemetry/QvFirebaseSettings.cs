using Modules.General.HelperClasses;

namespace Modules.Firebase;

/// <summary>The settings asset of the analytics and crash-reporting service.</summary>
public sealed class QvFirebaseSettings : ScriptableSingleton<QvFirebaseSettings>
{
    /// <summary>False lets only the consent and the user id reach the library.</summary>
    public bool shouldSendGameAnalytics;

    /// <summary>The lifetime of a cached remote configuration, in seconds.</summary>
    public long cacheExpiration = 3600;

    /// <summary>The defaults of the remote configuration.</summary>
    public DefaultValueStruct[] defaultValues = [];

    /// <summary>Between two attempts to fetch the instance id, in milliseconds.</summary>
    public int firebaseIdFetchRetryDelay = 250;

    public struct DefaultValueStruct
    {
        public string key, value, description;
    }
}

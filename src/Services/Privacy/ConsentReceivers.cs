using System.Reflection;
using Engine;

namespace Modules.Privacy;

/// <summary>The classes that the settings list to be told of the player's consent.</summary>
static class ConsentReceivers
{
    /// <summary>Tells each in turn. Names without a class are skipped, and one that throws doesn't keep the answer from the rest.</summary>
    public static void Notify(bool isConsentAvailable)
    {
        foreach (string name in QvPrivacySettings.Instance.consentApiClassesNamesIncludingAssemblies)
        {
            try
            {
                TypeRegistry.Find<object>(name)?.GetMethod("SetUserConsent", BindingFlags.Public | BindingFlags.Static, [typeof(bool)])
                    ?.Invoke(null, [isConsentAvailable]);
            }
            catch (TargetInvocationException error)
            {
                Log.Warning($"\"{name}\" did not take the consent: {error.GetBaseException().Message}");
            }
        }
    }
}

using Engine;
using Modules.Libraries;

namespace Modules.Max;

/// <summary>The entries to the mediation library for code that holds no ad service: the privacy flow and the developer tools.</summary>
public static class QvMaxManager
{
    static readonly PerWorld<bool> hasUserConsent = new(() => false);

    public static bool HasUserConsent => hasUserConsent.Value;

    /// <summary>Tells the library too, so that a consent that is withdrawn after the start takes effect.</summary>
    public static void SetUserConsent(bool isConsentShouldBeSet)
    {
        hasUserConsent.Value = isConsentShouldBeSet;
        ClientLibraries.Current.Mediation.SetUserConsent(isConsentShouldBeSet);
    }

    public static void ShowMediationDebugger() => ClientLibraries.Current.Mediation.ShowMediationDebugger();
}

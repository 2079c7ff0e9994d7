/*
 * Puts the module's tag and the caller's tag before each message and passes it on to CustomDebug.
 */
namespace Modules.CrossPromo;

/// <summary>The module's log, which <see cref="CrossPromoSettings.isDebug"/> switches on.</summary>
public static class CrossPromoDebug
{
    public const string ApiClientTag = "[ApiClient - V2]", ContentProviderTag = "[ContentProvider]", CrossPromoTag = "[CrossPromo]",
        InterstitialTag = "[Interstitial]", VideoPlayerTag = "[VideoPlayer]", ServiceTag = "[CrossPromoService]",
        AdSourceTag = "[Ad Source]", WebViewTag = "[Web View]";

    public static void Log(string message) => Log("", message);

    public static void Log(string tag, string message)
    {
        // Existence is checked first, so that a message logged before the settings exist is
        // dropped without touching Instance.
        if (CrossPromoSettings.DoesInstanceExist && CrossPromoSettings.Instance.isDebug)
            CustomDebug.Log($"{CrossPromoTag}{tag} :: {message}");
    }
}

using Modules.Advertising;
using Modules.General.Abstraction;
using Modules.Libraries;

namespace Modules.Max;

/// <summary>The interstitials of the mediation library. A closed one always reports a skip.</summary>
public sealed class MaxInterstitialModuleImplementor : InterstitialModuleImplementor
{
    readonly IMediationLibrary library = ClientLibraries.Current.Mediation;
    readonly MaxAdLoader loader;

    public MaxInterstitialModuleImplementor(IAdvertisingService service) : base(service)
    {
        library.Interstitial.RevenuePaid += (_, info) => CustomDebug.LogFormat("---> Inter1 revenue paid {0}", info.Revenue);
        loader = new(this, library.Interstitial, LoadInterstitial);
        library.Interstitial.Hidden += OnHidden;
    }

    public override bool IsInterstitialAvailable { get => loader.IsLoaded; set => loader.IsLoaded = value; }

    /// <inheritdoc cref="MaxAdLoader.ResponseDelay"/>
    public int ResponseDelay => loader.ResponseDelay;

    /// <inheritdoc cref="MaxAdLoader.ShowDelay"/>
    public int ShowDelay => loader.ShowDelay;

    static string InterstitialId => QvMaxSettings.Asset?.InterstitialId ?? "";

    public override void ShowInterstitial(string placementName) => library.ShowInterstitial(InterstitialId, placementName);

    public void LoadInterstitial()
    {
        loader.BeginLoad();
        CustomDebug.Log("[MaxInterstitialModuleImplementor - LoadInterstitial] " + InterstitialId);
        library.LoadInterstitial(InterstitialId);
        Invoke_OnAdRequested(InterstitialId);
    }

    void OnHidden(string unitId, MediationAdInfo info)
    {
        LoadInterstitial();
        Invoke_OnAdHide(AdActionResultType.Skip, "", unitId);
    }
}

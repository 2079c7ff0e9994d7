using Art.Controls;
using Engine;
using Engine.Hosting;
using Modules.Max;

namespace Showcases.Advertising;

/// <summary>The mediation wrapper with all three modules, its debugger, and a switch for the network.</summary>
public sealed class AdsShowcase : Showcase
{
    public override void Build()
    {
        ShowcaseAds.EnableAllModules();
        var board = new AdBoard("Ads", ShowcaseAds.Start(), visibleLines: 13);
        board.AddAllRequests();
        board.AddButton("Debugger", QvMaxManager.ShowMediationDebugger, Tone.Night);
        board.AddButton("Network on/off", ToggleNetwork, Tone.Night);
    }

    static void ToggleNetwork() => Network.Reachability = Network.Reachability == NetworkReachability.NotReachable
        ? NetworkReachability.ReachableViaLocalAreaNetwork : NetworkReachability.NotReachable;
}

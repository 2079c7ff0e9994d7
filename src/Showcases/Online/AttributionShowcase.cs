/*
 * Puts a panel that calls the attribution bridge beside a board that reads back what reached the
 * library. The board polls its lambdas, so a click shows up at the next refresh without any event
 * wiring.
 */
using Engine;
using Engine.Interface;
using Modules.AppsFlyer;
using Modules.Libraries;

namespace Showcases.Online;

/// <summary>The attribution bridge's debug panel, and what the library behind the bridge is told.</summary>
public sealed class AttributionShowcase : Showcase
{
    public override void Build()
    {
        // The cast needs the recording library to be the current one, and throws otherwise.
        var library = (RecordingAttributionLibrary)ClientLibraries.Current.Attribution;
        var board = StatusBoard.Make("Attribution");
        board.AddSheet("The library", 3, () =>
        [
            $"Consent: {library.Consent?.ToString() ?? "not set"}",
            $"User: {QvAppsFlyerManager.QvAppsFlyerGetAppsFlyerUID()}",
            $"Campaign: {QvAppsFlyerManager.GetCampaignName()}",
        ]);
        // An event with four parameters takes five of the eight lines.
        board.AddSheet("Its events", 8, () => library.Events.SelectMany(sent =>
            sent.Parameters!.Select(pair => $"      {pair.Key} = {pair.Value}").Prepend(sent.Name)));
        Canvas.Make("Debug Panel").SceneObject.AddComponent<TestAppsFlyer>();
    }
}

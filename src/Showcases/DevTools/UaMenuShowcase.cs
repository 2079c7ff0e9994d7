/*
 * Shows the UA menu over a ToolStage, with the example content and some widgets added on top.
 * Build installs the colour schemes before it creates the content object, then puts TestDevContent
 * and Extras on it in that order. When Extras starts, it runs a local server for the A/B manifest,
 * initialises the services and extends the menu through DevContent.Instance. The server lives as
 * long as the component.
 */
using System.Text;
using Engine;
using Modules.AbTest;
using Modules.AbTest.Demo;
using Modules.Analytics;
using Modules.General;
using Modules.General.Abstraction;
using Showcases.Online;
using UaMenu.V2;
using UaMenu.V2.Tabs;

namespace Showcases.DevTools;

/// <summary>The UA menu with a widget of every kind. With "--save FOLDER" its values and the A/B group are kept.</summary>
public sealed class UaMenuShowcase : Showcase
{
    /// <summary>
    /// Covers 100 percent of users and splits them evenly between "calm" and "busy".
    /// </summary>
    const string Manifest = """
        { "ab_test": { "percent": 100, "data": { "calm": { "distributionPercent": 50 }, "busy": { "distributionPercent": 50 } } } }
        """;

    public override void Build()
    {
        var stage = new ToolStage();
        StageSchemes.Install(stage);
        var content = new SceneObject("Content");
        content.AddComponent<TestDevContent>(example => example.objectToTransform = stage.Cube);
        // Added after TestDevContent, since OnStarted extends the menu which that content sets up.
        // Stage is assigned in the callback because OnStarted reads it.
        content.AddComponent<Extras>(extras => extras.Stage = stage);
    }

    /// <summary>Adds what the example content lacks, after that has started, and serves the A/B manifest.</summary>
    sealed class Extras : Component
    {
        public ToolStage Stage = null!;

        LoopbackServer server = null!;

        protected override void OnStarted()
        {
            // Every request gets the same manifest, whatever it asks for. The server must run and
            // its address be set before AbTestService is initialised.
            server = new(request => ServerReply.File(request, Encoding.UTF8.GetBytes(Manifest)));
            AbTestManifestSource.Instance.serverAddress = server.Address;
            Services.CreateServiceSingleton<IAnalyticsManager, AnalyticsManager>();
            AbTestService.Instance.Initialize(new AbTestServiceSettings { ProjectName = "test", TestData = [new GameTestData()] }, null);

            var menu = DevContent.Instance;
            var recorder = Stage.Recorder;
            // AddTab returns the index of the new tab, which becomes the one shown by default.
            menu.SetDefaultTabIndex(menu.tabs.AddTab(TabIcon.Image));
            menu.AddBuildInfoWidget();
            menu.AddSaveLoadButtons();
            menu.AddWidget(new SceneCamerasModel());
            var alias = new InputModel { Label = "Preset alias", Value = recorder.aliasEditor };
            // Writes each edit back to the recorder, so the button below saves under the name
            // typed here.
            alias.onChange = text => recorder.aliasEditor = text;
            menu.AddWidget(alias);
            menu.AddWidget(new ButtonModel { Label = "Camera preset", Button = recorder.save, onClick = recorder.Save });
            menu.SetActive(true);
            Log.Info("F1 shows and hides the menu.");
        }

        /// <summary>
        /// The server is still null if the component is destroyed before it has started.
        /// </summary>
        protected override void OnDestroyed() => server?.Dispose();
    }
}

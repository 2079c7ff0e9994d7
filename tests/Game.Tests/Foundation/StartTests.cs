/*
 * Starts the whole game from its main scene and checks where the player ends up, also when
 * services fail or the game may not run. Conditions such as failing services or a stored
 * configuration must be in place before MainScene.Start, because the start reads them while Play
 * runs. Results are read from the current room, the open SystemPopup and the logged errors.
 */
using Engine;
using Engine.Interface;
using Modules.AbTest;
using Modules.General;
using Modules.General.Abstraction;
using Modules.General.InitializationQueue;
using Modules.UiKit;
using Modules.UiKit.FlowKit;
using Newtonsoft.Json.Linq;
using StartUp;

namespace Game.Tests.Foundation;

/// <summary>The whole game, from its main scene on.</summary>
public sealed class StartTests : WorldTest
{
    static Room? Current => Env.Instance.Rooms.CurrentRoom;

    [Fact]
    public void TheFirstStartLeadsIntoALevelAndTheNextIntoTheLobby()
    {
        MainScene.Start();
        Play(1);
        Assert.IsType<GameplayRoom>(Current);
        Assert.Equal(70, Env.Instance.Inventory.Coins.Count);
        Assert.Empty(FlowCheck.FindDeadEnds((FlowSequencer)Env.Instance.SDKFlow));
        // Returning to the loader stands for a second start on the same save, which leads to the
        // lobby because the first level has been entered before.
        Env.Instance.SDKFlow.SetState(State.Loader);
        Play(1);
        Assert.IsType<MetagameRoom>(Current);
    }

    [Fact]
    public void TheLoaderStaysUntilTheFirstRoomIsEntered()
    {
        MainScene.Start();
        Play();
        var loader = World.Scenes.Find<LoaderScreen>();
        Assert.NotNull(loader);
        // It is opaque in the very first frame.
        var size = loader.loaderImage.Rect.Size;
        Play();
        Assert.Equal(size, loader.loaderImage.Rect.Size);
        // The limit of 60 frames turns a loader that never closes into a failed check instead of
        // an endless loop.
        for (int frames = 0; frames < 60 && !loader.IsDestroyed; frames++) Play();
        Assert.True(loader.IsDestroyed);
        // Nobody has missed anything of the first level's beginning.
        Play(GameplayRoom.Current!.Controller!.Construction!.Final!.GetFinalScene()!.GetStartTimeDuration() - .1f);
        // The time played ends .1 seconds before the intro does. Had the intro begun much earlier,
        // behind the loader, it would be over by now.
        Assert.Equal(Gameplay.GameplayRoomState.State.Intro, GameplayRoom.Current.Controller.RoomState!.CurrentState);
        Assert.Null(World.Scenes.Find<Starter>(includeInactive: true));
    }

    [Fact]
    public void ServicesForTelemetryAndAdvertisingNeverStopTheGame()
    {
        // Each of these services throws during its start, and the game must still reach the level
        // and later the lobby.
        FailServices(service =>
            service is IAnalyticsManager or IAnalyticsProcessor or IAbTestService or IPrivacyManager or IAdvertisingManager);
        MainScene.Start();
        Play(1);
        Assert.IsType<GameplayRoom>(Current);
        Env.Instance.SDKFlow.SetState(State.Loader);
        Play(1);
        Assert.IsType<MetagameRoom>(Current);
        // Only errors caused by the forced failures may be logged; any other text fails the test.
        Assert.All(TakeErrors(), error => Assert.Matches("Out of order|status: Warning", error));
    }

    [Fact]
    public void AFailedStartNamesTheServiceAlsoWhileAnotherPopupIsOpen()
    {
        FailServices(service => service is StatisticsManager);
        MainScene.Start();
        // This popup is open while the start fails. Once it is answered, the message about the
        // failed service must be the current one.
        var notice = SystemPopup.Show("Progress restored", "", ["OK"]);
        Play(1);
        notice.Press(SystemPopup.Positive);
        Assert.Contains(nameof(StatisticsManager), SystemPopup.Current?.Text);
        Assert.NotEmpty(TakeErrors());
    }

    /// <summary>
    /// Makes the chosen services throw just before they initialize. It has to be called before the
    /// start, as the handler only affects services that come after it.
    /// </summary>
    static void FailServices(Predicate<object> fails) => InitializationQueue.Instance.OnServicePreInit += service =>
    {
        if (fails(service)) throw new InvalidOperationException("Out of order");
    };

    [Fact]
    public void WhereTheGameMayNotRunItSaysSoAndStops()
    {
        var manifest = new AbTestManifest { RemoteConfigData = new() { ["IsApplicationEnabled"] = false } };
        // Stores a configuration as if it had been received earlier, with the matching format
        // version, so that the start finds the game disabled.
        DataStateService.Instance.Set(AbTestService.ServiceDataKey,
            new AbTestServiceData { ManifestVersion = AbTestManifest.FormatVersion, ManifestData = JObject.FromObject(manifest) });
        MainScene.Start();
        Play(1);
        Assert.Equal("Sorry, this game is unavailable in your country", SystemPopup.Current?.Text);
        // The level chains were not created, which shows that the start ended early and didn't
        // just cover the game with a popup.
        Assert.Null(Env.Instance.LevelChains);
        Assert.NotEmpty(TakeErrors());
    }

    [Fact]
    public void ASecondInstanceSaysSoInsteadOfStarting()
    {
        FailureNotices.SayAlreadyRunning();
        Assert.Contains("running already", SystemPopup.Current?.Text);
    }
}

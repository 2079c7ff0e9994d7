using Engine.Interface;
using Modules.AbTest;
using Modules.Advertising;
using Modules.Analytics;
using Modules.General;
using Modules.General.Abstraction;
using Modules.General.InitializationQueue;
using Modules.General.Utilities;
using Modules.Privacy;

namespace ServiceTests;

public sealed class StartTests : WorldTest
{
    [Fact]
    public void TheServicesStartAtOnce()
    {
        Start(new Tunables());
        Assert.Equal(5, Services.AbTestService!.GetTestData<Tunables>().Speed);
        Assert.True(Services.AbTestService.GetTestData<AbTestPopupData>().IsShowGdprPopup);
        Assert.NotNull(Services.AdvertisingManager);
        Assert.NotNull(Services.StatisticsManager);
    }

    [Fact]
    public void AGameThatMustNotRunStopsWithAReason()
    {
        bool isComplete = Start(new RemoteAvailabilityAbTestData { IsApplicationEnabled = false });
        Assert.False(isComplete);
        Assert.Null(Services.AdvertisingManager);
        Assert.Contains("Application is not allowed to run", TakeErrors());
        Assert.Equal("Sorry, this game is unavailable in your country", SystemPopup.Current!.Text);
    }

    static bool Start(params IAbTestData[] data)
    {
        var settings = new AbTestServiceSettings { TestData = [new RemoteAvailabilityAbTestData(), .. data] };
        Services.CreateServiceSingleton<IAbTestServiceSettings, AbTestServiceSettings>(settings);
        Services.CreateServiceSingleton<IAdvertisingManagerSettings, AdvertisingManagerSettings>();
        bool isComplete = false;
        InitializationQueue.Instance.SetOnComplete(() => isComplete = true)
            .AddService<AdvertisingManager>().AddService<RemoteAvailabilityService>().AddService<StatisticsManager>()
            .AddService<QvPrivacyManager>().AddService<AbTestService>().AddService<AnalyticsManager>().AddService<SystemPopupService>()
            .AddService<AdvertisingIdentifierService>().Apply();
        return isComplete;
    }

    sealed class Tunables : IAbTestData
    {
        public int Speed { get; set; } = 5;
    }
}

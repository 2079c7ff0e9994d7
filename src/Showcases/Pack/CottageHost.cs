using Modules.General;
using Modules.UiKit.FlowKit.Tessel;
using Modules.UiKit.FlowKit.Tessel.Builder;

namespace Showcases;

/// <summary>What a flow has to do for the room builder: register its service, and give its screen settings.</summary>
public static class CottageHost
{
    /// <summary>Registers the service with all its defaults. A new player gets enough for most of the first room.</summary>
    public static IBuilderService Start(PackHost host)
    {
        host.StartWith(CurrencyKeys.Soft, 500);
        host.StartWith(CurrencyKeys.Hard, 40);
        host.StartWith(CurrencyKeys.Hammers, 12);

        var service = new BuilderService();
        Services.CreateServiceSingleton<IBuilderService, BuilderService>(service);
        service.Initialize();
        return service;
    }

    /// <summary>Settings for the screen "Builder2D": the tutorial until the first hammer is spent, then a free look.</summary>
    public static BuilderScreenSettings SettingsForVisit(IBuilderService service) =>
        new() { EnterType = service.Statistics.Data.RoomProgress(0) > 0 ? BuilderEnterType.FreeLook : BuilderEnterType.Tutorial };
}

using Engine;
using Modules.General;
using Modules.General.Abstraction;
using Modules.UiKit;
using Showcases.Robots;

namespace Showcases;

/// <summary>
/// The services that the pack's screens expect of whoever shows them: interface, sound, store, timers, items, rewards pool and ads.
/// Everything is saved in the preferences, which a showcase keeps only with "--save".
/// </summary>
public sealed class PackHost
{
    const string Items = "Showcases/PackItems", Rewards = "Showcases/PackRewards";

    readonly PretendAds ads = new();

    public PackHost()
    {
        Ui = KitServices.Start();
        Store = DataStateService.Instance;
        Timers = new SceneObject("Timers").AddComponent<TimerService>();
        Pool = Assets.Load<RewardsPool>(Rewards)!;
        Services.CreateServiceSingleton<ITimerService, TimerService>(Timers);
        Services.CreateServiceSingleton<IContentDatabase, DefaultContentDatabase>(Assets.Load<DefaultContentDatabase>(Items)!);
        Services.CreateServiceSingleton<IRewardsPool, RewardsPool>(Pool);
        Services.CreateServiceSingleton<IAdvertisingManager, PretendAds>(ads);
    }

    public UiManager Ui { get; }

    public IDataStateService Store { get; }

    public TimerService Timers { get; }

    public RewardsPool Pool { get; }

    /// <summary>How every video ends; at first with success. Each placement offers one.</summary>
    public AdActionResultType VideoResult { get => ads.Answer; set => ads.Answer = value; }

    public int Balance(string currency) => Store.Get(currency, 0);

    public void Add(string currency, int amount) => Store.Set(currency, Balance(currency) + amount);

    /// <summary>Sets a balance on the first start only, so that a restart with the same save gives nothing away.</summary>
    public void StartWith(string currency, int amount)
    {
        if (!Preferences.HasKey(currency)) Store.Set(currency, amount);
    }
}

using Engine;
using Modules.General;
using Modules.UiKit;
using Modules.UiKit.FlowKit.Tessel.Pool;
using Showcases.Advertising;

namespace Showcases;

/// <summary>
/// The services that the pack's screens expect of whoever shows them: interface, sound, store, timers, items, rewards pool and ads.
/// Everything is saved in the preferences, which a showcase keeps only with "--save".
/// </summary>
public sealed class PackHost
{
    /// <summary>After so many seconds without an effect, each pool gives up one that is idle.</summary>
    const float IdleEffectSeconds = 20;

    const string Items = "Showcases/PackItems", Rewards = "Showcases/PackRewards";

    /// <param name="startAds">Registers the advertising manager; null for the real one, with the showcases' local spots.</param>
    public PackHost(Action? startAds = null)
    {
        Ui = KitServices.Start();
        // The game's own popup of this type needs the running game.
        Ui.PopupManager.ItemsPrefabs[UiPopupType.Unlock] = Assets.Load<UiPopup>(UnlockPopupContent.Template)!;
        _ = new SceneObject("Pools").AddComponent<PoolManager>(static pools =>
            pools.components = [new PoolManagerComponentLifeTime(IdleEffectSeconds), new PoolManagerComponentSorter(IdleEffectSeconds)]);
        Store = DataStateService.Instance;
        Timers = new SceneObject("Timers").AddComponent<TimerService>();
        Pool = Assets.Load<RewardsPool>(Rewards)!;
        Services.CreateServiceSingleton<ITimerService, TimerService>(Timers);
        Services.CreateServiceSingleton<IContentDatabase, DefaultContentDatabase>(Assets.Load<DefaultContentDatabase>(Items)!);
        Services.CreateServiceSingleton<IRewardsPool, RewardsPool>(Pool);
        if (startAds != null) startAds();
        else ShowcaseAds.Start();
    }

    public UiManager Ui { get; }

    public IDataStateService Store { get; }

    public TimerService Timers { get; }

    public RewardsPool Pool { get; }

    public int Balance(string currency) => Store.Get(currency, 0);

    public void Add(string currency, int amount) => Store.Set(currency, Balance(currency) + amount);

    /// <summary>Sets a balance on the first start only, so that a restart with the same save gives nothing away.</summary>
    public void StartWith(string currency, int amount)
    {
        if (!Preferences.HasKey(currency)) Store.Set(currency, amount);
    }
}

using Engine;
using Modules.General;
using Modules.UiKit;

/// <summary>A cache of the services that are needed every frame or on every touch. Each is looked up until it is found.</summary>
public static class CachedServices
{
    static readonly PerWorld<Cache> cache = new(() => new());

    public static IUiManager? UiManager => cache.Value.UiManager ??= Services.GetService<IUiManager>();
    public static ITouchManager? TouchManager => cache.Value.TouchManager ??= Services.GetService<ITouchManager>();
    public static IUpdater? Updater => cache.Value.Updater ??= Services.GetService<IUpdater>();
    public static IParticleSystemsManager? ParticleSystemsManager =>
        cache.Value.ParticleSystemsManager ??= Services.GetService<IParticleSystemsManager>();

    sealed class Cache
    {
        public IUiManager? UiManager;
        public ITouchManager? TouchManager;
        public IUpdater? Updater;
        public IParticleSystemsManager? ParticleSystemsManager;
    }
}

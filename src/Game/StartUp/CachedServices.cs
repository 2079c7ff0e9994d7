using Engine;
using Modules.General;
using Modules.UiKit;

/// <summary>Services that are needed every frame or on every touch. Each is asked for until there is one, and kept from then on.</summary>
public static class CachedServices
{
    static readonly PerWorld<Found> found = new(() => new());

    public static IUiManager? UiManager => found.Value.UiManager ??= Services.GetService<IUiManager>();
    public static ITouchManager? TouchManager => found.Value.TouchManager ??= Services.GetService<ITouchManager>();
    public static IUpdater? Updater => found.Value.Updater ??= Services.GetService<IUpdater>();
    public static IParticleSystemsManager? ParticleSystemsManager =>
        found.Value.ParticleSystemsManager ??= Services.GetService<IParticleSystemsManager>();

    sealed class Found
    {
        public IUiManager? UiManager;
        public ITouchManager? TouchManager;
        public IUpdater? Updater;
        public IParticleSystemsManager? ParticleSystemsManager;
    }
}

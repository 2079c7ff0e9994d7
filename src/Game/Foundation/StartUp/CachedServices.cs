using Engine;
using Modules.General;

/// <summary>Services that are needed every frame. Each is asked for until there is one, and kept from then on.</summary>
public static class CachedServices
{
    static readonly PerWorld<IUpdater?> updater = new(() => null);

    public static IUpdater? Updater => updater.Value ??= Services.GetService<IUpdater>();
}
